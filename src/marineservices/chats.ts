import {
  BizType,
  ConversationStore,
  type DealChats,
  findPartner,
  knownService,
  loadServiceOrder,
  MessageTemplate,
  me,
} from '@/chat'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'

export const chats = {
  async getMSChat() {
    const service = await knownService(BizType.MARINE_SERVICE)
    if (service) await ConversationStore.getIMUserInfos(BizType.MARINE_SERVICE, service)
  },

  async getMSChatWithParams(rfqId: string, sellerId?: string, _unused?: unknown) {
    const order = await loadServiceOrder(rfqId)
    if (!isDone(order)) return Toast.fail(order.errorMessage)
    const card = { ...order.data?.ext, code: MessageTemplate.MarineService.MARINESERVICE, id: rfqId }
    if (!sellerId) {
      const service = await knownService(BizType.MARINE_SERVICE)
      if (service) await ConversationStore.getIMUserInfos(BizType.MARINE_SERVICE, service, card)
      return
    }
    const seller = await findPartner(sellerId)
    if (!seller) return
    const members = [me(), { imUserName: seller }]
    await ConversationStore.createChatGroupConversation(BizType.MARINE_SERVICE, '', members, card)
  },
} satisfies Partial<DealChats>
