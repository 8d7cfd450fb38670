/*
 * Opens a group chat between the user, the other side of an enquiry and the first listed servicer,
 * if there is one. It looks up the other side's account and, where the template fits, asks for the
 * card at the same time. Chats that cannot be held are then refused, and the members and the card
 * go to ConversationStore.
 */
import { BizType } from '../ChatConstants'
import { myChatId } from '../chatAccount'
import { ChatType } from '../client/IMConstant'
import { IMBrokerApi } from '../IMBrokerApi'
import { ConversationStore } from './ConversationStore'
import type { BunkerChat } from './DealChats'
import { findAccount, groupOf, refuse, warn } from './parties'

/** The chat of both sides and the customer service about an enquiry, which stands in it as a card. */
export async function openEnquiryChat(bizType: BizType, code: 'pa.enquiry' | 'bu.enquiry', chat: BunkerChat) {
  const { bizUserId, enquiryId = '', template, servicerIds = [], isVisiterBuyer, chatBizId, ...offer } = chat
  if (!bizUserId) return refuse('business_user_not_found')
  const [counterpart, card] = await Promise.all([
    findAccount(bizUserId, isVisiterBuyer),
    template === code ? IMBrokerApi.imSendTemplateMsg({ id: enquiryId, templateName: code }) : undefined,
  ])
  // findAccount has already told the user why, so this only leaves a trace in the log.
  if (!counterpart) return warn(`${bizType} chat: no account for the user`)
  if (counterpart === myChatId()) return refuse('IM_Conversation_cannot_start_chat_yourself')
  if (servicerIds.includes(myChatId())) return refuse('SP_not_support')
  const members = groupOf(counterpart, servicerIds[0])
  if (bizType === BizType.BUNKERING && chat.isAnonymousBuyer) {
    // groupOf puts the user at 0 and the counterpart at 1, so when a seller opens the chat, member
    // 1 becomes anonymous.
    const buyer = members[chat.isBuyer ? 0 : 1]
    if (buyer) buyer.anonymous = true
  }
  await ConversationStore.createChatGroupConversation(
    bizType,
    chatBizId,
    members,
    card?.data && { ...card.data, id: enquiryId },
    undefined,
    undefined,
    ChatType.group,
    { rfqId: enquiryId, quotationId: offer.quotationId, supplyId: offer.supplyId },
  )
}
