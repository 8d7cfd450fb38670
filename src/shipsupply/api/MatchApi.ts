import { readAs, send, silent } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { isDone, isRefused } from '@/core/request/ErrorCode'
import { carryingOn } from '@/core/request/quietly'
import { isAccepted } from '../common/supplyStatus'
import { paths } from '../endpoints'
import type { BankDetails, MatchCount, PurchaseOrder } from '../match/records'
import { readEnquiry } from '../requests/readEnquiry'
import type { EnquiryAnswer } from '../requests/records'
import { isKnownOffer, withRow } from './listed'
import { RequestApi } from './RequestApi'

const readOffer = (id: string) => {
  const call = () => send<EnquiryAnswer>(paths.matchOfferDetail, { id }, silent)
  return readAs(afterClaim(call, 'supplies'), (offer) => withRow(readEnquiry(offer)))
}

/** What the platform finds for a buyer. It is sent and withdrawn as any request is. */
export const MatchApi = {
  matchListCount: () => afterClaim(() => send<MatchCount>(paths.matchListCount, {}, silent), 'supplies'),
  /** Before an offer is accepted a match is a request, and from then on that offer. */
  async readMatch(id: string) {
    const carryOn = carryingOn()
    const offer = isKnownOffer(id) ? await readOffer(id) : undefined
    // What a list has said need not hold any more.
    if (offer && !isRefused(offer)) return offer
    const request = await carryOn(() => RequestApi.matchEnquiryDetail(id))
    const isRequest = isDone(request) && request.data && !isAccepted(request.data.status)
    return isRequest ? request : carryOn(() => readOffer(id))
  },

  /** Answers the id under which the match goes on. */
  acceptMatchOffer: (id: string) => send<string>(paths.acceptMatchOffer, { id }),
  rejectOffer: (id: string) => send(paths.rejectOffer, { id }),
  confirmMatchOffer: (id: string, purchase: PurchaseOrder) =>
    send(paths.confirmMatchOffer, { id, ...purchase }),
  /** Answers where it is. */
  invoice: (id: string) => send<string>(paths.invoice, { id }, silent),

  /** Of the company's account. */
  paymentBalance: () => send<object>(paths.paymentBalance, silent),
  /** Where a transfer goes to, and the same on the bank's paper. */
  paymentDetails: () => send<BankDetails>(paths.paymentDetails, silent),
  paymentDownload: () => send<string>(paths.paymentDownload, silent),
}
