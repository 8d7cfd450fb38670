import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import type { ReceivedReview } from '@/core/api/reviews'
import { loadText } from '@/core/api/texts'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { CatalogueApi } from '../api/CatalogueApi'
import { ProductList } from '../list/ProductList'

type Rated = 'priceRating' | 'qualityRating' | 'serviceRating'

/** One store: who runs it, what it sells at the delivery port, and what buyers say. */
export class SupplierStoreDetailStore {
  readonly storeData = new Loaded(
    CatalogueApi.getStore,
    ({ storeDesc }) => void (storeDesc && this.description.load(storeDesc)),
  )
  readonly description = new Loaded(loadText)
  readonly storePorts = new Loaded(CatalogueApi.getStorePorts)
  readonly storeLicenses = new Loaded(CatalogueApi.getStoreLicense)
  readonly storeReviews = new Loaded(CatalogueApi.getStoreReviews)
  readonly offers = new Loaded((portId: string, storeId: string) =>
    CatalogueApi.mallStoreProductList(portId, 'DISCOUNT', storeId),
  )
  private readonly list: ProductList

  constructor(readonly storeId: string) {
    this.list = new ProductList({ storeId })
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get products() {
    return this.list.products
  }

  async loadShop() {
    void this.storeData.load(this.storeId)
    void this.offers.load(deliveryPort.port.portId, this.storeId)
    await this.list.refresh()
  }

  async loadProfile() {
    const { storeId } = this
    void this.storePorts.load(storeId)
    void this.storeLicenses.load(storeId)
    void this.storeReviews.load(storeId)
    await this.storeData.load(storeId)
  }

  /** What all reviews come to. */
  average(rated: Rated) {
    const reviews: ReceivedReview[] = this.storeReviews.data ?? []
    return reviews.reduce((total, review) => total + (review[rated] ?? 0), 0) / Math.max(1, reviews.length)
  }
}
