import type { CharterOffer, OfferForm } from '@/chartering/records'
import { CardMessageType } from '@/chat/ChatConstants'
import { MessageType } from '@/chat/client/IMConstant'
import { accountOfUser } from '../../chat/accounts'
import { knownConversation, openConversation, send } from '../../chat/conversations'
import { privateChat } from '../../market/chats'
import { deals, findDeal } from '../../market/deals'
import { buyerOf } from '../../market/parties'
import { offerStep } from '../../market/request/steps'
import { take } from '../../market/steps'
import { textsIn } from '../../market/texts'
import { companyOf, type User } from '../../records/users'
import { livingOffer, offerOf } from '../invitations'
import type { Cargo, CargoDetails, Offer, OfferDetails } from '../records'
import { cargoOf } from '../steps'

function objectionTo(user: User, cargo: Cargo) {
  if (cargo.status !== 'O') return 'This cargo is no longer on the market'
  const company = companyOf(user)
  const charterer = buyerOf(cargo)
  if (charterer && (charterer === user || companyOf(charterer) === company)) return 'This is your own cargo'
  return company?.bizType === 'shipowner' ? undefined : 'Only ship owners can make an offer'
}

interface Made {
  refusal?: string
  offer?: Offer
}

/**
 * Who was asked for an offer answers that; others may offer for every open cargo. A company has one offer for it: another one
 * takes its place.
 */
function offerFor(user: User, { enquiryId, offerId, ...form }: OfferForm): Made {
  const cargo = findDeal<CargoDetails>(enquiryId)
  if (cargo?.kind !== 'chartering.cargo') return { refusal: 'This cargo is no longer on the market' }
  const known = offerId ? findDeal<OfferDetails>(offerId) : livingOffer(cargo, user.companyId)
  if (known) return { offer: known, refusal: take(user, known, offerStep(known), form) }
  const objection = objectionTo(user, cargo)
  if (objection || !user.companyId) return { refusal: objection ?? 'Join a company first' }
  const offer = offerOf(cargo, user.companyId)
  const refusal = take(user, offer, 'offer', form)
  if (!refusal) return { offer }
  deals.splice(deals.indexOf(offer), 1)
  return { refusal }
}

/** What the message says of an offer. */
function cardOf(offer: Offer) {
  const cargo = cargoOf(offer)
  const { dailyHire, dailyHireUnit, freight, freightType, demurrage } = offer.details
  const { charteringType, capacity, capacityUnit } = cargo.details
  const card: Partial<CharterOffer> & { updateTime?: number } = {
    offerId: offer.id,
    enquiryId: cargo.id,
    enquiryNo: cargo.no,
    charteringType,
    updateTime: offer.history.at(-1)?.time,
    dailyHire,
    dailyHireUnit,
    capacity,
    capacityUnit,
    freight,
    freightType,
    demurrage,
  }
  return JSON.stringify(card)
}

/** Whoever has no name, or no account, gets it only where the two are talking already. */
function tellInChat(offer: Offer, user: User) {
  const cargo = cargoOf(offer)
  const isNamed = offer.buyer?.userId && !cargo.details.anonymous
  const wanted = privateChat(offer, 'seller', user)
  if (!isNamed && !knownConversation(wanted)) return
  const { conversation } = openConversation(wanted)
  const { imUserName, imNickName } = accountOfUser(user)
  send(conversation, imUserName, {
    body: { type: MessageType.text, text: textsIn()('IM_MessageType_Card') },
    ext: {
      who: { imUserName, imNickName },
      deal: { type: CardMessageType.offer, msgDetail: cardOf(offer) },
    },
  })
}

export function makeOffer(user: User, form: OfferForm): Made {
  const made = offerFor(user, form)
  const { offer, refusal } = made
  if (!offer || refusal) return made
  // Of several people in the company, the charterer talks to this one.
  offer.seller = { ...offer.seller, userId: user.id }
  tellInChat(offer, user)
  return made
}
