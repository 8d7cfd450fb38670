import { makeAutoObservable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { SearchHistory } from '@/kit/lists/SearchHistory'
import { CatalogueApi } from '../api/CatalogueApi'
import { ProductList, type ProductListParams } from './ProductList'

/** What a user types to find products, what the shop proposes meanwhile, and what it has found. */
export class SupplySearch {
  text: string
  /** The field is being used: its proposals stand in place of what was found. */
  isTyping: boolean
  suggestions: readonly string[] = []
  readonly history = new SearchHistory('searchRecordStorageSaveKey')
  readonly popular = new Loaded(CatalogueApi.mallRecommendCategoryKeywords)
  /** For another keyword there is another list, which nothing narrows yet. */
  list: ProductList
  private ask = latest(CatalogueApi.elasticSearchProductSuggest)

  constructor(private readonly params: ProductListParams = {}) {
    this.text = params.keyword ?? ''
    // Whoever comes for a category or a brand sees its products first.
    this.isTyping = !(this.text || params.categoryId || params.subCategoryId || params.brandId)
    this.list = new ProductList(params)
    makeAutoObservable<this, 'params' | 'ask'>(this, { params: false, ask: false }, { autoBind: true })
  }

  /** The shop proposes from all that it has, which says nothing about a single store. */
  private get isInStore() {
    return Boolean(this.params.storeId)
  }

  load() {
    void this.history.load()
    if (!this.isInStore) void this.popular.load()
  }

  async type(text: string) {
    this.text = text
    this.isTyping = true
    const name = text.trim()
    this.ask.cancel()
    if (!name) this.suggestions = []
    if (!name || this.isInStore) return
    const answer = await this.ask(name)
    if (answer) runInAction(() => (this.suggestions = (isDone(answer) && answer.data) || []))
  }

  submit(text: string) {
    const keyword = text.trim()
    this.ask.cancel()
    this.text = keyword
    this.isTyping = false
    if (keyword) void this.history.add(keyword)
    if (keyword !== this.list.keyword) this.list = new ProductList({ ...this.params, keyword })
  }
}
