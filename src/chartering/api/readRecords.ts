import { isEmpty } from '@/common/emptiness'
import {
  type CargoEnquiry,
  CargoStatus,
  type CharteringType,
  type CharterOffer,
  type CharterStatus,
  type FinalAmount,
  type Matches,
  type PlaceOfCall,
} from '../records'

/** Lists call a record's own id "id", and older records have another name for the type of a charter. */
type Written<Row, Id extends keyof Row> = Omit<Row, Id> &
  Partial<Pick<Row, Id>> & { id?: string; charterType?: CharteringType }

export type WrittenCargo = Written<CargoEnquiry, 'enquiryId'> & { remarks?: string }
export type WrittenOffer = Written<CharterOffer, 'offerId'> & { tcVesselAge?: string }

export const readCargoRecord = ({ id = '', charterType, remarks, ...cargo }: WrittenCargo): CargoEnquiry => ({
  ...cargo,
  enquiryId: cargo.enquiryId || id,
  charteringType: cargo.charteringType ?? charterType,
  remark: cargo.remark ?? remarks,
})

const { STATUS_NEW_OFFER, STATUS_NEW_OFFER_UNKONW } = CargoStatus

const readStatus = (status?: CharterStatus) =>
  status === STATUS_NEW_OFFER_UNKONW ? STATUS_NEW_OFFER : status

export const readOfferRecord = ({
  id = '',
  charterType,
  tcVesselAge,
  finalAmountInfo,
  ...offer
}: WrittenOffer): CharterOffer => ({
  ...offer,
  offerId: offer.offerId || id,
  charteringType: offer.charteringType ?? charterType,
  offerStatus: readStatus(offer.offerStatus),
  vesselAge: offer.vesselAge ?? tcVesselAge,
  // Servers send it before there is anything in it.
  finalAmountInfo: finalAmountInfo?.attachmentList && finalAmountInfo,
})

/** What was sent with one step of a deal. */
interface WrittenStep {
  attachmentList?: CharterOffer['recapDocs']
  remarks?: string
  remark?: string
  operateTime?: number
}

/** An offer as its owner's own page has it, with what it answers. */
export interface WrittenQuotation {
  cargo?: WrittenCargo
  offer?: Omit<WrittenOffer, 'expireTime'> & {
    /** Here it is the end of the offer. */
    expireTime?: number
    tcCountryBuilt?: string
    tcPort?: PlaceOfCall
    make?: WrittenStep
    recap?: WrittenStep
    /** With the subjects. */
    additional?: WrittenStep
    finalAmountInfo?: FinalAmount & WrittenStep
  }
}

const remarksOf = ({ remarks, remark }: WrittenStep = {}) => remarks ?? remark

export function readQuotation({ cargo, offer = {} as never }: WrittenQuotation) {
  const { make, recap, additional, expireTime, tcCountryBuilt, ...terms } = offer
  return united<CharterOffer>(cargo && readCargoRecord(cargo), {
    ...readOfferRecord(terms),
    expiredTime: expireTime,
    vesselCountryBuilt: tcCountryBuilt,
    makeOfferDocs: make?.attachmentList,
    offerRemarks: remarksOf(make),
    recapDocs: recap?.attachmentList,
    recapTime: recap?.attachmentList && recap.operateTime,
    liftSubDocs: additional?.attachmentList,
    liftSubTime: additional?.attachmentList && additional.operateTime,
    liftSubRemarks: remarksOf(additional),
  })
}

/** What several answers say of one record. A later one counts where it says something. */
export const united = <Whole extends object>(...parts: (Partial<Whole> | undefined)[]) =>
  Object.fromEntries(
    parts.flatMap((part = {}) => Object.entries(part).filter(([, value]) => !isEmpty(value))),
  ) as Whole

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
