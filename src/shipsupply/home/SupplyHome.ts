import { makeAutoObservable, observable } from 'mobx'
import type { ShownBanner } from '@/components/banners/BannerStore'
import { Loaded } from '@/components/page/Loaded'
import { isChinese } from '@/core/language/language'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { CatalogueApi } from '../api/CatalogueApi'
import { ProductList } from '../list/ProductList'
import { shelves } from '../list/shelves'
import { loadPopularBrands } from './popularBrands'

/** The shop front: what stands out at the delivery port, and the products of each shelf. */
export class SupplyHome {
  readonly banners = new Loaded(CatalogueApi.getBannerList)
  /** Of a former port, nothing of these stays. */
  readonly hot = new Loaded((portId: string) => CatalogueApi.mallStoreProductList(portId, 'HOT'))
  readonly offers = new Loaded((portId: string) => CatalogueApi.mallStoreProductList(portId, 'DISCOUNT'))
  readonly brands = new Loaded(loadPopularBrands)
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

  get shownBanners(): ShownBanner[] {
    const language = isChinese()
    return (this.banners.data ?? []).map((banner, index) => ({
      id: String(index),
      bannerName: (language && banner.bannerNameZh) || banner.bannerName,
      bannerImageUrl: (language && banner.bannerUrlZh) || banner.bannerUrl,
      bannerUrl: banner.linkedUrl,
    }))
  }

  async load() {
    const { portId } = deliveryPort.port
    void shelves.load()
    void this.banners.load()
    void this.brands.load()
    void this.hot.load(portId)
    void this.offers.load(portId)
    // The other tabs come anew when they are opened again.
    this.lists = new Map([[this.shelfId, this.list]])
    await this.products.restart()
  }

  select(shelfId: string) {
    const known = this.lists.get(shelfId)
    this.shelfId = shelfId
    this.list = known ?? new ProductList({ categoryId: shelfId || undefined })
    if (known) return
    this.lists.set(shelfId, this.list)
    void this.products.refresh()
  }
}
