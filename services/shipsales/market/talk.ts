/*
 * Makes the chat cards for vessels and enquiries and links the group chat to the progress of an
 * enquiry. putCard opens a group under the posting's id and sends the enquiry there, and
 * unreadAbout counts by that same id. Loading the module also adds a listener to readers, which
 * moves an enquiry to answered once the seller writes in the group. The id of the posting as bizId
 * is what holds these together.
 */
import { BizType, MessageTemplate } from '@/chat/ChatConstants'
import { MessageType } from '@/chat/client/IMConstant'
import type { ChatCard } from '@/chat/records'
import { type Account, accountOfDevice, accountOfUser, deskOf } from '../../chat/accounts'
import { conversations, memberOf, openConversation, readers, send } from '../../chat/conversations'
import { dealsOf, type Party } from '../../market/deals'
import { apply, touch } from '../../market/steps'
import { users } from '../../records/users'
import { priceText } from './listing'
import { type Enquiry, type Posting, picturesOf, postingFor, shipOf, type Wanted } from './records'
import { titleOf } from './ships'

// Buyer, seller and desk talk about a vessel in one group.

function accountOf({ userId, deviceId }: Party = {}): Account | undefined {
  // A user goes before a device. A party with neither, or no party at all, has no account.
  const user = users.find(({ id }) => id === userId)
  return user ? accountOfUser(user) : deviceId ? accountOfDevice(deviceId) : undefined
}

/**
 * The title is in English for everyone, as one card serves the whole group. Without pictures the
 * image is left undefined.
 */
export const vesselCard = (posting: Posting): ChatCard => {
  const ship = shipOf(posting)
  const { exepectedCurrency: currency } = posting.details
  return {
    title: { text: titleOf(ship, false) },
    subTitle: { text: priceText(currency, ship.minPrice, ship.maxPrice) },
    image: picturesOf(posting)[0]?.imagePath,
    content: [['Number', posting.no]],
  }
}

export const budgetOf = ({ details: { currency, minPrice, maxPrice } }: Enquiry) =>
  priceText(currency, Number(minPrice), Number(maxPrice))

/**
 * Until a vessel is found, the card has just its number and budget, with no subtitle or image.
 */
export function enquiryCard(enquiry: Enquiry): ChatCard {
  const posting = postingFor(enquiry)
  const { title, image } = posting ? vesselCard(posting) : {}
  return {
    title: { text: `Purchase enquiry ${enquiry.no}` },
    subTitle: title,
    image,
    content: [['Budget', budgetOf(enquiry) ?? 'Negotiable']],
  }
}

/** The seller learns of an enquiry by its card, which comes in the buyer's name. */
export function putCard(enquiry: Enquiry) {
  const posting = postingFor(enquiry)
  const [buyer, seller, desk] = [accountOf(enquiry.buyer), accountOf(posting?.seller), deskOf(BizType.SNP)]
  // With any of the four missing nothing is sent and nothing is reported, as for an enquiry still
  // waiting for a vessel.
  if (!posting || !buyer || !seller || !desk) return
  const { conversation } = openConversation({
    groupChat: true,
    bizType: BizType.SNP,
    bizId: posting.id,
    groupName: posting.no,
    groupOwner: buyer.imUserName,
    members: [buyer, seller, desk],
  })
  const card = enquiryCard(enquiry)
  const { imUserName, imNickName } = buyer
  // The plain text is the vessel's title; the card itself travels in ext, with the enquiry's id
  // and the buyer as its sender.
  send(conversation, imUserName, {
    body: { type: MessageType.text, text: card.subTitle?.text ?? '' },
    ext: { ...card, code: MessageTemplate.SNP.ENQUIRY, id: enquiry.id, who: { imUserName, imNickName } },
  })
}

/** How much others have written about a vessel that this user has not seen. */
export function unreadAbout(posting: Posting | undefined, userId: string) {
  // A user without an account is looked up under an empty name; conversations where the reader is
  // no member add 0.
  const reader = accountOf({ userId })?.imUserName ?? ''
  const about = [...conversations.values()].filter(({ bizId }) => bizId === posting?.id)
  return about.reduce((sum, chat) => sum + (memberOf(chat, reader)?.unread ?? 0), 0)
}

// The two are negotiating as soon as the seller has written back.
readers.push((from, members, bizId) => {
  // The loop runs on after a hit, since one message can answer several enquiries of a buyer about
  // the same vessel.
  for (const enquiry of dealsOf<Wanted>('shipsales.enquiry')) {
    const posting = postingFor(enquiry)
    const buyer = accountOf(enquiry.buyer)?.imUserName
    const isAnswer = posting?.id === bizId && accountOf(posting.seller)?.imUserName === from
    // These are the statuses from which the answer step may start, so later messages of the seller
    // change nothing.
    if (!isAnswer || !'OD'.includes(enquiry.status)) continue
    // Others may have enquired about the same vessel; an answer counts for a buyer who is in this
    // group.
    if (!members.some(({ imUserName }) => imUserName === buyer)) continue
    touch(enquiry)
    apply(enquiry, 'answer')
  }
})
