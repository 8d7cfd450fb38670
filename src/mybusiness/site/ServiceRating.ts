import { makeAutoObservable, runInAction } from 'mobx'
import { Pages } from '@/components/lists/Pages'
import type { ReceivedReview } from '@/core/api/reviews'
import { isDone } from '@/core/request/ErrorCode'
import { MiniSiteApi, type SupplierReviews } from '../MiniSiteApi'

const PAGE = 10

/** What a company has been told, with what it comes to. */
export class ServiceRating {
  figures?: SupplierReviews = undefined
  readonly pages: Pages<ReceivedReview>

  constructor(companyId: string) {
    this.pages = new Pages(
      async ({ page }) => {
        const answer = await MiniSiteApi.getSupplierReviews(companyId, PAGE, page)
        if (!isDone(answer)) return undefined
        runInAction(() => {
          // What comes later may be without them.
          this.figures ??= answer.data
        })
        return { rows: answer.data?.reviews ?? [], total: Number(answer.data?.total ?? 0) }
      },
      { idOf: ({ id }) => id },
    )
    makeAutoObservable(this)
  }
}
