import { ConversationStore, MessageTemplate } from '@/chat'
import {
  type CargoEnquiry,
  type CharterDeal,
  type CharterOffer,
  type ChatIds,
  COMM_VALUE,
  type OpenVessel,
} from '../records'

/** The chartering team, where it speaks for whoever posted it, else that user; of a guest there is no user. */
export const partnerOf = ({ businessType, ownUserId }: ChatIds, userId?: string) =>
  businessType !== COMM_VALUE.Comm && userId && userId !== '0' ? userId : ownUserId

/** Rows of the market do not say who has posted them: their pages do. */
export const hasPartner = (record: ChatIds, userId?: string) => Boolean(partnerOf(record, userId))

/** Of an owner, it is the charterer. */
export const hasDealPartner = ({ isOrder, ...deal }: CharterDeal) =>
  hasPartner(deal, isOrder ? deal.enquiryUserId : deal.offerUserId)

const { CARGO, ORDER, VESSEL } = MessageTemplate.Chartering

const open = (
  record: ChatIds & { anonymous?: number },
  about: { template: string; enquiryId?: string; offerId?: string; vesselId?: string },
  userId?: string,
) =>
  ConversationStore.getCharteringConversationForBizUser({
    bizUserId: partnerOf(record, userId),
    anonymous: record.anonymous,
    bizId: record.bizId,
    groupChat: false,
    ...about,
  })

/** With the charterer, about a cargo. */
export const chatAboutCargo = (cargo: CargoEnquiry | CharterOffer) =>
  open(cargo, { template: CARGO, enquiryId: cargo.enquiryId }, cargo.enquiryUserId)

/** With the owner, about an offer. */
export const chatAboutOffer = (offer: CharterOffer | CargoEnquiry) =>
  open(offer, { template: ORDER, offerId: offer.offerId }, offer.offerUserId)

/** With the owner, about a vessel on the market. */
export const chatAboutVessel = (vessel: OpenVessel) =>
  open(vessel, { template: VESSEL, vesselId: vessel.id }, vessel.createUserId)
