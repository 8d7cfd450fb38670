import { readAs, send, silent } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { isDone } from '@/core/request/ErrorCode'
import { isAccepted } from '../common/supplyStatus'
import { paths } from '../endpoints'
import type { MatchCount, PurchaseOrder } from '../match/records'
import { listedAs } from '../requests/listed'
import { readEnquiry } from '../requests/readEnquiry'
import type { EnquiryAnswer } from '../requests/records'
import { RequestApi } from './RequestApi'

const readOffer = (id: string) => {
  const call = () => send<EnquiryAnswer>(paths.matchOfferDetail, { id }, silent)
  return readAs(afterClaim(call, 'supplies'), (offer) => readEnquiry({ ...listedAs(id), ...offer }))
}

/** What the platform finds for a buyer. It is sent and withdrawn as any request is. */
export const MatchApi = {
  matchListCount: () => afterClaim(() => send<MatchCount>(paths.matchListCount, {}, silent), 'supplies'),
  /** Before an offer is accepted a match is a request, and from then on that offer. */
  async readMatch(id: string) {
    if (isAccepted(listedAs(id)?.status)) return readOffer(id)
    const request = await RequestApi.matchEnquiryDetail(id)
    const isRequest = isDone(request) && request.data && !isAccepted(request.data.status)
    return isRequest ? request : readOffer(id)
  },

  /** Answers the id under which the match goes on. */
  acceptMatchOffer: (id: string) => send<string>(paths.acceptMatchOffer, { id }),
  rejectOffer: (id: string) => send(paths.rejectOffer, { id }),
  confirmMatchOffer: (id: string, purchase: PurchaseOrder) =>
    send(paths.confirmMatchOffer, { id, ...purchase }),
  /** Answers where it is. */
  invoice: (id: string) => send<string>(paths.invoice, { id }, silent),
}
