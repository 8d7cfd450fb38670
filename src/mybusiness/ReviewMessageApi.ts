import { type Page, send, silent, unasked, unseen, withIds } from '@/core/api/calls'
import type { ReceivedReview } from '@/core/api/reviews'
import { paths } from './endpoints'

/** A review that the user's company has received, with the way to whoever wrote it. */
export interface ReviewMessage extends ReceivedReview {
  id: string
  isRead: boolean
  /** Like `chatId`, missing where the writer has no name. */
  email?: string
  chatId?: string
}

export const ReviewMessageApi = {
  list: (pageNo: number, pageSize: number) =>
    send<Page<ReviewMessage>>(paths.reviewMessages, { pageNo, pageSize }, unseen),
  find: (id: string) => send<ReviewMessage>(withIds(paths.reviewMessage, id), silent),
  countUnread: () => send<number>(paths.unreadReviewMessages, unasked),
  markRead: (id: string) => send(paths.readReviewMessage, { id }, unseen),
  remove: (id: string) => send(paths.deleteReviewMessage, { id }, unseen),
}
