import { type Deal, dealBy, findDeal, idAs } from './deals'
import { kinds } from './kinds'

/** By which a business knows its offers. */
export const quotationIdOf = (bid: Deal) =>
  kinds[bid.kind]?.hasQuotationId ? idAs('quotationId', bid) : bid.id

/** What is to be paid. The pages that all lines share name it by the record itself. */
export function findQuoted(quotationId: unknown) {
  const quoted = dealBy('quotationId', quotationId)
  return quoted && kinds[quoted.kind]?.hasQuotationId ? quoted : findDeal(quotationId)
}
