import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { CargoApi } from '../api/CargoApi'

/** How much is new in the own deals of each side, for the marks that stand before the lists have loaded. */
class CharteringNews {
  orders = 0
  cargoes = 0
  private read = latest(CargoApi.charteringRedCount)

  constructor() {
    makeAutoObservable<this, 'read'>(this, { read: false }, { autoBind: true })
    forgetAtSignOut(() => {
      this.read.cancel()
      this.set(0, 0)
    })
  }

  get all() {
    return this.orders + this.cargoes
  }

  async load() {
    const answer = await this.read()
    if (!answer || !isDone(answer)) return
    const { myOrderRedCnt = 0, myCargoRedCnt = 0 } = answer.data ?? {}
    runInAction(() => this.set(myOrderRedCnt, myCargoRedCnt))
  }

  private set(orders: number, cargoes: number) {
    Object.assign(this, { orders, cargoes })
  }
}

export const charteringNews = new CharteringNews()
