import { makeAutoObservable, runInAction } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { isDone } from '@/core/request/ErrorCode'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { CatalogueApi } from '../api/CatalogueApi'
import type { ProductSummary } from '../records'

/** What to offer in place of a product that is gone: others of its name or, without any, what sells best at the port. */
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

  private async loadPage(pageNo: number) {
    const { portId } = deliveryPort.port
    if (this.name && (pageNo === 1 || this.hasSameName)) {
      const answer = await CatalogueApi.mallProductCustomSearch({
        ...{ portId, name: this.name, page: { pageNo, pageSize: 10 } },
        sort: [{ sortBy: 'store', sortType: 'desc' }],
      })
      const { content: rows = [], total = 0 } = answer.data ?? {}
      if (pageNo > 1) return isDone(answer) ? { rows, total } : undefined
      runInAction(() => {
        this.hasSameName = total > 0
      })
      if (total > 0) return { rows, total }
    }
    const best = await CatalogueApi.mallStoreProductList(portId, 'HOT')
    return isDone(best) && best.data ? { rows: best.data, total: best.data.length } : undefined
  }
}
