import { addDeal, bidsOf, type Deal, type Party } from './deals'
import { tell } from './notices'
import type { NoticeKind } from './noticeWords'
import { buyerOf } from './parties'

interface Enquiry<Details extends object> {
  /** "BU": the number begins with it. */
  line: string
  kind: string
  bidKind: string
  buyer: Party
  companyIds: string[]
  details: Details
  isSample?: boolean
  /** As of `addDeal`. */
  place?: number
  /** What its sellers are told. */
  notice?: NoticeKind
}

interface Chosen {
  matchedSuppliers?: { id: string }[]
  invitedSuppliers?: { id: string }[]
}

/** Whom the buyer has chosen in the form. */
export const companiesIn = ({ matchedSuppliers = [], invitedSuppliers = [] }: Chosen) =>
  [...matchedSuppliers, ...invitedSuppliers].map(({ id }) => id)

/**
 * Asks companies for an offer: each gets a bid of its own to fill in. Who was asked before is not asked again, and nobody
 * asks the own company: a guest who ticks it may sign in after that.
 */
export function invite(
  request: Deal,
  bidKind: string,
  companyIds: readonly string[],
  time?: number,
  notice: NoticeKind = 'RFQ_New_Private',
) {
  const { id: requestId, no, buyer, isSample } = request
  const asked = [buyerOf(request)?.companyId, ...bidsOf(request).map(({ seller }) => seller?.companyId)]
  for (const companyId of new Set(companyIds.map(String))) {
    if (asked.includes(companyId)) continue
    const entry = {
      kind: bidKind,
      no,
      requestId,
      buyer,
      seller: { companyId },
      status: 'O',
      details: {},
      isSample,
    }
    tell(addDeal(no.slice(0, 2), entry, time), 'seller', notice)
  }
}

export function sendRequest<Details extends object>(
  { line, bidKind, companyIds, notice, ...enquiry }: Enquiry<Details>,
  time?: number,
): Deal<Details> {
  const request = addDeal(line, { ...enquiry, status: 'O' }, time)
  invite(request, bidKind, companyIds, time, notice)
  return request
}
