import { makeAutoObservable } from 'mobx'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { Loaded } from '@/components/page/Loaded'
import type { Page } from '@/core/api/calls'
import type { Result } from '@/core/request/ErrorCode'
import type { Sort } from '@/kit/lists/SortOrder'
import { CargoApi } from '../api/CargoApi'
import { VesselApi } from '../api/VesselApi'

const NEWEST: Sort[] = [{ sortName: 'lastUpdated', sortBy: 'DESC' }]
const FIRST = { vesselType: 'ALL', sorts: NEWEST, page: { pageNo: 1, pageSize: 10 } }

const rowsOf = async <Row>(answer: Promise<Result<Page<Row>>>) => {
  const { data, ...rest } = await answer
  return { ...rest, data: data?.content ?? [] }
}

/** What the first page of the business shows: its banners, and the newest on the market. */
export class CharteringHomeStore {
  readonly banners = new BannerStore(BannerStoreType.CH, 'Chartering_Homepage_Ads')
  readonly cargoes = new Loaded(() => rowsOf(CargoApi.getCargoList(FIRST)))
  readonly vessels = new Loaded(() => rowsOf(VesselApi.getVesselList(FIRST)))

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  async loadNewest() {
    await Promise.all([this.cargoes.load(), this.vessels.load()])
  }

  async load() {
    void this.banners.getBannersCarousel()
    await this.loadNewest()
  }
}
