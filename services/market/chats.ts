import type { Context } from 'hono'
import type { ChatCard } from '@/chat/records'
import { accountOfDevice, accountOfUser, contactOf, deskOf } from '../chat/accounts'
import { aliasIn } from '../chat/aliases'
import {
  type Conversation,
  conversations,
  knownConversation,
  memberOf,
  newMember,
  openConversation,
} from '../chat/conversations'
import type { User } from '../records/users'
import { signedIn } from '../session'
import { bidsOf, type Deal, deals, findDeal, type Side, wholeOf } from './deals'
import { type ChatIds, kinds } from './kinds'
import { hasTerms } from './orders'
import { isSide, sellerOf, sideOf, usersOf } from './parties'
import { quotationIdOf } from './quotationIds'
import { textsIn } from './texts'

function accountsOf(deal: Deal, side: Side) {
  const people = usersOf(deal, side).map(accountOfUser)
  if (people.length) return people
  const { deviceId } = deal[side] ?? {}
  const company = side === 'seller' ? sellerOf(deal) : undefined
  if (company) return [contactOf(company.name)]
  return deviceId ? [accountOfDevice(deviceId)] : []
}

/** By what the other side finds its partner: a user's id, or the chat id of somebody who is no user, or has no name. */
export function partnerId(deal: Deal, side: Side) {
  const [account] = accountsOf(deal, side)
  if (account && side === 'buyer' && kinds[deal.kind]?.chat?.(deal).isAnonymous)
    return aliasIn(deal.id, account.imUserName)
  return usersOf(deal, side)[0]?.id ?? account?.imUserName
}

export const deskIds = (bizType: string) => [deskOf(bizType)?.imUserName ?? '']

/** Since a chat began, a guest may have signed in, or a company have got another user. */
function join(conversation: Conversation, user: User, anonymous: boolean) {
  const { imUserName } = accountOfUser(user)
  if (!memberOf(conversation, imUserName)) conversation.members.push(newMember(imUserName, anonymous))
}

/** By which its business and its chat know a bid. */
export const idsOf = (deal: Deal): ChatIds => ({
  supplyId: deal.id,
  quotationId: quotationIdOf(deal),
  chatBizId: deal.id,
  ...kinds[deal.kind]?.chat?.(deal).ids,
})

/** By the id that its records have under this name, and no other. */
export const dealInChat = (name: keyof ChatIds, id: string) => deals.find((deal) => idsOf(deal)[name] === id)

const chatAbout = (bid: Deal) => [...conversations.values()].find(({ bizId }) => bizId === bid.id)

/** Whether the other side has written something that the reader has not seen. Without a user it is the buyer. */
export function hasNewChat(bid: Deal, user?: User) {
  const reader = user ? accountOfUser(user) : accountsOf(bid, 'buyer')[0]
  return Boolean(memberOf(chatAbout(bid), reader?.imUserName ?? '')?.unread)
}

/** Where the two sides talk alone: the chat of one of them with the other, or with the desk that speaks for it. */
export function privateChat(bid: Deal, side: Side, user?: User) {
  const { bizType = '', isAnonymous, withDesk } = kinds[bid.kind]?.chat?.(bid) ?? {}
  const accountOf = (of: Side) => (of === side && user ? accountOfUser(user) : accountsOf(bid, of)[0])
  const desk = withDesk && deskOf(bizType)
  const people = (['buyer', 'seller'] as const).flatMap((of) => {
    const account = of !== side && desk ? desk : accountOf(of)
    return account
      ? [{ imUserName: account.imUserName, anonymous: of === 'buyer' && isAnonymous && account !== desk }]
      : []
  })
  const groupOwner = accountOf(side)?.imUserName ?? ''
  return { groupChat: false, bizType, bizId: bid.requestId ?? bid.id, groupOwner, members: people }
}

/** How much the other side has written that the reader has not seen. Without a user it is the guest who buys. */
export function unreadOf(bid: Deal, side: Side, user?: User) {
  const wanted = privateChat(bid, side, user)
  return memberOf(knownConversation(wanted), wanted.groupOwner)?.unread ?? 0
}

/** The one chat of a bid, whoever opens it and from wherever: its members come from the bid, not from the call. */
export function dealChat(user: User | undefined, deal?: Deal) {
  const chat = deal && kinds[deal.kind]?.chat?.(deal)
  const side = chat && sideOf(deal, user)
  if (!side) return
  if (chat.isPrivate) return openConversation(privateChat(deal, side, user))
  const existing = chatAbout(deal)
  if (existing) {
    if (user) join(existing, user, Boolean(chat.isAnonymous && isSide(deal, 'buyer', user)))
    return { conversation: existing, isNew: false }
  }
  const buyers = accountsOf(deal, 'buyer')
  const desk = chat.withDesk && deskOf(chat.bizType)
  const people = new Set([...buyers, ...accountsOf(deal, 'seller'), ...(desk ? [desk] : [])])
  return openConversation({
    groupChat: true,
    bizType: chat.bizType,
    bizId: deal.id,
    groupName: deal.no,
    groupOwner: buyers[0]?.imUserName ?? '',
    members: [...people].map((account) => ({
      imUserName: account.imUserName,
      anonymous: buyers.includes(account) && chat.isAnonymous,
    })),
  })
}

const offerIds = (bid: Deal) => {
  const { supplyId, quotationId } = idsOf(bid)
  return { supplyId, quotationId: hasTerms(bid) ? quotationId : undefined, rfqId: bid.requestId }
}

/** By these the message centre opens the negotiation that a chat is about. */
export function dealIds(chat: Pick<Conversation, 'bizId' | 'members' | 'groupChat'>) {
  const deal = findDeal(chat.bizId)
  if (!deal || deal.requestId || chat.groupChat) return deal && offerIds(deal)
  // Two who talk alone do so about a request: theirs is one of the offers for it.
  const bid = bidsOf(deal).findLast((one) =>
    accountsOf(one, 'seller').some(({ imUserName }) =>
      chat.members.some((member) => member.imUserName === imUserName),
    ),
  )
  return bid && { ...offerIds(bid), offerId: bid.id }
}

/** The card of a request, for its buyer and for whoever was asked for an offer; of what is on the market, for everybody. */
export function dealCard(c: Context, code: string, id: string): ChatCard | undefined {
  const user = signedIn(c)
  const deal = findDeal(id)
  const kind = kinds[deal?.kind ?? '']
  const mayRead = deal && (kind?.isPublic?.(deal) || wholeOf(deal).some((each) => sideOf(each, user)))
  const language = c.req.header('language')
  const card = mayRead ? kind?.card?.(deal, textsIn(language), language === 'zh') : undefined
  return card && { ...card, code, id }
}
