import { makeAutoObservable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import type { ReceivedReview } from '@/core/api/reviews'
import { loadText } from '@/core/api/texts'
import { sum } from '@/kit/prices/money'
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
  private readonly list: ProductList

  constructor(readonly storeId: string) {
    this.list = new ProductList({ storeId })
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get products() {
    return this.list.products
  }

  /** No answer yet, and no failure. */
  get awaitsProducts() {
    const { rows, status } = this.products
    return rows.length === 0 && status !== 'end' && status !== 'failed'
  }

  /** What it sells for less now. */
  get offers() {
    return { data: this.products.rows.filter(({ promotion }) => promotion), isAwaited: false }
  }

  async loadShop() {
    void this.storeData.load(this.storeId)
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
    return sum(reviews.map((review) => review[rated])) / Math.max(1, reviews.length)
  }
}
