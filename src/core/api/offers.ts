import { send, withIds } from '@/core/api/calls'
import { paths } from '@/core/settings/ApiEndpoints'
import { silent } from './calls'

/** A charter offer, whose terms differ with the kind of charter. */
export interface CharterOffer {
  offerId?: string
  enquiryId?: string
  vesselName?: string
  [term: string]: unknown
}

export const getOfferById = (offerId: string) =>
  send<CharterOffer>(withIds(paths.offerDetailByOfferId, offerId), silent)
