import type { ChatCard } from '../records'

interface SupplyChat {
  rfqId?: string
  orderId?: string
  template: string
  /** The card itself, of a product. */
  templateObject?: ChatCard
  chatUserId?: string
}

interface CharteringChat {
  bizUserId?: string
  enquiryId?: string
  vesselId?: string
  offerId?: string
  template: string
  anonymous?: string | number
  bizId?: string
  groupChat?: boolean
}

interface ShipSaleChat {
  bizUserId?: string
  enquiryId?: string
  vesselFormId?: string
  template: string
  servicerIds?: string[]
  isVisiterSeller?: boolean
  chatBizId?: string
}

export interface EnquiryChat {
  bizUserId?: string
  enquiryId?: string
  template?: string
  servicerIds?: string[]
  isVisiterBuyer?: boolean
}

export interface BunkerChat extends EnquiryChat {
  isBuyer?: boolean
  isAnonymousBuyer?: boolean
  chatBizId?: string
}

/** The chats that lines of business open, and with what. */
export interface DealChatArgs {
  getSSChatWithParams: []
  getSSConversation: [chat: SupplyChat]
  getMSChat: []
  getMSChatWithParams: [rfqId: string, sellerId?: string, unused?: unknown]
  getCharteringCustomerService: []
  getCharteringConversationForBizUser: [chat: CharteringChat]
  getSNPCustomerService: []
  getSNPChat: [chat: ShipSaleChat]
  getPortAgencyChat: [chat: EnquiryChat]
  getBunkeringChat: [chat: BunkerChat]
  crewingCourses: [companyId?: string, userId?: string]
  getCrewingChat: [card?: ChatCard | '', userId?: string, isWithService?: boolean]
  /** Crew members have their accounts in the crewing application. */
  getCrewingDetailChat: [card?: ChatCard | '', userId?: string]
}

/** Nothing answers: the chat opens, or a toast says why not. */
export type DealChats = { [Name in keyof DealChatArgs]: (...args: DealChatArgs[Name]) => Promise<unknown> }
