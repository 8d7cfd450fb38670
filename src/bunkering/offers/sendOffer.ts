import { isDone } from '@/core/request/ErrorCode'
import { BunkerApi, type SupplierForm } from '../BunkerApi'
import { postOffer } from '../dealchat/postOffer'
import type { BunkeringOfferEditorStore } from './BunkeringOfferEditorStore'

/** Sends an offer, or new prices in place of those that the buyer has. These go into the deal chat too. */
export async function sendOffer(store: BunkeringOfferEditorStore, form: SupplierForm) {
  if (!store.isRevisingOffer) return BunkerApi.makeOffer(form)
  const answer = await BunkerApi.requoteOffer(form)
  const supplyId = store.offerData?.supplyId
  if (isDone(answer) && supplyId) void postOffer(supplyId, form.details.productList)
  return answer
}
