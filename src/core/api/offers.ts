import { offerDetailByOfferId } from '@/core/settings/ApiEndpoints'
import { business, pathOf, silent } from './calls'

/** A charter offer, whose terms differ with the kind of charter. */
export interface CharterOffer {
  offerId?: string
  enquiryId?: string
  vesselName?: string
  [term: string]: unknown
}

export const getOfferById = (offerId: string) =>
  business.get<CharterOffer>(pathOf(offerDetailByOfferId, offerId), silent)
