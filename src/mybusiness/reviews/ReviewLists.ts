import { Pages } from '@/components/lists/Pages'
import { reviewsApi } from '@/core/api/reviews'
import { isDone } from '@/core/request/ErrorCode'
import { currentUser } from '@/core/user/currentUser'

const PAGE = 10

const pageAfter = (loaded: number) => Math.ceil(loaded / PAGE) + 1

/** The same two lists by company, from the general services: what follows the rows that are there. */
export async function requestCompaniesForReview(loaded: number) {
  const { companyId = '' } = currentUser.userInformation
  return (await reviewsApi.getCompaniesForReview(companyId, pageAfter(loaded), PAGE)).data
}

export async function requestReviewHistoryData(loaded: number) {
  const { companyId = '' } = currentUser.userInformation
  return (await reviewsApi.getReviewHistory(companyId, pageAfter(loaded), PAGE)).data
}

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
