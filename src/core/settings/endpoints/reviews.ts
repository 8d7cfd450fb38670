// Companies review each other after a deal.

export const inviteByEmails = 'reviews/invitations/email'
export const getCompanyReviewHistory = 'reviews/received'
export const queryForReview = 'reviews/pending'
export const addCompanyReview = 'reviews/add'
export const addOrderReview = 'reviews/order/add'
export const targetedFeedback = 'feedback/targeted'
export const feedbackInvitations = 'feedback/invitations'
