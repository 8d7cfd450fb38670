import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { forgetAtSignOut } from '@/core/user/userData'
import { SNPApi } from '../SNPApi'
import type { SaleDetail } from './records'

/** One ship sale, for all who show it. */
class SnpDetailStore {
  snpDetailInfo: SaleDetail = {}
  private ask = latest(SNPApi.getSNPDetail)

  constructor() {
    makeAutoObservable<this, 'ask'>(this, { snpDetailInfo: observable.ref, ask: false }, { autoBind: true })
  }

  /** After a failure the last one stays. */
  async getSNPDetail(id: string) {
    const data = (await this.ask(id))?.data
    if (!data) return
    const images = data.vesselImages?.map(({ imagePath }) => imagePath)
    runInAction(() => {
      this.snpDetailInfo = images?.length ? { ...data, images } : data
    })
  }

  clear() {
    this.ask.cancel()
    this.snpDetailInfo = {}
  }
}

export const snpDetailObs = new SnpDetailStore()
forgetAtSignOut(snpDetailObs.clear)
