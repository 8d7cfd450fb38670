/*
 * Opens chats about supplies, either the known service's own chat or one with a given user. That
 * second way checks its input before loading the partner and the card together.
 */
import {
  BizType,
  ConversationStore,
  type DealChats,
  findPartner,
  knownService,
  loadCard,
  MessageTemplate,
  warn,
} from '@/chat'
import { Toast } from '@/core/feedback/Toast'

export const chats = {
  async getSSChatWithParams() {
    const service = await knownService(BizType.SUPPLY)
    if (service) await ConversationStore.createConversation(service)
  },

  async getSSConversation({ rfqId, orderId, template, templateObject, chatUserId }) {
    const { RFQ, ORDER, PRODUCT } = MessageTemplate.Supply
    const needed: Record<string, unknown> = { [RFQ]: rfqId, [ORDER]: orderId, [PRODUCT]: templateObject }
    // Only the three templates in the table need a record; another one passes here and is loaded
    // with orderId.
    if (template in needed && !needed[template])
      return warn(`getSSConversation ${template} without its record`)
    if (!chatUserId) return Toast.show('lack chatUserId')
    const [partner, card] = await Promise.all([
      findPartner(chatUserId),
      template === PRODUCT ? templateObject : loadCard(template, template === RFQ ? rfqId : orderId),
    ])
    if (partner) await ConversationStore.getIMUserInfos(BizType.SUPPLY, partner, card)
  },
} satisfies Partial<DealChats>
