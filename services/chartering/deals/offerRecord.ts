/*
 * Turns a stored offer and the cargo it answers into the flat record that pages read, seen from
 * one side of the deal. offerRecord lays down the cargo's terms first, then the offer's own, then
 * what is worked out from both, so the order of its spreads decides which value wins.
 * quotationRecord starts from the seller's record and regroups it by step. Facts about the vessel
 * are looked up by its id each time.
 */
import type { CharterOffer } from '@/chartering/records'
import { charteringStatuses } from '@/core/settings/codes'
import { fileAddress } from '../../files'
import { unreadOf } from '../../market/chats'
import { type Side, since, timeOf } from '../../market/deals'
import { sellerOf, usersOf } from '../../market/parties'
import type { User } from '../../records/users'
import { vessels } from '../../records/vessels'
import type { Offer } from '../records'
import { cargoOf, offerStatusOf, statusOf } from '../steps'
import { chartererId, chatIdsOf, isNameless, isWithdrawn, posterOf, statusBefore, termsOf } from './enquiries'

/**
 * Upper bounds, not included, in rising order, because the first that fits is taken: an age of 5
 * gives YEARS_5_10. From 20 on none fits, and particularsOf falls back to YEARS_GT_20.
 */
const AGES = [
  [5, 'YEARS_LT_5'],
  [10, 'YEARS_5_10'],
  [15, 'YEARS_10_15'],
  [20, 'YEARS_15_20'],
] as const

const vesselWith = (id?: string) => vessels.find(({ vessel_id }) => vessel_id === id)
/**
 * Counts calendar years, so a vessel turns a year older at New Year, whatever its month of
 * building.
 */
const ageOf = ({ year }: { year: string }) => new Date().getFullYear() - Number(year)

/** Offers name their vessel, and say nothing else of it. */
function particularsOf(vesselId?: string) {
  const vessel = vesselWith(vesselId)
  // An invitation without a vessel, or an unknown id, adds no fields to the record.
  if (!vessel) return {}
  const age = ageOf(vessel)
  const { arrived } = vessel.voyages().at(Date.now()).to
  // The arrival is given only while it lies ahead.
  return {
    eta: arrived > Date.now() ? arrived : undefined,
    vesselAge: AGES.find(([years]) => age < years)?.[1] ?? 'YEARS_GT_20',
    vesselCountryBuilt: vessel.country_of_build,
    capacity: String(vessel.deadweight),
    capacityUnit: 'DWT',
    dwt: vessel.deadweight,
    vesselClass: vessel.class_name,
  }
}

function dealOf(offer: Offer) {
  const { recap, lift, delivery } = offer.details
  // Steps not taken yet leave their fields undefined: timeOf is asked only once the details of
  // that step are there.
  return {
    recapTime: recap && timeOf(offer, 'recap'),
    expireTime: recap?.expireTime,
    recapDocs: recap?.recapDocuments,
    q88Docs: recap?.q88Documents,
    otherDocs: recap?.otherDocuments,
    liftSubTime: lift && timeOf(offer, 'lift'),
    liftSubRemarks: lift?.remarks,
    liftSubDocs: lift?.documents,
    finalAmountInfo: delivery && {
      amount: delivery.finalAmount,
      paymentStatus: delivery.paymentStatus,
      deliveryDate: delivery.deliveryDate,
      attachmentList: delivery.documents,
      remarks: delivery.remarks,
      operateTime: timeOf(offer, 'deliver'),
    },
  }
}

/** An offer, or the invitation to make one, as one of its sides reads it. Each page gets a part of it. */
export function offerRecord(offer: Offer, side: Side, user?: User) {
  const cargo = cargoOf(offer)
  // The rates the cargo asks for are taken out, so a rate in the record is one that the offer
  // itself states.
  const { loadRate, loadRateUnit, dischargeRate, dischargeRateUnit, ...wanted } = termsOf(cargo)
  // Here it is that of the vessel, which an invitation does not name yet.
  const { capacity, capacityUnit, ...asked } = wanted
  const { recap, lift, delivery, shared, shipownerId, shipownerName, ...said } = offer.details
  // The cargo has laycan fields of the same names. Spread with the other terms, the offer's would
  // overwrite them, so they are taken out here and put back below as offerLaycanFrom and
  // offerLaycanTo.
  const { laycanFrom, laycanTo, portId, portName, remarks, documents, expiredTime, ...terms } = said
  const isHidden = isNameless(cargo, side, offer)
  const isOwn = side === 'buyer'
  // The order matters: the undefined cargoName must follow the cargo's terms to blank the name,
  // and the vessel's particulars follow the offer's terms.
  return {
    ...asked,
    ...(isHidden && { cargoName: undefined }),
    ...terms,
    vesselId: terms.vesselId ?? '',
    vesselName: terms.vesselName ?? '',
    ...particularsOf(terms.vesselId),
    ...posterOf(cargo, isHidden),
    // In a chat that the charterer begins, this hides the own name.
    anonymous: isHidden || (isOwn && cargo.details.anonymous) ? 1 : 0,
    chartererName: isHidden ? undefined : cargo.details.companyName,
    ...chatIdsOf(cargo),
    chatUnread: unreadOf(offer, side, user),
    enquiryUserId: isOwn ? (cargo.buyer?.userId ?? '0') : chartererId(cargo),
    offerUserId: usersOf(offer, 'seller')[0]?.id,
    id: offer.id,
    offerId: offer.id,
    enquiryId: cargo.id,
    enquiryNo: offer.no,
    offerStatus: offerStatusOf(offer),
    preStatus: statusBefore(offer, offerStatusOf),
    deleted: isWithdrawn(offer) ? 1 : 0,
    // An open cargo takes other offers.
    cargoOfferStatus: cargo.status === 'O' ? charteringStatuses.invited : statusOf(cargo),
    // A delivered charter was fixed before.
    enquiryDate: timeOf(offer, 'lift') ?? since(offer),
    readNew: offer.unseen[side] ? 1 : 0,
    shipownerName: sellerOf(offer)?.name,
    tcPort: portId || portName ? { portId, portName } : undefined,
    offerLaycanFrom: laycanFrom,
    offerLaycanTo: laycanTo,
    offerRemarks: remarks ?? undefined,
    expiredTime: expiredTime || undefined,
    makeOfferDocs: documents,
    templateUrl: offer.status === 'A' ? fileAddress('chartering/Recap template.pdf') : undefined,
    ...dealOf(offer),
  } satisfies CharterOffer & { id: string }
}

/** The same for its owner's own page, where each step stands by itself. */
export function quotationRecord(offer: Offer, user: User) {
  // The file lists are taken out to be nested under their steps below. Both deadlines go too: the
  // record's expireTime is that of the recap, while the quotation uses this name for the deadline
  // of the offer.
  const { recapDocs, q88Docs, otherDocs, liftSubDocs, expiredTime, expireTime, ...record } = offerRecord(
    offer,
    'seller',
    user,
  )
  const vessel = vesselWith(record.vesselId)
  // The three lists of recap papers become one, in the order given, and a missing list adds
  // nothing. Before the recap there is no list at all.
  const quotation = {
    ...record,
    // Here it is that of the vessel, in years.
    duration: vessel && ageOf(vessel),
    charterType: record.charteringType,
    expireTime: expiredTime,
    createdDttm: timeOf(offer, 'offer'),
    tcCountryBuilt: record.vesselCountryBuilt,
    make: { attachmentList: record.makeOfferDocs, remarks: record.offerRemarks },
    recap: {
      attachmentList: recapDocs && [recapDocs, q88Docs, otherDocs].flatMap((files) => files ?? []),
      operateTime: record.recapTime,
    },
    additional: {
      attachmentList: liftSubDocs,
      remarks: record.liftSubRemarks,
      operateTime: record.liftSubTime,
    },
    finalAmountInfo: record.finalAmountInfo ?? {},
  }
  // The record's capacity is that of the vessel by now, so what the cargo asks for is read again
  // and laid over it in the cargo half. That half also keeps the duration from the record, which
  // the quotation replaces.
  const { capacity, capacityUnit } = termsOf(cargoOf(offer))
  return { cargo: { ...record, capacity, capacityUnit }, offer: quotation }
}
