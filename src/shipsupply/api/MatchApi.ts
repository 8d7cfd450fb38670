import { mall, silent } from '@/core/api/calls'
import { afterClaim } from '@/core/api/guestRecords'
import * as paths from '../endpoints'
import type { MatchCount, MatchRecord, PurchaseOrder } from '../match/records'

/** What the platform finds for a buyer. It is sent, accepted and withdrawn as any request is. */
export const MatchApi = {
  async matchListCount() {
    return afterClaim(() => mall.post<MatchCount>(paths.matchListCount, {}, silent))
  },
  /** With the best offer, or the one that is named. */
  async matchOfferDetail(id: string, quotationId?: string) {
    return afterClaim(() => mall.post<MatchRecord>(paths.matchOfferDetail, { id, quotationId }, silent))
  },

  rejectOffer: (id: string, quotationId?: string) => mall.post(paths.rejectOffer, { id, quotationId }),
  confirmMatchOffer: (id: string, purchase: PurchaseOrder) =>
    mall.post(paths.confirmMatchOffer, { id, ...purchase }),
}
