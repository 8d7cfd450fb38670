import { serverTime } from '@/core/session/serverTime'
import type { EnquiryRecord, OfferEntry } from '../records'

const isQuoted = ({ quotationStatus }: OfferEntry) => quotationStatus === 'Q'

/** When the last of these offers runs out. */
export const endOf = (offers: readonly OfferEntry[] = []) =>
  Math.max(0, ...offers.filter(isQuoted).map(({ quotationValidityDttm = 0 }) => quotationValidityDttm))

/** An offer can be accepted until its own time is over, whatever the enquiry's is. */
export const isOpen = (offer: OfferEntry) => isQuoted(offer) && serverTime() <= endOf([offer])

/** No offer for it can be accepted any more: its buyer may change it, and send it anew. */
export const hasRunOut = ({
  status,
  offersEnd = Number.POSITIVE_INFINITY,
}: Pick<EnquiryRecord, 'status' | 'offersEnd'>) =>
  status === 'E' || (status === 'Q' && offersEnd < serverTime())
