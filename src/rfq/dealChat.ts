import { ConversationStore, MessageTemplate } from '@/chat'

export const MODUL_BU = 'BU'
export const MODUL_PA = 'PA'

/** What the records of bunkering and port agency say of their chat. */
export interface DealChatFields {
  id?: string
  rfqId?: string
  /** Of the other side: a buyer's record names the seller, a seller's the buyer. */
  sellerChatId?: string
  buyerChatId?: string
  isVisiterBuyer?: boolean
  isAnonymousBuyer?: boolean
  platFormServicerChatIds?: string[]
  /** The business id of the conversation. */
  chatBizId?: string
}

/** Opens the chat in which both sides of a deal and the customer service negotiate. */
export function gotoIMScreen(record: DealChatFields, business: typeof MODUL_BU | typeof MODUL_PA) {
  const { sellerChatId, buyerChatId, isVisiterBuyer, isAnonymousBuyer, chatBizId } = record
  const chat = {
    bizUserId: sellerChatId || buyerChatId,
    servicerIds: record.platFormServicerChatIds,
    isVisiterBuyer,
  }
  if (business === MODUL_PA)
    return ConversationStore.getPortAgencyChat({
      ...chat,
      enquiryId: record.rfqId,
      template: MessageTemplate.PA.ENQUIRY,
    })
  return ConversationStore.getBunkeringChat({
    ...chat,
    enquiryId: record.rfqId ?? record.id,
    template: MessageTemplate.BU.ENQUIRY,
    isBuyer: Boolean(sellerChatId),
    isAnonymousBuyer,
    chatBizId,
  })
}
