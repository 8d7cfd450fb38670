import type { NotificationTarget } from '@/chat'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { RoleType } from '@/core/roles/roles'
import { orderStatuses } from '@/core/settings/codes'
import { has, text } from '@/kit/record/taskCard'
import type { LineTask } from '@/rfq'
import { idOf } from '@/rfq/taskLinks'

// The pages of a deal show the step that is due by then.

/** An owner was asked for an offer, or a charterer has a new one. */
export function taskLink(task: LineTask): RouteLink {
  const enquiryId = idOf(task, 'enquiryId')
  return has(task.subType, 'Offered')
    ? ['MakeOfferScreen', { enquiryId, offerId: text(task.offerId) }]
    : ['CharteringShipownerOffersScreen', { enquiryId }]
}

/** The general request's names for a cargo and an offer. */
export const noticeLink: NotificationTarget = (notice) => {
  const { rfqId: enquiryId, quotationId: offerId, quotationStatus = '', orderStatus, roleType } = notice
  if (!enquiryId) return undefined
  const isOffer = 'OQ'.includes(quotationStatus)
  if (roleType === RoleType.Seller && offerId)
    return isOffer
      ? ['MakeOfferScreen', { enquiryId, offerId }]
      : ['MyOrderFixedScreen', { enquiryId, offerId, isOrder: true }]
  // While the charterer may still choose, an offer that has come to nothing leads to the others.
  if (!offerId || (orderStatus === orderStatuses.open && !isOffer && roleType === RoleType.Buyer))
    return ['CharteringShipownerOffersScreen', { enquiryId }]
  return ['CharteringShipownerOfferTermsScreen', { enquiryId, offerId }]
}
