import { makeAutoObservable } from 'mobx'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import { isChinese } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import type { Listing } from '../records'
import { type ShipSalesBanner, SNPApi } from '../SNPApi'

const PAGE = 10

/** The lines come as text within the banner. */
function linesOf({ bannerName = '', bannerNameZh = '' }: ShipSalesBanner = {}) {
  try {
    const lines: unknown = JSON.parse((isChinese() && bannerNameZh) || bannerName)
    return Array.isArray(lines) ? lines.flatMap(({ value }: { value?: string }) => value ?? []) : []
  } catch {
    // Some banners have a name in place of news.
    return []
  }
}

/** What the first page of the business shows. */
export class SNPHomeStore {
  readonly banners = new BannerStore(BannerStoreType.SNP, BannerStoreType.SNP)
  readonly news = new Loaded(SNPApi.getBanner)
  private readonly reduced = new Loaded(SNPApi.queryDiscountList)
  private readonly latest = new Loaded(SNPApi.getLatestVesselList)
  readonly recommended = new Pages<Listing>(({ page }) => this.recommend(page), { idOf: ({ id }) => id })
  private chosen = 0

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  load() {
    void this.banners.getBannersCarousel()
    for (const { load } of [this.news, this.reduced, this.latest]) void load()
    void this.recommended.refresh()
  }

  get lines() {
    return linesOf(this.news.data?.[0])
  }

  /** Those that cost less than before, and the newest. A kind that turns out to have none has no tab. */
  get strips() {
    const strips = [
      { title: 'SP_reduced', isAwaited: this.reduced.isAwaited, vessels: this.reduced.data?.records ?? [] },
      { title: 'SP_latest', isAwaited: this.latest.isAwaited, vessels: this.latest.data?.content ?? [] },
    ]
    return strips.filter(({ isAwaited, vessels }) => isAwaited || vessels.length > 0)
  }

  get selected() {
    return Math.min(this.chosen, this.strips.length - 1)
  }

  select(index: number) {
    this.chosen = index
  }

  private async recommend(current: number) {
    const answer = await SNPApi.recommendVesselList({ current, size: PAGE })
    if (!isDone(answer)) return undefined
    return { rows: answer.data?.content ?? [], total: answer.data?.total }
  }
}
