import { Loaded } from '@/components/page/Loaded'
import { type KnownDeal, OfferApi } from '../api/OfferApi'
import type { CharterDeal } from '../records'

/** One deal. Once it was read, its number is known, and it is found by that. */
export function loadedDeal(onData?: (deal: CharterDeal) => void) {
  const deal: Loaded<[KnownDeal], CharterDeal> = new Loaded(
    (known) => OfferApi.getDeal({ ...known, enquiryNo: deal.data?.enquiryNo ?? known.enquiryNo }),
    onData,
  )
  return deal
}
