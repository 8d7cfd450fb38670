// Companies review each other after a deal.

import { get, named, post } from '@/core/settings/operations'

export const reviews = named({
  inviteByEmails: post('mall', 'reviews/invitations/email'),
  getCompanyReviewHistory: post('mall', 'reviews/received/{line?}'),
  queryForReview: post('mall', 'reviews/pending'),
  inviteForReview: post('general', 'reviews/invitations'),
  getReviewHistory: get('general', 'reviews/received'),
  getCompaniesForReview: get('general', 'reviews/pending'),
  createReview: post('general', 'reviews/add'),
  addCompanyReview: post('mall', 'reviews/add'),
  addOrderReview: post('mall', 'reviews/order/add'),
  targetedFeedback: post('general', 'feedback/targeted'),
  feedbackInvitations: get('general', 'feedback/invitations'),
})
