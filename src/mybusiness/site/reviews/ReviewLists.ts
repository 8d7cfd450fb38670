import { Pages } from '@/components/lists/Pages'
import { reviewsApi } from '@/core/api/reviews'
import { isDone } from '@/core/request/ErrorCode'

const PAGE = 10

/** Companies that have asked the user for a review. */
export const invitationPages = () =>
  new Pages(
    async ({ page }) => {
      const answer = await reviewsApi.queryForReview(page, PAGE)
      return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
    },
    { idOf: ({ invitationId }) => invitationId },
  )

/** What others say of the user's company, in one line of business or in all. */
export const receivedPages = (line?: string) =>
  new Pages(async ({ page }) => {
    const answer = await reviewsApi.getCompanyReviewHistory(page, PAGE, line)
    return isDone(answer) ? { rows: answer.data?.content ?? [], total: answer.data?.total } : undefined
  })
