import { ConversationStore, MessageTemplate } from '@/chat'
import type { ChatPartner } from './records'

/** Opens the chat in which the owner, the agency and the customer service talk about a port call. */
export const openCallChat = ({
  rfqId: enquiryId,
  supplyId,
  quotationId,
  sellerChatId,
  buyerChatId,
  platFormServicerChatIds: servicerIds,
  isVisiterBuyer,
}: ChatPartner & { rfqId: string; supplyId?: string; quotationId?: string }) =>
  ConversationStore.getPortAgencyChat({
    bizUserId: sellerChatId || buyerChatId,
    enquiryId,
    servicerIds,
    isVisiterBuyer,
    chatBizId: supplyId,
    supplyId,
    quotationId,
    template: MessageTemplate.PA.ENQUIRY,
    isBuyer: Boolean(sellerChatId),
  })
