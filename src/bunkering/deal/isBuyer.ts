import { currentUser } from '@/core/user/currentUser'
import type { EnquiryForm, OfferRecord } from '../records'

type Sides = Partial<Pick<OfferRecord, 'companyId' | 'sellerChatId'>> & { details?: Partial<EnquiryForm> }

/** On which side of a deal the user is: an offer names its supplier's company, and an enquiry those that were asked. */
export function isBuyer({ companyId, sellerChatId, details }: Sides) {
  const suppliers = companyId ? [companyId] : (details?.matchedSuppliers ?? []).map(({ id }) => id)
  // A buyer's record names the seller, and a seller's the buyer.
  if (suppliers.length === 0) return Boolean(sellerChatId)
  return !suppliers.includes(currentUser.userInformation.companyId)
}
