import { newDate } from '@/common/dates'
import type { Result } from '@/core/request/ErrorCode'
import type { OfferRecord } from './records'

/** An offer as servers send it: it need not say by which quotation it was asked for. */
export type WrittenOffer = Omit<OfferRecord, 'id' | 'quotationId'>

/** Its supplier has not quoted yet, or not since the enquiry was changed. */
const isUnquoted = ({ status }: WrittenOffer) => status === 'O'

/** Acceptance, payment and new prices go by the id of the quotation. */
export async function readOffer(
  quotationId: string,
  call: Promise<Result<WrittenOffer>>,
): Promise<Result<OfferRecord>> {
  const { data, ...answer } = await call
  if (!data) return answer
  const details = { ...data.details, productList: data.details?.productList ?? [] }
  const { ovDateWithTz: end } = details
  const quotationValidityDttm = data.quotationValidityDttm ?? (end ? newDate(end, true).getTime() : undefined)
  const ids = { id: quotationId, quotationId: isUnquoted(data) ? undefined : quotationId }
  return { ...answer, data: { ...data, ...ids, details, quotationValidityDttm } }
}
