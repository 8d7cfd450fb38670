import { type Page, send, unseen, withIds } from '@/core/api/calls'
import { paths } from '../endpoints'

export interface FeedbackReply {
  author?: string
  content?: string
  pictures?: string[]
  createTime?: number
}

/** What the user has told the operator, and what came of it. */
export interface SentFeedback {
  id: string
  author?: string
  feedbackComment?: 'Satisfaction' | 'Dissatisfied'
  feedbackContent?: string
  pictures?: string[]
  createTime?: number
  isAnswered?: boolean
  /** There is an answer that the user has not seen. */
  hasNewReply?: boolean
  replies?: FeedbackReply[]
}

export const FeedbackApi = {
  getSentFeedback: (pageNo: number, pageSize: number) =>
    send<Page<SentFeedback>>(paths.sentFeedback, { pageNo, pageSize }, unseen),
  getFeedbackDetail: (id: string) => send<SentFeedback>(withIds(paths.sentFeedbackDetail, id), unseen),
  addToFeedback: (form: { id: string; content: string; pictures: string[] }) =>
    send(paths.addToFeedback, form),
}
