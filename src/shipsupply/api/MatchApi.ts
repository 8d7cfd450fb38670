import { send, silent } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import { paths } from '../endpoints'
import { readMatch } from '../match/readMatch'
import type { MatchAnswer, MatchCount, PurchaseOrder } from '../match/records'

/** What the platform finds for a buyer. It is sent and withdrawn as any request is. */
export const MatchApi = {
  async matchListCount() {
    return afterClaim(() => send<MatchCount>(paths.matchListCount, {}, silent))
  },
  /** With the best offer, or the one that is named. */
  async matchOfferDetail(id: string, quotationId?: string) {
    const { data, ...answer } = await afterClaim(() =>
      send<MatchAnswer>(paths.matchOfferDetail, { id, quotationId }, silent),
    )
    return { ...answer, data: data && readMatch(data) }
  },

  /** Answers the id under which the match goes on. */
  acceptMatchOffer: (id: string, quotationId?: string) =>
    send<string>(paths.acceptMatchOffer, { id, quotationId }),
  rejectOffer: (id: string, quotationId?: string) => send(paths.rejectOffer, { id, quotationId }),
  confirmMatchOffer: (id: string, purchase: PurchaseOrder) =>
    send(paths.confirmMatchOffer, { id, ...purchase }),
  /** Answers where it is. */
  invoice: (id: string) => send<string>(paths.invoice, { id }, silent),
}
