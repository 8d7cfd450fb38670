import { makeAutoObservable } from 'mobx'
import { SelectPortStore } from '@/components/named/SelectPortStore'
import { Loaded } from '@/components/page/Loaded'
import { getUniqueID } from '@/core/settings/deviceId'
import { forgetAtSignOut } from '@/core/user/userData'
import { BunkerApi } from '../BunkerApi'

/** As many as a user can keep. */
const PAGE = { pageNo: 1, pageSize: 60 }

/** The grades that there are, and their latest prices at the user's ports. */
class PortPricesStore {
  readonly grades = new Loaded(BunkerApi.selectAllGrade)
  readonly prices = new Loaded((ports: string[]) =>
    BunkerApi.selectAllPricesByPort({ page: PAGE, deviceId: getUniqueID(), isApp: true, ports }),
  )

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
    forgetAtSignOut(this.prices.clear)
  }

  get allGrade() {
    return this.grades.data ?? []
  }

  /** Asks until the server has answered once. */
  async getAllGrade() {
    if (this.allGrade.length === 0) await this.grades.load()
  }

  /** Without ports of the user's own, those of the popular ones. */
  getBunkerAllPrices() {
    return this.prices.load(SelectPortStore.selectedItems.map(({ portId }) => portId))
  }
}

export const bunkeringPricesStore = new PortPricesStore()
