import { currentUser } from '@/core/user/currentUser'
import type { GuestEnquiryRecord } from '../records'

/**
 * Servers know one enquiry by several ids, and each call wants its own: the list of its offers, its details, and the contact
 * that an acceptance needs. The row of a guest has an id of its own, which ends with the sign-in.
 */
export function idsOf({ id = '', rfqId, realRfqId, isGuests }: Partial<GuestEnquiryRecord>) {
  const own = (currentUser.isLogin && isGuests && (rfqId ?? realRfqId)) || id
  return {
    offers: own,
    details: currentUser.isLogin ? own : (realRfqId ?? own),
    contact: realRfqId ?? own,
  }
}
