import {
  type CargoEnquiry,
  CargoStatus,
  type CharteringType,
  type CharterOffer,
  type CharterStatus,
  type Matches,
} from '../records'

/** Lists call a record's own id "id", and some pages of one record leave out where it stands. */
type Written<Row, Open extends keyof Row> = Omit<Row, Open | 'charteringType'> &
  Partial<Pick<Row, Open>> & { id?: string; charteringType?: CharteringType; charterType?: CharteringType }

export type WrittenCargo = Written<CargoEnquiry, 'enquiryId' | 'cargoStatus'>
export type WrittenOffer = Written<CharterOffer, 'offerId' | 'offerStatus'> & { countryBuilt?: string }

export const readCargoRecord = ({ id = '', charterType = 'VC', ...cargo }: WrittenCargo): CargoEnquiry => ({
  ...cargo,
  enquiryId: cargo.enquiryId || id,
  charteringType: cargo.charteringType ?? charterType,
  cargoStatus: cargo.cargoStatus ?? CargoStatus.STATUS_OPEN,
})

const { STATUS_OPEN, STATUS_INVITED, STATUS_NEW_OFFER, STATUS_ON_SUB, STATUS_FIXED } = CargoStatus

/** What has been sent for an offer shows how far it has come. */
function reachedBy(offer: Partial<CharterOffer>): CharterStatus {
  const reached = offer.statusNodes?.findLast(({ active }) => active)?.status
  if (reached && reached !== STATUS_OPEN) return reached
  if (offer.liftSubTime) return STATUS_FIXED
  if (offer.recapTime) return STATUS_ON_SUB
  return offer.freight || offer.dailyHire ? STATUS_NEW_OFFER : STATUS_INVITED
}

export const readOfferRecord = ({
  id = '',
  charterType = 'VC',
  countryBuilt,
  ...offer
}: WrittenOffer): CharterOffer => ({
  ...offer,
  offerId: offer.offerId || id,
  charteringType: offer.charteringType ?? charterType,
  offerStatus: offer.offerStatus ?? reachedBy(offer),
  vesselCountryBuilt: offer.vesselCountryBuilt ?? countryBuilt,
})

/** The owner of a vessel has two spellings. */
type WrittenMatch = NonNullable<Matches['vesselList']>[number] & {
  shipownerId?: string
  shipownerName?: string
}

export interface WrittenMatches extends Omit<Matches, 'vesselList'> {
  vesselList?: WrittenMatch[]
}

export const readMatches = ({ vesselList, ...matches }: WrittenMatches): Matches => ({
  ...matches,
  vesselList: vesselList?.map(({ shipownerId = '', shipownerName, ...vessel }) => ({
    ...vessel,
    shipOwnerId: vessel.shipOwnerId || shipownerId,
    shipOwnerName: vessel.shipOwnerName ?? shipownerName,
  })),
})
