import { ConversationStore, MessageTemplate } from '@/chat'
import type { ChatFields } from '../records'

export interface DealRecord extends ChatFields {
  id?: string
  rfqId?: string
  quotationId?: string
  supplyId?: string
}

/** Opens the chat in which both sides of a deal and the customer service negotiate. */
export function openDealChat(record: DealRecord) {
  const { id, rfqId = id, sellerChatId, buyerChatId, isVisiterBuyer, isAnonymousBuyer, chatBizId } = record
  const { quotationId, supplyId } = record
  return ConversationStore.getBunkeringChat({
    bizUserId: sellerChatId || buyerChatId,
    servicerIds: record.platFormServicerChatIds,
    isVisiterBuyer,
    enquiryId: rfqId,
    template: MessageTemplate.BU.ENQUIRY,
    isBuyer: Boolean(sellerChatId),
    isAnonymousBuyer,
    chatBizId,
    quotationId,
    supplyId,
  })
}
