import { BizType, type DealChats, MessageTemplate, openEnquiryChat } from '@/chat'

export const chats = {
  getBunkeringChat(chat) {
    return openEnquiryChat(BizType.BUNKERING, MessageTemplate.BU.ENQUIRY, chat)
  },
} satisfies Partial<DealChats>
