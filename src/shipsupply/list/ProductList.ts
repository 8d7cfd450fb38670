import { makeAutoObservable, runInAction } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { CatalogueApi, type ProductQuery } from '../api/CatalogueApi'
import type { ProductSummary } from '../records'
import { productLayout } from './layout'
import { ProductFilter } from './ProductFilter'
import { shelves } from './shelves'

export interface ProductListParams {
  keyword?: string
  /** A shelf, its code, and its place in the shop. */
  categoryId?: string
  categoryCode?: string
  index?: number
  /** A category on it. */
  subCategoryId?: string
  brandId?: string
  /** Nothing but what this store sells. */
  storeId?: string
}

const PAGE = 10

/** What the shop sells at the delivery port: found by a keyword, on a shelf or in a store, then sorted and narrowed. */
export class ProductList {
  /** What was searched for. */
  readonly keyword: string
  sortBy: 'store' | 'date' = 'store'
  /** Until the user sorts by price, there is no such order. */
  isPriceUp?: boolean = undefined
  readonly filter: ProductFilter
  readonly products = new Pages<ProductSummary>(({ page }) => this.loadPage(page), { idOf: ({ id }) => id })
  /** How many products there are, as the shop wants to have them counted. */
  totalShow?: number = undefined
  /** Where the rows are sold. */
  private portId = ''

  constructor(private readonly params: ProductListParams = {}) {
    const { keyword = '', categoryId, categoryCode, index, subCategoryId, brandId } = params
    this.keyword = keyword
    this.filter = new ProductFilter({
      shelfId: categoryId,
      shelfCode: categoryCode,
      index,
      categoryId: subCategoryId,
      brandId,
      query: () => this.asked,
      onApply: () => void this.products.restart(),
    })
    makeAutoObservable<this, 'params'>(this, { params: false }, { autoBind: true })
  }

  /** Everything here is of one store. */
  get isInStore() {
    return Boolean(this.params.storeId)
  }

  private get sort(): ProductQuery['sort'] {
    const { sortBy, isPriceUp } = this
    const order = { sortBy, sortType: 'desc' } as const
    if (isPriceUp === undefined) return [order]
    return [order, { sortBy: 'price', sortType: isPriceUp ? 'asc' : 'desc' }]
  }

  /** What the server is asked, whatever the list is narrowed by. */
  private get asked() {
    const { storeId } = this.params
    return { portId: deliveryPort.port.portId, name: this.keyword, storeId, sort: this.sort }
  }

  /** On each page: another record for another question. */
  get question(): Omit<ProductQuery, 'page'> {
    return { ...this.asked, ...this.filter.query }
  }

  private async loadPage(pageNo: number) {
    const page = { pageNo, pageSize: PAGE }
    const answer = await CatalogueApi.mallProductCustomSearch({ ...this.question, page })
    const { content: rows = [], total, totalShow } = answer.data ?? {}
    if (!isDone(answer)) return undefined
    runInAction(() => {
      this.totalShow = totalShow
    })
    return { rows, total }
  }

  /** Everything anew: for another port, language or currency. */
  async load() {
    void productLayout.load()
    void shelves.load()
    void this.filter.load()
    await this.refresh()
  }

  /** The rows anew. Those of a former port go at once: neither they nor their prices hold at the new one. */
  async refresh() {
    const { portId } = deliveryPort.port
    if (portId !== this.portId) this.products.replace([])
    this.portId = portId
    await this.products.refresh()
  }

  setSortBy(sortBy: 'store' | 'date') {
    this.sortBy = sortBy
    void this.products.restart()
  }

  togglePrice() {
    this.isPriceUp = !this.isPriceUp
    void this.products.restart()
  }
}
