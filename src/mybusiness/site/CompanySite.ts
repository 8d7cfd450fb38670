import { makeAutoObservable } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { CatalogueApi } from '../CatalogueApi'
import { MiniSiteApi } from '../MiniSiteApi'

const PAGE = 10
/** How many of a kind the first page shows. */
const TEASER = 2

/** What a company tells its visitors. */
class CompanySite {
  readonly details = new Loaded(MiniSiteApi.getSupplierXCompanyInfoDetail)
  readonly ports = new Loaded(MiniSiteApi.getPortCoverage)
  readonly latestNews = new Loaded((companyId: string) =>
    MiniSiteApi.getSupplierNewList(companyId, 0, TEASER),
  )
  readonly latestProducts = new Loaded((companyId: string) =>
    CatalogueApi.getSupplierXProducts(companyId, TEASER, 1),
  )

  constructor(readonly companyId: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get products() {
    return this.latestProducts.data?.content.filter(isVisible) ?? []
  }

  get news() {
    return this.latestNews.data?.data ?? []
  }

  loadDetails() {
    return this.details.load(this.companyId)
  }

  async loadHome() {
    const { companyId } = this
    void this.ports.load(companyId)
    void this.latestNews.load(companyId)
    void this.latestProducts.load(companyId)
    await this.loadDetails()
  }
}

const isVisible = ({ visible }: { visible?: boolean }) => visible === true

let visited: CompanySite | undefined

/** The pages of one visit share it: each opens with what the one before knew. */
export function siteOf(companyId: string) {
  if (visited?.companyId !== companyId) visited = new CompanySite(companyId)
  return visited
}

export const newsPages = (companyId: string) =>
  new Pages(
    async ({ page }) => {
      const answer = await MiniSiteApi.getSupplierNewList(companyId, (page - 1) * PAGE, PAGE)
      return isDone(answer) ? { rows: answer.data?.data ?? [] } : undefined
    },
    { idOf: ({ id }) => id },
  )

/** Hidden products drop out of a page, which then is no shorter for the server. */
export const productPages = (companyId: string) =>
  new Pages(
    async ({ page }) => {
      const answer = await CatalogueApi.getSupplierXProducts(companyId, PAGE, page)
      if (!isDone(answer)) return undefined
      const { content = [], total = 0 } = answer.data ?? {}
      return { rows: content.filter(isVisible), totalPage: Math.ceil(total / PAGE) }
    },
    { idOf: ({ id }) => id },
  )
