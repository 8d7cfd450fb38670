import { BizType, type DealChats, MessageTemplate, openEnquiryChat } from '@/chat'

export const chats = {
  getPortAgencyChat(chat) {
    return openEnquiryChat(BizType.PORT_AGENCY, MessageTemplate.PA.ENQUIRY, chat)
  },
} satisfies Partial<DealChats>
