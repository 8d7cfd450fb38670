import { makeAutoObservable, observable, runInAction } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'
import { SNPApi } from '../SNPApi'
import type { SaleDetail } from './records'

/** One ship sale, for all who show it. */
class SnpDetailStore {
  snpDetailInfo: SaleDetail = {}

  constructor() {
    makeAutoObservable(this, { snpDetailInfo: observable.ref }, { autoBind: true })
  }

  /** After a failure the last one stays. */
  async getSNPDetail(id: string) {
    const { data } = await SNPApi.getSNPDetail(id)
    if (!data) return
    const images = data.vesselImages?.map(({ imagePath }) => imagePath)
    runInAction(() => {
      this.snpDetailInfo = images?.length ? { ...data, images } : data
    })
  }

  clear() {
    this.snpDetailInfo = {}
  }
}

export const snpDetailObs = new SnpDetailStore()
forgetAtSignOut(snpDetailObs.clear)
