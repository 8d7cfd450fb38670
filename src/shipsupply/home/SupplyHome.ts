import { makeAutoObservable, observable, runInAction } from 'mobx'
import { BannerStore, BannerStoreType } from '@/components/banners/BannerStore'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { CatalogueApi } from '../api/CatalogueApi'
import { ProductList } from '../list/ProductList'
import { shelves } from '../list/shelves'
import type { ProductSummary } from '../records'
import { loadPopularBrands } from './popularBrands'
import { shownBanners } from './shownBanners'

/** The shop front: what stands out at the delivery port, and the products of each shelf. */
export class SupplyHome {
  readonly banners = new Loaded(CatalogueApi.getBannerList)
  private readonly carousel = new BannerStore('', BannerStoreType.SS)
  /** Of a former port, nothing of these stays. */
  readonly hot = new Loaded((portId: string) => CatalogueApi.mallStoreProductList(portId, 'HOT'))
  readonly offers = new Loaded((portId: string) => CatalogueApi.mallStoreProductList(portId, 'DISCOUNT'))
  readonly brands = new Loaded(loadPopularBrands)
  /** All that the operator recommends, once `getAllRecommend` has asked for it. */
  allRecommendData: readonly ProductSummary[] = []
  /** Empty: the best of all. */
  shelfId = ''
  private list = new ProductList()
  /** Those that were opened stay, each with its place. */
  private lists = new Map([['', this.list]])

  constructor() {
    makeAutoObservable<this, 'list' | 'lists'>(
      this,
      { list: observable.ref, lists: false },
      { autoBind: true },
    )
  }

  get products() {
    return this.list.products
  }

  get shownBanners() {
    return [...this.carousel.bannersCarousel, ...shownBanners(this.banners.data)]
  }

  get awaitsBanners() {
    const { carousel, banners } = this
    return this.shownBanners.length === 0 && (carousel.isAwaited || banners.isAwaited)
  }

  async load() {
    this.loadTop()
    // The other tabs come anew when they are opened again.
    this.lists = new Map([[this.shelfId, this.list]])
    await this.list.refresh()
  }

  /** The network is back: what is there stays, and with it the user's place. */
  complete() {
    this.loadTop()
    if (this.products.status === 'failed') void this.products.more()
  }

  private loadTop() {
    const { portId } = deliveryPort.port
    void shelves.load()
    void this.carousel.getBannersCarousel()
    void this.banners.load()
    void this.brands.load()
    void this.hot.load(portId)
    void this.offers.load(portId)
  }

  async getAllRecommend() {
    const answer = await CatalogueApi.mallProductCustomRecommend(1, 100)
    if (isDone(answer)) runInAction(() => (this.allRecommendData = answer.data?.content ?? []))
  }

  select(shelfId: string) {
    const known = this.lists.get(shelfId)
    this.shelfId = shelfId
    this.list = known ?? new ProductList({ categoryId: shelfId || undefined })
    if (known) return
    this.lists.set(shelfId, this.list)
    void this.list.refresh()
  }
}
