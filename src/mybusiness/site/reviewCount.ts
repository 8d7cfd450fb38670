/*
 * Puts a number of reviews into words, taking a missing total as 0.
 */
import { countOf } from '@/i18n/countOf'

export const reviewCount = (total: number | string = 0) =>
  countOf(total, 'ME_mybusiness_StarReview_Reviews_label')
