import type { CharterStatus, DeliveryForm, LiftForm, OfferForm, RecapForm } from '@/chartering/records'
import { charteringStatuses } from '@/core/settings/codes'
import { type Deal, requestOf } from '../market/deals'
import type { Step } from '../market/kinds'
import { DAY } from '../market/times'
import type { Cargo, CargoDetails, Offer, OfferDetails } from './records'

// The statuses that all lines share, and two of its own: S, on subjects, and F, fixed.

const STATUS: Record<string, CharterStatus> = {
  O: 'OPEN',
  Q: 'NEW_OFFER',
  A: charteringStatuses.accepted,
  S: 'ON_SUB',
  F: 'FIXED',
  Z: 'DELIVERED',
  X: charteringStatuses.invalid,
  C: charteringStatuses.cancelled,
  E: charteringStatuses.expired,
}

export const statusOf = (cargo: Deal) => STATUS[cargo.status] ?? charteringStatuses.expired
/** An owner who was asked and has not answered yet. */
export const offerStatusOf = (offer: Deal) =>
  offer.status === 'O' ? charteringStatuses.invited : statusOf(offer)

const NEVER = Number.POSITIVE_INFINITY
const NEWS = 'Chartering_Updated'
const OVER = 'This has already been cancelled'

export const cargoSteps: Record<string, Step<CargoDetails>> = {
  /** What was offered before holds no more. */
  edit: {
    by: 'buyer',
    from: ['O', 'E'],
    to: 'O',
    bids: 'renew',
    change: (cargo, form) => void Object.assign(cargo.details, form),
  },
  /** It stays open for longer, or not so long. Offers hold. */
  prolong: {
    by: 'buyer',
    from: ['O'],
    change: ({ details }, { validUntil = details.validUntil }: Partial<CargoDetails>) => {
      details.validUntil = validUntil
    },
  },
  mask: {
    by: 'buyer',
    from: ['O'],
    change: (cargo, { anonymous }: { anonymous?: boolean }) => {
      cargo.details.anonymous = Boolean(anonymous)
    },
  },
  close: { by: 'buyer', from: ['O', 'A', 'S'], to: 'C', bids: 'cancel' },
  /** On the last day of its laycan it can still be loaded. */
  expire: {
    from: ['O'],
    to: 'E',
    bids: 'expire',
    due: ({ details: { laycanTo, validUntil } }) =>
      Math.min(validUntil ?? NEVER, laycanTo ? laycanTo + DAY : NEVER),
  },
}

/** Of all that the form sends back, only what an owner may set counts. */
function setTerms(offer: Deal<OfferDetails>, { enquiryId, offerId, ...terms }: OfferForm) {
  const { recap, lift, delivery } = offer.details
  offer.details = { recap, lift, delivery, ...terms }
}

const offer: Pick<Step<OfferDetails>, 'by' | 'change' | 'refuse'> = {
  by: 'seller',
  change: setTerms,
  refuse(offer, { vesselName, expiredTime }: OfferForm) {
    if (requestOf(offer)?.status !== 'O') return 'This cargo is no longer on the market'
    if (!vesselName) return 'Please select the vessel for your offer'
    return expiredTime && expiredTime < Date.now() ? 'The offer must be valid until a later time' : undefined
  },
}

export const offerSteps: Record<string, Step<OfferDetails>> = {
  /** Whose offer has run out may send another one. */
  offer: { ...offer, from: ['O', 'E'], to: 'Q', answers: ['renew'], tells: { buyer: NEWS } },
  requote: { ...offer, from: ['Q'], answers: ['renew'], tells: { buyer: NEWS } },
  // Whoever does either after the other side has ended it is told so.
  withdraw: { by: 'seller', from: ['Q'], to: 'C', once: OVER, tells: { buyer: NEWS } },
  reject: { by: 'buyer', from: ['Q'], to: 'C', once: OVER, tells: { seller: NEWS } },
  accept: {
    by: 'buyer',
    from: ['Q'],
    to: 'A',
    request: 'A',
    bids: 'lose',
    answers: ['requote'],
    tells: { seller: NEWS },
  },
  lose: { from: ['O', 'Q'], to: 'X', tells: { seller: NEWS } },
  renew: {
    from: ['O', 'Q', 'E'],
    to: 'O',
    tells: { seller: NEWS },
    // An offer for what was asked before holds no more.
    change({ details }) {
      const { vesselId, vesselName } = details
      for (const key of Object.keys(details)) delete details[key as keyof OfferDetails]
      Object.assign(details, { vesselId, vesselName })
    },
  },
  recap: {
    by: 'seller',
    from: ['A'],
    to: 'S',
    request: 'S',
    tells: { buyer: NEWS },
    refuse: (_, { expireTime }: RecapForm) =>
      expireTime > Date.now() ? undefined : 'The recap must be valid until a later time',
    change: ({ details }, recap: RecapForm) => void Object.assign(details, { recap }),
  },
  lift: {
    by: 'buyer',
    from: ['S'],
    to: 'F',
    request: 'F',
    tells: { seller: NEWS },
    change: ({ details }, lift: LiftForm) => void Object.assign(details, { lift }),
  },
  deliver: {
    by: 'seller',
    from: ['F'],
    to: 'Z',
    tells: { buyer: NEWS },
    change: ({ details }, delivery: DeliveryForm) => void Object.assign(details, { delivery }),
  },
  cancel: { from: ['O', 'Q', 'A', 'S', 'E'], to: 'C', tells: { seller: NEWS } },
  expire: { from: ['O', 'Q'], to: 'E', due: ({ details }) => details.expiredTime || NEVER },
  /** Nobody has lifted the subjects in time. */
  lapse: {
    from: ['S'],
    to: 'E',
    request: 'E',
    tells: { buyer: NEWS, seller: NEWS },
    due: ({ details }) => details.recap?.expireTime ?? NEVER,
  },
}

/** An offer is always for one. */
export const cargoOf = (offer: Offer) => requestOf<CargoDetails>(offer) as Cargo
