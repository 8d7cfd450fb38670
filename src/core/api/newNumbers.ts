import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { paths } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { forgetAtSignOut } from '@/core/user/userData'
import { send, withIds } from './calls'

/** How much is new on each side, for the marks that stand before the lists have loaded. */
class NewNumbers {
  buyOrderNum = 0
  sellOrderNum = 0
  private read = latest((deviceId: string) =>
    send<{ rfqNum: number; qtnNum: number }>(withIds(paths.newNumber, deviceId), { loading: false }),
  )

  constructor() {
    makeAutoObservable<this, 'read'>(this, { read: false }, { autoBind: true })
    forgetAtSignOut(() => {
      this.read.cancel()
      this.set(0, 0)
    })
  }

  async getNewNumber() {
    const data = (await this.read(getUniqueID()))?.data
    if (data) runInAction(() => this.set(data.rfqNum, data.qtnNum))
  }

  private set(buyOrderNum: number, sellOrderNum: number) {
    Object.assign(this, { buyOrderNum, sellOrderNum })
  }
}

export const newNumbers = new NewNumbers()
