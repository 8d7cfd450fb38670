/*
 * Gives the translated opinion of a feedback, or undefined without one.
 */
import { translate } from '@/i18n/translate'
import type { SentFeedback } from './FeedbackApi'

export const opinionOf = ({ feedbackComment }: SentFeedback) =>
  feedbackComment && translate(feedbackComment === 'Satisfaction' ? 'ME_Satisfaction' : 'ME_Dissatisfied')
