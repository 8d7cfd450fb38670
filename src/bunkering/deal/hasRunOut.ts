import { serverTime } from '@/core/session/serverTime'
import type { EnquiryRecord } from '../records'

/** No offer for it can be accepted any more: its buyer may change it, and send it anew. */
export const hasRunOut = ({ status, quotationValidityDttm = Number.POSITIVE_INFINITY }: EnquiryRecord) =>
  status === 'E' || (status === 'Q' && quotationValidityDttm < serverTime())
