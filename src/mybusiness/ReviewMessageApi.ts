import { business, type Page, pathOf, silent, unseen } from '@/core/api/calls'
import type { ReceivedReview } from '@/core/api/reviews'
import * as paths from './endpoints'

/** A review that the user's company has received, with the way to whoever wrote it. */
export interface ReviewMessage extends ReceivedReview {
  isRead: boolean
  /** Like `chatId`, missing where the writer has no name. */
  email?: string
  chatId?: string
}

export const ReviewMessageApi = {
  list: (pageNo: number, pageSize: number) =>
    business.post<Page<ReviewMessage>>(paths.reviewMessages, { pageNo, pageSize }, unseen),
  find: (id: string) => business.get<ReviewMessage>(pathOf(paths.reviewMessage, id), silent),
  countUnread: () => business.get<number>(paths.unreadReviewMessages, { ...silent, background: true }),
  markRead: (id: string) => business.post(paths.readReviewMessage, { id }, unseen),
  remove: (id: string) => business.post(paths.deleteReviewMessage, { id }, unseen),
}
