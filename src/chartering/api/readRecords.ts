import { readTime, readTimes } from '@/common/dates'
import { isEmpty, isPlainRecord } from '@/common/emptiness'
import { readPlace } from '@/core/api/vessels'
import { hireOf } from '../common/terms'
import {
  type CargoEnquiry,
  CargoStatus,
  type CharteringType,
  type CharterOffer,
  type FinalAmount,
  type Matches,
  type PlaceOfCall,
} from '../records'

/** The other names of a hire and its unit. */
interface WrittenHire {
  tcDailyHire?: string
  dayilyHire?: string
  tcDailyHireUnit?: string
  dayliyHireUnit?: string
  dayilyHireUnit?: string
}

/** Lists call a record's own id "id", and older records have another name for the type of a charter. */
type Written<Row, Id extends keyof Row> = Omit<Row, Id> &
  Partial<Pick<Row, Id>> &
  WrittenHire & { id?: string; charterType?: CharteringType }

export type WrittenCargo = Written<CargoEnquiry, 'enquiryId'> & {
  remarks?: string
  vesselCapacity?: string
  vesselCapacityUnit?: string
}
export type WrittenOffer = Written<CharterOffer, 'offerId'> & { tcVesselAge?: string }

/** Our own names stay alone. */
function readHire<Row extends WrittenHire & Pick<CharterOffer, 'dailyHire' | 'dailyHireUnit'>>(record: Row) {
  const { tcDailyHire, dayilyHire, tcDailyHireUnit, dayliyHireUnit, dayilyHireUnit, ...row } = record
  return { ...row, ...hireOf(record) }
}

const CARGO_TIMES = [
  ...(['laycanFrom', 'laycanTo', 'offerLaycanFrom', 'offerLaycanTo'] as const),
  ...(['enquiryDate', 'updateDate', 'expireTime'] as const),
]

export const readCargoRecord = ({
  id = '',
  charterType,
  remarks,
  vesselCapacity,
  vesselCapacityUnit,
  ...cargo
}: WrittenCargo): CargoEnquiry => ({
  ...readHire(readTimes(cargo, ...CARGO_TIMES)),
  capacity: cargo.capacity ?? vesselCapacity,
  capacityUnit: cargo.capacityUnit ?? vesselCapacityUnit,
  enquiryId: cargo.enquiryId || id,
  charteringType: cargo.charteringType ?? charterType,
  remark: cargo.remark ?? remarks,
})

const OFFER_TIMES = [
  ...(['laycanFrom', 'laycanTo', 'offerLaycanFrom', 'offerLaycanTo', 'deliveryLaycan'] as const),
  ...(['subjectDueTime', 'expiredTime', 'expireTime', 'eta', 'enquiryDate', 'createdDttm'] as const),
  ...(['recapTime', 'liftSubTime'] as const),
]

const { STATUS_NEW_OFFER, STATUS_NEW_OFFER_UNKONW, STATUS_CANCELLED } = CargoStatus

export const readStatus = <Status extends string | undefined>(status: Status) =>
  status === STATUS_NEW_OFFER_UNKONW ? STATUS_NEW_OFFER : status

export const readOfferRecord = ({
  id = '',
  charterType,
  tcVesselAge,
  finalAmountInfo,
  ...offer
}: WrittenOffer): CharterOffer => ({
  ...readHire(readTimes(offer, ...OFFER_TIMES)),
  offerId: offer.offerId || id,
  charteringType: offer.charteringType ?? charterType,
  // One that was withdrawn may keep the status that it had.
  offerStatus: offer.deleted === 1 ? STATUS_CANCELLED : readStatus(offer.offerStatus),
  // All that is not a time for the whole cargo is a rate.
  loadRateType: offer.loadRateType === 'loadLayTime' ? 'loadLayTime' : 'loadRate',
  vesselAge: offer.vesselAge ?? tcVesselAge,
  // Servers send it before there is anything in it.
  finalAmountInfo: finalAmountInfo?.attachmentList && finalAmountInfo,
})

/**
 * An offer beside its enquiry. How the charterer takes part, and how many messages are new, others say; an owner reads there,
 * too, whom to talk to. The capacity is that of the vessel, and not the one that is asked for.
 */
export function besideEnquiry(offer: CharterOffer | undefined, isOrder: boolean): Partial<CharterOffer> {
  if (!offer) return {}
  const { anonymous, chatUnread, capacity: vesselCapacity, capacityUnit: vesselCapacityUnit, ...rest } = offer
  const own = { ...rest, vesselCapacity, vesselCapacityUnit }
  if (!isOrder) return own
  const { businessType, ownUserId, bizId, ...terms } = own
  return terms
}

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
  offer?: Omit<WrittenOffer, 'expireTime' | 'duration'> & {
    /** Here it is the age of the vessel, in years. */
    duration?: number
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

const OFFERED: readonly string[] = [
  ...['freight', 'freightType', 'demurrage', 'dailyHire', 'dailyHireUnit'],
  ...['loadRate', 'loadRateUnit', 'dischargeRate', 'dischargeRateUnit'],
  ...['loadLayTime', 'loadLayTimeUnit', 'dischargeLayTime', 'dischargeLayTimeUnit'],
]

/**
 * What stands beside an offer. Terms in it may be those that the charterer has asked for, or another owner's: what is offered,
 * the offer alone says.
 */
export const besideOffer = <Row extends object>(row: Row) =>
  Object.fromEntries(Object.entries(row).filter(([name]) => !OFFERED.includes(name))) as Partial<Row>

const remarksOf = ({ remarks, remark }: WrittenStep = {}) => remarks ?? remark

export function readQuotation({ cargo, offer = {} as never }: WrittenQuotation) {
  const { make, recap, additional, expireTime, tcCountryBuilt, duration, ...terms } = offer
  return united<CharterOffer>(cargo && besideOffer(readCargoRecord(cargo)), {
    ...besideEnquiry(readOfferRecord(terms), true),
    expiredTime: readTime(expireTime),
    vesselYears: duration,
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

/** One answer has the country of a port, another its id. */
const isSamePort = (one: unknown, other: unknown) =>
  isPlainRecord(one) && isPlainRecord(other) && Boolean(one.portName) && one.portName === other.portName

/** What several answers say of one record. A later one counts where it says something. */
export function united<Whole extends object>(...parts: (Partial<Whole> | undefined)[]) {
  const whole: Record<string, unknown> = {}
  for (const [name, value] of parts.flatMap((part = {}) => Object.entries(part)))
    if (!isEmpty(value))
      whole[name] = isSamePort(whole[name], value) ? Object.assign({}, whole[name], value) : value
  return whole as Whole
}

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
    ...readPlace(vessel),
    shipOwnerId: vessel.shipOwnerId || shipownerId,
    shipOwnerName: vessel.shipOwnerName ?? shipownerName,
  })),
})
