import { makeAutoObservable } from 'mobx'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { Loaded } from '@/components/page/Loaded'
import type { Page } from '@/core/api/calls'
import type { Result } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import type { Sort } from '@/kit/lists/SortOrder'
import { CargoApi } from '../api/CargoApi'
import { VesselApi } from '../api/VesselApi'

const NEWEST: Sort[] = [{ sortName: 'lastUpdated', sortBy: 'DESC' }]
const FIRST = { vesselType: 'ALL', sorts: NEWEST, page: { pageNo: 1, pageSize: 10 } }

/** What the platform recommends. Where that is nothing, the newest stand in its place. */
const best = <Row>(recommended: () => Promise<Result<Row[]>>, newest: () => Promise<Result<Page<Row>>>) =>
  after(recommended, async (answer) => {
    if (answer.data?.length) return answer
    const { data, ...rest } = await newest()
    return { ...rest, data: data?.content ?? [] }
  })

/** What the first page of the business shows: its banners, and the best of the market. */
export class CharteringHomeStore {
  readonly banners = new BannerStore(BannerStoreType.CH, 'Chartering_Homepage_Ads')
  readonly cargoes = new Loaded(() =>
    best(CargoApi.getRecommendCargolList, () => CargoApi.getCargoList(FIRST)),
  )
  readonly vessels = new Loaded(() =>
    best(VesselApi.getRecommendVesselList, () => VesselApi.getVesselList(FIRST)),
  )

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
