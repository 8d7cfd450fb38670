import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { forgetAtSignOut } from '@/core/user/userData'
import { MarineServiceApi } from '../MarineServiceApi'

const STANDARD = 4

class StandardServices {
  readonly loaded = new Loaded(() => MarineServiceApi.getServicesInfo(STANDARD))

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get productList() {
    return this.loaded.data ?? []
  }

  /** Without an answer, the list stays as it was. */
  async getProductList() {
    await this.loaded.load()
    return this.productList
  }
}

/** The services at fixed prices. */
export const StandardServicesStore = new StandardServices()

forgetAtSignOut(StandardServicesStore.loaded.clear)
