import type { QuotationRow } from '@/core/api/rfq'
import { QuotationStatus } from '@/core/api/rfqCodes'
import { quotationTags } from '@/core/settings/codes'

/** The buyer has accepted it. */
export const isAwarded = ({ quotationTag, quotationStatus }: QuotationRow) =>
  quotationTag === quotationTags.awarded || quotationStatus === QuotationStatus.Accepted.status
