import { ConversationStore, MessageTemplate } from '@/chat'
import type { SupplyEnquiry } from './records'

/** With the supplier of whom it was asked, or whose offer is in front. */
export const chatAbout = ({ id: rfqId, chatUserId }: Pick<SupplyEnquiry, 'id' | 'chatUserId'>) =>
  ConversationStore.getSSConversation({ template: MessageTemplate.Supply.RFQ, rfqId, chatUserId })
