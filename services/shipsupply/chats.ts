import { Hono } from 'hono'
import type { DealParams } from '@/chat'
import { paths } from '@/chat/endpoints'
import { accountOfUser, contactOf, deskOf } from '../chat/accounts'
import { openConversation, summaryOf } from '../chat/conversations'
import { dealChat } from '../market/chats'
import { bidsOf, findDeal } from '../market/deals'
import { type User, users } from '../records/users'
import { done, refused, route } from '../reply'
import { userOf } from '../session'
import { stores } from './catalogue/goods'

/** A request is talked about with whoever has answered it, or was asked alone. */
function partnerIn(id?: string) {
  const deal = findDeal(id)
  if (deal?.kind !== 'shipsupply.enquiry') return deal
  const bids = bidsOf(deal)
  const answer = bids.find(({ status }) => 'QAVZ'.includes(status))
  return answer ?? (bids.length === 1 ? bids[0] : undefined)
}

function chatWithStore(user: User, storeId?: string) {
  const store = stores.find(({ id }) => id === storeId)
  if (!store || store.company.id === user.companyId) return undefined
  const seller = users.find(({ companyId }) => companyId === store.company.id)
  const account = seller ? accountOfUser(seller) : contactOf(store.company.name)
  const partner = (store.isOwn && deskOf('SUPPLY')) || account
  const { imUserName: groupOwner } = accountOfUser(user)
  return openConversation({
    groupChat: false,
    bizType: 'SUPPLY',
    bizId: '',
    groupOwner,
    members: [{ imUserName: groupOwner }, { imUserName: partner.imUserName }],
  })
}

/** What buyers of the shop talk about with their suppliers. */
export const talking = new Hono()

talking.on(...route(paths.shipSupplyCreateProductConversations), async (c) => {
  const { sourceId, mainCategory } = await c.req.json<DealParams>()
  const user = userOf(c)
  const isProduct = mainCategory === 'SS_PRODUCT'
  const chat = isProduct ? chatWithStore(user, sourceId) : dealChat(user, partnerIn(sourceId))
  if (!chat) return refused(c, 'There is no such order')
  return done(c, summaryOf(chat.conversation, accountOfUser(user).imUserName))
})
