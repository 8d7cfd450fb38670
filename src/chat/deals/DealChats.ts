import type { Result } from '@/core/request/ErrorCode'
import type { ChatCard, DealIds } from '../records'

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

export interface EnquiryChat extends Pick<DealIds, 'quotationId' | 'supplyId'> {
  bizUserId?: string
  enquiryId?: string
  template?: string
  servicerIds?: string[]
  isVisiterBuyer?: boolean
  isBuyer?: boolean
  chatBizId?: string
}

export interface BunkerChat extends EnquiryChat {
  isAnonymousBuyer?: boolean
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
  crewingCourses: [companyId?: string]
  /** Answers `true` when it opens. */
  getCrewingChat: [card?: ChatCard | '', userId?: string, isWithService?: boolean]
  /** Crew members have their accounts in the crewing application. */
  getCrewingDetailChat: [card?: ChatCard | '', userId?: string]
}

/** The chat opens, or a toast says why not. */
export type DealChats = { [Name in keyof DealChatArgs]: (...args: DealChatArgs[Name]) => Promise<unknown> }

/** What a line keeps in its `chats.ts`. */
export interface LineChats {
  chats: Partial<DealChats>
  /** The charter offer that a chat is about. */
  getOfferById?(offerId: string): Promise<Result<object>>
}
