import { makeAutoObservable, runInAction } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { after } from '@/core/request/quietly'
import { CatalogueApi } from '../api/CatalogueApi'
import type { ProductSummary } from '../records'

/** What to offer in place of a product that is gone: others of its name or, without any, what the operator recommends. */
export class AlikeProducts {
  hasSameName = false
  readonly products = new Pages<ProductSummary>(({ page }) => this.loadPage(page), { idOf: ({ id }) => id })

  constructor(private readonly name = '') {
    makeAutoObservable<this, 'name'>(this, { name: false }, { autoBind: true })
  }

  /** Those of a former port go at once. */
  load() {
    this.products.replace([])
    return this.products.refresh()
  }

  private async loadPage(page: number) {
    const answer = await after(
      () => this.ofSameName(page),
      (found) => found ?? CatalogueApi.mallProductCustomRecommend(page),
    )
    const { content: rows = [], total } = answer.data ?? {}
    return isDone(answer) ? { rows, total } : undefined
  }

  /** Nothing where there are none, or nobody can say so. */
  private async ofSameName(page: number) {
    if (!this.name || (page > 1 && !this.hasSameName)) return undefined
    const answer = await CatalogueApi.findByName(this.name, page)
    if (page === 1)
      runInAction(() => {
        this.hasSameName = Boolean(answer.data?.total)
      })
    return this.hasSameName ? answer : undefined
  }
}
