import { ConversationStore, MessageTemplate } from '@/chat'
import type { ChatPartner } from './records'

/** Opens the chat in which the owner, the agency and the customer service talk about a port call. */
export const openCallChat = ({
  rfqId: enquiryId,
  supplyId: chatBizId,
  sellerChatId,
  buyerChatId,
  platFormServicerChatIds: servicerIds,
  isVisiterBuyer,
}: ChatPartner & { rfqId: string; supplyId?: string }) =>
  ConversationStore.getPortAgencyChat({
    ...{ bizUserId: sellerChatId || buyerChatId, enquiryId, chatBizId, servicerIds, isVisiterBuyer },
    ...{ template: MessageTemplate.PA.ENQUIRY, isBuyer: Boolean(sellerChatId) },
  })
