import type { CharterOffer, StatusNode } from '@/chartering/records'
import { CargoStatus } from '@/chartering/records'
import { fileAddress } from '../../files'
import { unreadOf } from '../../market/chats'
import { type Side, since, timeOf } from '../../market/deals'
import { sellerOf, usersOf } from '../../market/parties'
import { type Say, textsIn } from '../../market/texts'
import { countries } from '../../records/countries'
import type { User } from '../../records/users'
import { vessels } from '../../records/vessels'
import type { Offer } from '../records'
import { cargoOf, offerStatusOf, statusOf } from '../steps'
import {
  chartererId,
  chatIdsOf,
  isAccepted,
  isNameless,
  isWithdrawn,
  posterOf,
  statusBefore,
  termsOf,
} from './enquiries'

const AGES = [
  [5, 'YEARS_LT_5'],
  [10, 'YEARS_5_10'],
  [15, 'YEARS_10_15'],
  [20, 'YEARS_15_20'],
] as const

/** Offers name their vessel, and say nothing else of it. */
function particularsOf(vesselId?: string) {
  const vessel = vessels.find(({ vessel_id }) => vessel_id === vesselId)
  if (!vessel) return {}
  const age = new Date().getFullYear() - Number(vessel.year)
  const { arrived } = vessel.voyages().at(Date.now()).to
  return {
    dwt: vessel.deadweight,
    eta: arrived > Date.now() ? arrived : undefined,
    vesselClass: vessel.class_name,
    vesselAge: AGES.find(([years]) => age < years)?.[1] ?? 'YEARS_GT_20',
    vesselCountryBuilt: vessel.country_of_build,
    vesselCountryCode2d: countries.find(({ name }) => name === vessel.country_of_build)?.iso,
  }
}

const { STATUS_OPEN, STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED, ...closed } = CargoStatus

const TITLES: Partial<Record<string, string>> = {
  [STATUS_OPEN]: 'CH_co_open',
  [STATUS_ACCEPTED]: 'CH_co_accept_offer',
  [STATUS_ON_SUB]: 'CH_onSub',
  [STATUS_FIXED]: 'CH_co_fixed',
  [closed.STATUS_CANCELLED]: 'CH_cancelled',
  [closed.STATUS_EXPIRED]: 'CH_expired',
  [closed.STATUS_INVALID]: 'CH_invalid',
}

/** How far it has come: all that lies ahead from the acceptance on, and of a closed deal what it has reached. */
function nodesOf(offer: Offer, say: Say): StatusNode[] {
  const nodeOf = (status: StatusNode['status'], triggeringTime?: number): StatusNode => ({
    ...{ status, triggeringTime, active: triggeringTime !== undefined },
    title: say(TITLES[status] ?? status),
  })
  const ahead = isAccepted(offer)
    ? [
        nodeOf(STATUS_ACCEPTED, timeOf(offer, 'accept')),
        nodeOf(STATUS_ON_SUB, timeOf(offer, 'recap')),
        nodeOf(STATUS_FIXED, timeOf(offer, 'lift')),
      ]
    : [nodeOf(STATUS_OPEN, offer.history[0]?.time)]
  const isClosed = 'CEX'.includes(offer.status)
  return isClosed
    ? [...ahead.filter(({ active }) => active), nodeOf(offerStatusOf(offer), since(offer))]
    : ahead
}

function dealOf(offer: Offer) {
  const { recap, lift, delivery } = offer.details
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

/** An offer, or the invitation to make one, as one of its sides reads it. */
export function offerRecord(offer: Offer, side: Side, user?: User, language?: string): CharterOffer {
  const cargo = cargoOf(offer)
  const { loadRate, loadRateUnit, dischargeRate, dischargeRateUnit, ...asked } = termsOf(cargo)
  const { askedAs, recap, lift, delivery, shared, shipownerId, shipownerName, ...said } = offer.details
  const { laycanFrom, laycanTo, portId, portName, remarks, documents, expiredTime, ...terms } = said
  const isHidden = isNameless(cargo, side, offer)
  const isOwn = side === 'buyer'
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
    deviceId: isOwn ? cargo.buyer?.deviceId : undefined,
    offerUserId: usersOf(offer, 'seller')[0]?.id,
    offerId: offer.id,
    enquiryId: cargo.id,
    enquiryNo: offer.no,
    offerStatus: offerStatusOf(offer),
    preStatus: statusBefore(offer, offerStatusOf),
    deleted: isWithdrawn(offer) ? 1 : 0,
    cargoStatus: statusOf(cargo),
    // A delivered charter was fixed before.
    enquiryDate: timeOf(offer, 'lift') ?? since(offer),
    createdDttm: timeOf(offer, 'offer') ?? offer.history[0]?.time,
    readNew: offer.unseen[side] ? 1 : 0,
    shipownerId: offer.seller?.companyId,
    shipownerName: sellerOf(offer)?.name,
    tcPort: portId || portName ? { portId, portName } : undefined,
    offerLaycanFrom: laycanFrom,
    offerLaycanTo: laycanTo,
    offerRemarks: remarks ?? undefined,
    expiredTime: expiredTime || undefined,
    makeOfferDocs: documents,
    templateUrl: offer.status === 'A' ? fileAddress('chartering/Recap template.pdf') : undefined,
    ...dealOf(offer),
    statusNodes: nodesOf(offer, textsIn(language)),
  }
}
