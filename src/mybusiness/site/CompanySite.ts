import { makeAutoObservable, runInAction } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import { Loaded } from '@/components/page/Loaded'
import { isDone } from '@/core/request/ErrorCode'
import { CatalogueApi } from '../CatalogueApi'
import { MiniSiteApi } from '../MiniSiteApi'
import { shownPages } from '../shownPages'

const PAGE = 10
/** How many of a kind the first page shows. */
const TEASER = 2
/** Milliseconds for which what has come waits for the rest. */
const PATIENCE = 2000

/** What a company tells its visitors. */
export class CompanySite {
  readonly details = new Loaded(MiniSiteApi.getSupplierXCompanyInfoDetail)
  readonly ports = new Loaded(MiniSiteApi.getPortCoverage)
  readonly latestNews = new Loaded((companyId: string) =>
    MiniSiteApi.getSupplierNewList(companyId, 0, TEASER),
  )
  /** The figures of all reviews come with any page of them. */
  readonly reviews = new Loaded((companyId: string) => MiniSiteApi.getSupplierReviews(companyId, 1, 1))
  readonly latestProducts: ReturnType<typeof productPages>
  /**
   * What stands below each other on the first page comes together, or it would move under the user's finger. Only what takes
   * long follows.
   */
  hasAnswers = false

  constructor(readonly companyId: string) {
    this.latestProducts = productPages(companyId)
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get products() {
    return this.latestProducts.list.slice(0, TEASER)
  }

  get news() {
    return this.latestNews.data ?? []
  }

  /** All has come, and there is nothing to read. */
  get isBlank() {
    const { details, ports, latestNews, reviews, latestProducts } = this
    const sellsNothing = latestProducts.status === 'end' && latestProducts.list.length === 0
    const haveCome = [ports, latestNews, reviews].every(({ status }) => status === 'idle')
    const isQuiet = !ports.data?.length && !this.news.length && !Number(reviews.data?.total)
    return sellsNothing && haveCome && isQuiet && !details.data?.companyIntro
  }

  loadDetails() {
    return this.details.load(this.companyId)
  }

  async loadHome() {
    const { companyId } = this
    const { ports, latestNews, reviews, latestProducts } = this
    const answers = [ports, latestNews, reviews].map(({ load }) => load(companyId))
    const late = new Promise((resolve) => setTimeout(resolve, PATIENCE))
    void Promise.race([late, Promise.all([...answers, latestProducts.refresh()])]).then(() =>
      runInAction(() => {
        this.hasAnswers = true
      }),
    )
    await this.loadDetails()
  }
}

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
      if (!isDone(answer)) return undefined
      const { data: rows = [] } = answer
      return { rows, totalPage: rows.length < PAGE ? page : undefined }
    },
    { idOf: ({ id }) => id },
  )

export const productPages = (companyId: string) =>
  shownPages((page, size) => CatalogueApi.getSupplierXProducts(companyId, size, page), {
    isShown: ({ visible }) => visible === true,
    idOf: ({ id }) => id,
  })
