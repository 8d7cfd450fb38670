import type { CargoEnquiry, CargoTerms, CharterStatus, ChatIds, Poster } from '@/chartering/records'
import { BizType } from '@/chat/ChatConstants'
import { accountOfUser, deskOf } from '../../chat/accounts'
import { aliasIn } from '../../chat/aliases'
import { unreadOf } from '../../market/chats'
import { bidsOf, type Side, since } from '../../market/deals'
import { buyerOf, sellerOf, usersOf } from '../../market/parties'
import type { User } from '../../records/users'
import type { Cargo, Offer } from '../records'
import { offerStatusOf, statusOf } from '../steps'

/** Whether its side has taken this step since the charterer last changed the cargo. */
function hasTaken({ history }: Offer, wanted: string) {
  const renewed = history.findLastIndex(({ step }) => step === 'renew')
  return history.slice(renewed + 1).some(({ step }) => step === wanted)
}

/** An invitation is the same record, before its owner has answered. */
export const isOffered = (offer: Offer) => hasTaken(offer, 'offer')
/** It has not run out: there its owner may offer anew. */
export const isStanding = (offer: Offer) => isOffered(offer) && offer.status !== 'E'
export const isAccepted = (offer: Offer) => hasTaken(offer, 'accept')
export const isWithdrawn = ({ history }: Offer) => history.at(-1)?.step === 'withdraw'
const isRejected = ({ history }: Offer) => history.at(-1)?.step === 'reject'

/** What a charterer can choose from, newest first. */
export const offersFor = (cargo: Cargo): Offer[] =>
  bidsOf<Offer['details']>(cargo)
    .filter((offer) => isOffered(offer) && !isWithdrawn(offer) && !isRejected(offer))
    .sort((a, b) => since(b) - since(a))

/** The status from which a closed record was closed. */
export function statusBefore<One extends Cargo | Offer>(deal: One, statusIn: (deal: One) => CharterStatus) {
  if (!'CEX'.includes(deal.status)) return undefined
  const before = deal.history.findLast(({ status }) => status !== deal.status)
  return before && statusIn({ ...deal, status: before.status })
}

/** What is wanted, without who wants it. */
export function termsOf({ details }: Cargo): CargoTerms {
  const { cargoStatus, anonymous, businessType, validUntil, shared, known, companyName, ...more } = details
  const { contactPerson, email, contactNumber, contactNoCountry, countryCode, ...terms } = more
  return terms
}

/** Whoever wants to stay without a name has one only for the owner whose offer was taken. */
export const isNameless = ({ details }: Cargo, reader: Side, offer?: Offer) =>
  Boolean(details.anonymous) && reader === 'seller' && !(offer && isAccepted(offer))

export function posterOf({ details }: Cargo, isHidden: boolean): Poster {
  if (isHidden) return { anonymous: 1 }
  const { companyName, contactPerson, email, contactNumber, contactNoCountry, countryCode } = details
  return { companyName, contactPerson, email, contactNumber, contactNoCountry, countryCode, anonymous: 0 }
}

/** By what an owner finds the charterer in chats: "0" for a guest, for whom the chartering team speaks. */
export function chartererId(cargo: Cargo) {
  const user = buyerOf(cargo)
  if (!user) return '0'
  return cargo.details.anonymous ? aliasIn(cargo.id, accountOfUser(user).imUserName) : user.id
}

export const chatIdsOf = (cargo: Cargo): ChatIds => ({
  businessType: cargo.details.businessType,
  ownUserId: deskOf(BizType.CHARTERING)?.imUserName,
  bizId: cargo.id,
})

/** What is left of an enquiry for every reader. */
export const enquiryRecord = (cargo: Cargo, isHidden: boolean) => ({
  ...termsOf(cargo),
  remarks: cargo.details.remark,
  ...(isHidden && { cargoName: undefined }),
  ...posterOf(cargo, isHidden),
  ...chatIdsOf(cargo),
  id: cargo.id,
  enquiryId: cargo.id,
  enquiryNo: cargo.no,
  enquiryUserId: chartererId(cargo),
  cargoStatus: statusOf(cargo),
  enquiryDate: cargo.history[0]?.time,
  updateDate: cargo.history.at(-1)?.time,
})

/** An enquiry as its charterer reads it: with the offer that was accepted. */
export function ownEnquiry(cargo: Cargo, user?: User): CargoEnquiry & { id: string } {
  const offers = offersFor(cargo)
  const accepted = offers.find(isAccepted)
  const { vesselName, freight, freightType, demurrage, dailyHire, dailyHireUnit, laycanFrom, laycanTo } =
    accepted?.details ?? {}
  return {
    ...enquiryRecord(cargo, false),
    // In a chat that the charterer begins, this hides the own name.
    anonymous: cargo.details.anonymous ? 1 : 0,
    enquiryUserId: cargo.buyer?.userId ?? '0',
    deviceId: cargo.buyer?.deviceId,
    enquiryDate: since(cargo),
    preStatus: statusBefore(cargo, statusOf),
    // One that has run out leaves the charterer nothing to do.
    noOfOffer: offers.filter(isStanding).length,
    // Nothing leads to the others any more.
    readNew: (accepted ? [accepted] : offers).filter(({ unseen }) => unseen.buyer).length,
    ...(accepted && {
      // A delivery changes the offer alone.
      cargoStatus: accepted.status === 'Z' ? offerStatusOf(accepted) : statusOf(cargo),
      offerId: accepted.id,
      offerUserId: usersOf(accepted, 'seller')[0]?.id,
      shipownerName: sellerOf(accepted)?.name,
      vesselName,
      freight,
      freightType,
      demurrage,
      dailyHire,
      dailyHireUnit,
      offerLaycanFrom: laycanFrom,
      offerLaycanTo: laycanTo,
      chatUnread: unreadOf(accepted, 'buyer', user),
      expireTime: accepted.details.recap?.expireTime,
    }),
  }
}
