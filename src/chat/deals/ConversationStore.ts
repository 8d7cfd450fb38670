import { makeAutoObservable, observable, runInAction } from 'mobx'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode, type Result } from '@/core/request/ErrorCode'
import { ENV } from '@/core/settings/ApiEndpoints'
import { translate } from '@/i18n/translate'
import { BizType, MessageTemplate, NotificationEvent } from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { myChatId } from '../chatAccount'
import { ChatManager, type GroupMember } from '../client/ChatManager'
import { goChatScreenBefore } from '../client/ChatSocket'
import { Client } from '../client/Client'
import { ChatType } from '../client/IMConstant'
import { type CreatedGroup, IMBrokerApi } from '../IMBrokerApi'
import { faceOf, hearMembers } from '../messages/names'
import { openChat } from '../openChat'
import type { ChatCard, ChatNotice, ChatUser, ConversationRecord } from '../records'
import { loadCard, loadServiceOrder } from './cardServices'

type Card = ChatCard | '' | undefined
type OnConversation = (conversation: ConversationRecord) => void

interface CustomerService {
  imId?: string
}

export interface SupplyChat {
  rfqId?: string
  orderId?: string
  template: string
  /** The card itself, of a product. */
  templateObject?: ChatCard
  chatUserId?: string
}

export interface CharteringChat {
  bizUserId?: string
  enquiryId?: string
  vesselId?: string
  offerId?: string
  template: string
  anonymous?: string | number
  bizId?: string
  groupChat?: boolean
}

export interface ShipSaleChat {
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

/** What the customer service of an open chat is called into. */
export interface OpenChat {
  bizType: string
  bizId: string
  groupMembers: GroupMember[]
}

const isDone = ({ errorCode }: Result) => errorCode === ErrorCode.SUCCESS
const refuse = (key: string) => Toast.show(translate(key))
const warn = (what: string) => console.warn('[ConversationStore]', what)

const me = (): GroupMember => ({ imUserName: myChatId() })
const names = (members: readonly Pick<GroupMember, 'imUserName'>[]) =>
  members.map(({ imUserName }) => imUserName)
const who = ({ imUserName, imNickName }: ChatUser) => ({ imUserName, imNickName })

/** The first of a line's customer service. */
const findService = async (bizType: string) => (await IMBrokerApi.getIMChatWith({ bizType })).data?.[0]

/** A guest is known by the device. Their account may come with its password: only the chat id is taken. */
async function findAccount(id: string, isGuest = false) {
  const form = isGuest ? { userId: '', deviceId: id } : { userId: id, deviceId: '' }
  const { data } = await IMBrokerApi.getEasemobIMUserInfo({ ...form, appName: 'HRB' })
  return data?.imUserName
}

const crewingCard = (card?: ChatCard | ''): Card =>
  card && Object.keys(card).length ? { ...card, code: MessageTemplate.Crewing.CREWING } : ''

function noticeOf({ users = [], newGroup }: CreatedGroup, requested: GroupMember[]) {
  if (!newGroup) return null
  const invited = users.filter(
    ({ imUserName }) => imUserName !== myChatId() && names(requested).includes(imUserName),
  )
  const event: ChatNotice = {
    event: NotificationEvent.MESSAGE_CREATE_GROUP,
    who: ChatListStore.getIMUserIDAndNickName(users),
    members: invited.map(who),
  }
  return { event, text: '' }
}

/**
 * The one way from a business into a chat about one of its records. Nothing here answers: the chat opens, or a
 * toast says why not.
 */
class Conversations {
  creditCustomerServiceInfo: CustomerService = {}
  supplyCustomerServiceInfo: CustomerService = {}
  marineServiceInfo: CustomerService = {}
  charteringCustomerServiceInfo: CustomerService = {}
  /** Of the chat that called for it last. */
  customerServiceInfo: CustomerService & { bizType?: string } = {}

  constructor() {
    makeAutoObservable(
      this,
      {
        customerServiceInfo: false,
        creditCustomerServiceInfo: observable.ref,
        supplyCustomerServiceInfo: observable.ref,
        marineServiceInfo: observable.ref,
        charteringCustomerServiceInfo: observable.ref,
      },
      { autoBind: true },
    )
  }

  // Opening a conversation

  async createChatGroupConversation(
    bizType: string = BizType.COMMON,
    bizId = '',
    members?: GroupMember[],
    card?: Card,
    onCreated?: OnConversation,
    onReady?: OnConversation,
    chatType: ChatType = ChatType.group,
  ) {
    if (!this.mayOpen(members)) return
    const isGroup = chatType === ChatType.group
    const groupMembers = isGroup ? await withService(members, bizType) : members
    const form = { bizType, bizId, groupOwner: myChatId(), groupMembers, groupChat: isGroup }
    const answer = await IMBrokerApi.createChatGroup(form)
    const { groupId } = answer.data ?? {}
    const group = answer.data
    if (!isDone(answer) || !group || !groupId) return warn(`createChatGroup ${answer.errorMessage}`)
    hearMembers(groupId, group.users)

    goChatScreenBefore(async () => {
      const creating = ChatManager.createGroupConversation(groupId, myChatId(), groupMembers, chatType)
      const conversation = await creating.catch((error: Error) => warn(error.message))
      if (!conversation?.conversationId) return
      onCreated?.(conversation)
      if (onReady) return onReady(conversation)
      ChatListStore.uploadConversationList?.()
      const notice = isGroup ? noticeOf(group, groupMembers) : null
      this.pushToChatScreen(bizType, bizId, conversation, notice, card, group)
    })
  }

  pushToChatScreen(
    bizType: string = BizType.COMMON,
    bizId = '',
    { conversationId, type }: ConversationRecord,
    notificationMessage: ReturnType<typeof noticeOf>,
    pendingMessage: Card,
    { users = [] }: CreatedGroup,
  ) {
    const partner = users.find(({ imUserName }) => imUserName !== myChatId())
    const name = partner?.anonymous ? faceOf(partner).name : partner?.nickName
    const title = (type === ChatType.single && name) || ''
    openChat({ conversationId, type, pendingMessage, notificationMessage, bizType, bizId, title })
  }

  /** The members are checked; the chat is between the user and the counterpart alone. */
  async createGroup2SingleConversation(
    bizType: string | undefined,
    bizId: string | undefined,
    counterpart: string,
    members?: GroupMember[],
    card?: Card,
  ) {
    if (this.mayOpen(members))
      await this.createCharteringConversation(bizType, bizId, counterpart, card, members)
  }

  async createCharteringConversation(
    bizType: string | undefined,
    bizId: string | undefined,
    counterpart: string,
    card?: Card,
    marks: GroupMember[] = [],
  ) {
    if (counterpart === myChatId()) return refuse('IM_Conversation_cannot_start_chat_yourself')
    // Whoever takes part without a name must not get one here.
    const markOf = (imUserName: string) => marks.find((member) => member.imUserName === imUserName)?.anonymous
    const members = [myChatId(), counterpart].map((imUserName) => {
      const anonymous = markOf(imUserName)
      return anonymous === undefined ? { imUserName } : { imUserName, anonymous }
    })
    await this.createChatGroupConversation(
      bizType,
      bizId,
      members,
      card,
      undefined,
      undefined,
      ChatType.single,
    )
  }

  createConversation(counterpart: string, card?: Card) {
    return this.createCharteringConversation(BizType.MARINE_SERVICE, '', counterpart, card)
  }

  async getIMUserInfos(bizType: string, counterpart: string, card?: Card, bizId = '') {
    const answer = await IMBrokerApi.getIMUserInfos([counterpart])
    if (!isDone(answer)) return Toast.fail(answer.errorMessage)
    const found = answer.data?.[0]
    if (!found) return refuse('business_user_not_found')
    const { imUserName } = found
    await this.createGroup2SingleConversation(bizType, bizId, imUserName, [me(), { imUserName }], card)
  }

  isHaveSameUser(members: readonly GroupMember[]) {
    return new Set(names(members)).size < members.length
  }

  private mayOpen(members?: GroupMember[]): members is GroupMember[] {
    if (!myChatId() || !Array.isArray(members)) {
      refuse('IM_Conversation_Creation_failed')
      return false
    }
    const isAlone = members.length === 1 && members[0]?.imUserName === myChatId()
    if (isAlone || this.isHaveSameUser(members)) {
      refuse('IM_Conversation_cannot_start_chat_yourself')
      return false
    }
    return true
  }

  // The customer service in an open chat

  async applyCharteringCustomerServiceToConversation(chat: OpenChat, onCreated?: OnConversation) {
    const { bizType, bizId, groupMembers } = chat
    if (!this.customerServiceInfo.imId || this.customerServiceInfo.bizType !== bizType) {
      const imId = await findService(bizType)
      if (!imId) return
      this.customerServiceInfo = { imId, bizType }
    }
    const others = groupMembers.filter(({ imUserName }) => imUserName !== myChatId())
    const service = { imUserName: this.customerServiceInfo.imId ?? '' }
    const members = [...others, me(), service]
    // The open chat screen goes on with the new conversation itself.
    await this.createChatGroupConversation(bizType, bizId, members, undefined, undefined, onCreated)
  }

  async addCharteringCustomerServiceToGroup(groupId?: string, imUserName?: string, onDone?: () => void) {
    if (!groupId || !imUserName) return
    const answer = await IMBrokerApi.addChatGroupMember({ groupId, groupMembers: [{ imUserName }] })
    if (!isDone(answer) || !answer.data) return
    ChatListStore.uploadConversationList?.()
    onDone?.()
  }

  async deleteChatConversation(conversationId: string, onDone?: () => void) {
    const answer = await Client.deleteConversation({ conversationId, userName: myChatId() })
    if (isDone(answer)) onDone?.()
  }

  // Credit

  async getCreditChat() {
    const service = await this.cachedService('creditCustomerServiceInfo', BizType.CREDIT)
    if (service) await this.createConversation(service)
  }

  async getFChat() {
    const service = await this.cachedService('creditCustomerServiceInfo', BizType.CREDIT)
    if (service) return this.getIMUserInfos(BizType.CREDIT, service)
    if (!ENV.startsWith('pro')) Toast.show('没有配置credit客服，请联系对应后端开发')
  }

  // Ship supply

  async getSSChatWithParams() {
    const service = await this.cachedService('supplyCustomerServiceInfo', BizType.SUPPLY)
    if (service) await this.createConversation(service)
  }

  async getSSConversation({ rfqId, orderId, template, templateObject, chatUserId }: SupplyChat) {
    const { RFQ, ORDER, PRODUCT } = MessageTemplate.Supply
    const needed: Record<string, unknown> = { [RFQ]: rfqId, [ORDER]: orderId, [PRODUCT]: templateObject }
    if (template in needed && !needed[template])
      return warn(`getSSConversation ${template} without its record`)
    if (!chatUserId) return Toast.show('lack chatUserId')
    const [user, card] = await Promise.all([
      IMBrokerApi.getIMIdByBizUserId(chatUserId),
      template === PRODUCT ? templateObject : loadCard(template, template === RFQ ? rfqId : orderId),
    ])
    if (isDone(user) && user.data?.imUserName)
      await this.getIMUserInfos(BizType.SUPPLY, user.data.imUserName, card)
  }

  // Marine services

  async getMSChat() {
    const service = await this.cachedService('marineServiceInfo', BizType.MARINE_SERVICE)
    if (service) await this.getIMUserInfos(BizType.MARINE_SERVICE, service)
  }

  async getMSChatWithParams(rfqId: string, sellerId?: string, _unused?: unknown) {
    const order = await loadServiceOrder(rfqId)
    if (!isDone(order)) return Toast.fail(order.errorMessage)
    const card = { ...order.data?.ext, code: MessageTemplate.MarineService.MARINESERVICE }
    if (!sellerId) {
      const service = await this.cachedService('marineServiceInfo', BizType.MARINE_SERVICE)
      if (service) await this.getIMUserInfos(BizType.MARINE_SERVICE, service, card)
      return
    }
    const seller = await IMBrokerApi.getIMIdByBizUserId(sellerId)
    if (!isDone(seller) || !seller.data) return Toast.fail(seller.errorMessage)
    const members = [me(), { imUserName: seller.data.imUserName }]
    await this.createChatGroupConversation(BizType.MARINE_SERVICE, '', members, card)
  }

  // Chartering

  async getCharteringCustomerService() {
    const service = await this.cachedService('charteringCustomerServiceInfo', BizType.CHARTERING)
    if (service) await this.getIMUserInfos(BizType.CHARTERING, service)
  }

  async getCharteringConversationForBizUser(chat: CharteringChat) {
    const { bizUserId, template, anonymous, bizId, groupChat = true } = chat
    const { CARGO, VESSEL, ORDER } = MessageTemplate.Chartering
    const ids: Record<string, string | undefined> = {
      [CARGO]: chat.enquiryId,
      [VESSEL]: chat.vesselId,
      [ORDER]: chat.offerId,
    }
    if (!bizUserId || (template in ids && !ids[template]))
      return warn(`getCharteringConversationForBizUser ${template} without its record or user`)
    const [user, card] = await Promise.all([
      IMBrokerApi.getIMIdByBizUserId(bizUserId),
      loadCard(template, ids[template]),
    ])
    const counterpart = user.data?.imUserName
    if (!isDone(user) || !counterpart) return
    // An offer is its sender's secret, a cargo or a vessel its owner's.
    const isSecret = String(anonymous) === '1'
    const isMine = template === ORDER
    const members = [
      { ...me(), anonymous: isSecret && isMine },
      { imUserName: counterpart, anonymous: isSecret && !isMine },
    ]
    if (groupChat) await this.createChatGroupConversation(BizType.CHARTERING, bizId, members, card)
    else await this.createGroup2SingleConversation(BizType.CHARTERING, bizId, counterpart, members, card)
  }

  // Ship sales

  async getSNPCustomerService() {
    const service = await findService(BizType.SNP)
    if (service) await this.getIMUserInfos(BizType.SNP, service)
    else Toast.show('Lack of customer service')
  }

  async getSNPChat({ bizUserId, template, isVisiterSeller, chatBizId, ...chat }: ShipSaleChat) {
    const { ENQUIRY, VESSEL } = MessageTemplate.SNP
    const id = template === ENQUIRY ? chat.enquiryId : template === VESSEL ? chat.vesselFormId : ''
    if (id === undefined) return warn(`getSNPChat ${template} without its record`)
    const { data: services } = await IMBrokerApi.getIMChatWith({ bizType: BizType.SNP })
    const servicerIds = services?.length ? services : (chat.servicerIds ?? [])
    const [{ data: card }, counterpart] = await Promise.all([
      IMBrokerApi.getIMIdSNPUserId({ id, templateName: template === ENQUIRY ? ENQUIRY : VESSEL }),
      bizUserId ? findAccount(bizUserId, isVisiterSeller) : undefined,
    ])
    if (servicerIds.includes(myChatId())) return refuse('SP_not_support')
    const [service] = servicerIds
    if (!bizUserId) return service ? this.getIMUserInfos(BizType.SNP, service, card) : undefined
    if (!counterpart) return warn('getSNPChat: no account for the seller')
    await this.createChatGroupConversation(BizType.SNP, chatBizId, groupOf(counterpart, service), card)
  }

  // Port agency and bunkering

  getPortAgencyChat(chat: EnquiryChat) {
    return this.openEnquiryChat(BizType.PORT_AGENCY, MessageTemplate.PA.ENQUIRY, chat)
  }

  getBunkeringChat(chat: BunkerChat) {
    return this.openEnquiryChat(BizType.BUNKERING, MessageTemplate.BU.ENQUIRY, chat)
  }

  private async openEnquiryChat(bizType: string, code: 'pa.enquiry' | 'bu.enquiry', chat: BunkerChat) {
    const { bizUserId, enquiryId = '', template, servicerIds = [], isVisiterBuyer, chatBizId } = chat
    if (!bizUserId) return warn(`${bizType} chat without a user`)
    const [counterpart, card] = await Promise.all([
      findAccount(bizUserId, isVisiterBuyer),
      template === code ? IMBrokerApi.imSendTemplateMsg({ id: enquiryId, templateName: code }) : undefined,
    ])
    if (!counterpart) return warn(`${bizType} chat: no account for the user`)
    if (counterpart === myChatId()) return refuse('IM_Conversation_cannot_start_chat_yourself')
    if (servicerIds.includes(myChatId())) return refuse('SP_not_support')
    const members = groupOf(counterpart, servicerIds[0])
    if (bizType === BizType.BUNKERING && chat.isAnonymousBuyer) {
      const buyer = members[chat.isBuyer ? 0 : 1]
      if (buyer) buyer.anonymous = true
    }
    await this.createChatGroupConversation(bizType, chatBizId, members, card?.data)
  }

  // Crewing

  async crewingCourses(companyId?: string) {
    if (!companyId) return this.getCrewingChat('', undefined, true)
    const { data } = await REVIZERodirad.getCustomerproduct(companyId)
    if (!data?.sellerId) return Toast.fail(translate('lang_Request_error_please_retry'))
    const seller = await IMBrokerApi.getIMIdByBizUserId(data.sellerId)
    if (!isDone(seller) || !seller.data) return warn(`crewingCourses ${seller.errorMessage}`)
    const { imUserName } = seller.data
    await this.createGroup2SingleConversation(BizType.CREWING, '', imUserName, [{ imUserName }, me()], '')
  }

  async getCrewingChat(card?: ChatCard | '', userId?: string, isWithService = false) {
    const user = userId ? (await IMBrokerApi.getIMIdByBizUserId(userId)).data : undefined
    const userSide = user?.imUserName ?? myChatId()
    const service = await findService(BizType.CREWING)
    if (!service) return warn('getCrewingChat: no customer service')
    const members = [{ imUserName: userSide }, { imUserName: service }]
    const counterpart = isWithService ? service : userSide
    await this.createGroup2SingleConversation(BizType.CREWING, '', counterpart, members, crewingCard(card))
  }

  /** Crew members have their accounts in the crewing application. */
  async getCrewingDetailChat(card?: ChatCard | '', userId?: string) {
    if (!userId) return
    const answer = await IMBrokerApi.getImByAppNameAndUserId('Tallyx', userId)
    if (!isDone(answer) || !answer.data) return Toast.fail(answer.errorMessage)
    const { imUserName } = answer.data
    const members = [me(), { imUserName }]
    await this.createGroup2SingleConversation(BizType.CREWING, '', imUserName, members, crewingCard(card))
  }

  private async cachedService(
    field:
      | 'creditCustomerServiceInfo'
      | 'supplyCustomerServiceInfo'
      | 'marineServiceInfo'
      | 'charteringCustomerServiceInfo',
    bizType: string,
  ) {
    const imId = this[field].imId ?? (await findService(bizType))
    if (imId)
      runInAction(() => {
        this[field] = { imId }
      })
    return imId
  }
}

/** The user, the counterpart and the servicer that the record names, unless that is the counterpart. */
const groupOf = (counterpart: string, service?: string): GroupMember[] => [
  me(),
  { imUserName: counterpart },
  ...(service && service !== counterpart ? [{ imUserName: service, getServicerIdsFromDetail: true }] : []),
]

/**
 * The line's customer service of today takes the place of the one that the record names. A group that is about no
 * business stays among itself.
 */
async function withService(members: GroupMember[], bizType: string) {
  const service = bizType === BizType.COMMON ? undefined : await findService(bizType)
  if (!service) return members
  const others = members.filter(({ getServicerIdsFromDetail }) => !getServicerIdsFromDetail)
  return names(others).includes(service) ? others : [...others, { imUserName: service, anonymous: false }]
}

export const ConversationStore = new Conversations()
