import { comparer, makeAutoObservable } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { ENV } from '@/core/settings/ApiEndpoints'
import { BizType, NotificationEvent } from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { myChatId } from '../chatAccount'
import { ChatManager, type GroupMember } from '../client/ChatManager'
import { goChatScreenBefore } from '../client/ChatSocket'
import { Client } from '../client/Client'
import { ChatType } from '../client/IMConstant'
import { type CreatedGroup, IMBrokerApi } from '../IMBrokerApi'
import { chatsOfLine } from '../lines'
import { nameOfPartner } from '../messages/names'
import { openChat } from '../openChat'
import type { ChatCard, ChatNotice, ChatUser, ConversationRecord, DealIds } from '../records'
import type { DealChatArgs } from './DealChats'
import { findService, knownService, me, refuse, warn } from './parties'

type Card = ChatCard | '' | undefined
type OnConversation = (conversation: ConversationRecord) => void

/** What the customer service of an open chat is called into. */
export interface OpenChat {
  bizType: string
  bizId: string
  groupMembers: GroupMember[]
}

const names = (members: readonly Pick<GroupMember, 'imUserName'>[]) =>
  members.map(({ imUserName }) => imUserName)
const who = ({ imUserName, imNickName }: ChatUser) => ({ imUserName, imNickName })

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
 * The chats of a line are its own, and load when the first of them opens. On a slow line nothing shows for seconds: whoever
 * presses again meanwhile waits for the same chat.
 */
function inLine<Name extends keyof DealChatArgs>(bizType: BizType, name: Name) {
  const opening = new Map<DealChatArgs[Name], Promise<unknown>>()
  const open = async (args: DealChatArgs[Name]) => {
    const { chats } = (await chatsOfLine(bizType)) ?? {}
    if (!chats?.[name]) return warn(`${name} is nobody's`)
    return chats[name](...args)
  }
  return (...args: DealChatArgs[Name]) => {
    const [, same] = [...opening].find(([others]) => comparer.structural(others, args)) ?? []
    if (same) return same
    const chat = open(args).finally(() => opening.delete(args))
    opening.set(args, chat)
    return chat
  }
}

/**
 * The one way from a business into a chat about one of its records. The chat opens, or a toast says why not. Who has to
 * know is answered `true` when it opens.
 */
class Conversations {
  /** Of the chat that called for it last. */
  customerServiceInfo: { imId?: string; bizType?: string } = {}

  constructor() {
    makeAutoObservable(this, { customerServiceInfo: false }, { autoBind: true })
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
    deal?: DealIds,
  ) {
    if (!this.mayOpen(members)) return
    const owner = myChatId()
    const isGroup = chatType === ChatType.group
    const groupMembers = isGroup ? await withService(members, bizType) : members
    const form = { bizType, bizId, groupOwner: owner, groupMembers, groupChat: isGroup }
    const answer = await IMBrokerApi.createChatGroup(form)
    const { groupId } = answer.data ?? {}
    const group = answer.data
    if (!isDone(answer)) return warn(`createChatGroup ${answer.errorMessage}`)
    if (!group || !groupId) return refuse('IM_Conversation_Creation_failed')

    const open = async () => {
      // Somebody else may have signed in before the chat had its connection.
      if (owner !== myChatId()) return
      const creating = ChatManager.createGroupConversation(groupId, owner, groupMembers, chatType)
      const conversation = await creating.catch((error: Error) => warn(error.message))
      if (owner !== myChatId()) return
      if (!conversation?.conversationId) return refuse('IM_Conversation_Creation_failed')
      onCreated?.(conversation)
      if (onReady) return onReady(conversation)
      // Two people talk about one deal after the other, and the list says about which.
      if (!isGroup) ChatListStore.doubtNames()
      // The chat takes the partner's name from there, where it is new.
      void ChatListStore.ask()
      const notice = isGroup ? noticeOf(group, groupMembers) : null
      this.pushToChatScreen(bizType, bizId, conversation, notice, card, group, deal)
      return true
    }
    // Whoever has a card for the other side has to know whether there is a chat for it.
    return new Promise<unknown>((resolve) => goChatScreenBefore(() => resolve(open())))
  }

  pushToChatScreen(
    bizType: string = BizType.COMMON,
    bizId = '',
    { conversationId, type }: ConversationRecord,
    notificationMessage: ReturnType<typeof noticeOf>,
    pendingMessage: Card,
    { users = [] }: CreatedGroup,
    deal?: DealIds,
  ) {
    const title = type === ChatType.single ? nameOfPartner(users) : ''
    const chat = { conversationId, type, pendingMessage, notificationMessage, title }
    openChat({ ...chat, ...deal, bizType, bizId })
  }

  /** The members are checked; the chat is between the user and the counterpart alone. */
  async createGroup2SingleConversation(
    bizType: string | undefined,
    bizId: string | undefined,
    counterpart: string,
    members?: GroupMember[],
    card?: Card,
  ) {
    return (
      this.mayOpen(members) && this.createCharteringConversation(bizType, bizId, counterpart, card, members)
    )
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
    return this.createChatGroupConversation(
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
      const imId = await knownService(bizType)
      if (!imId) return
      this.customerServiceInfo = { imId, bizType }
    }
    const isOwn = ({ imUserName }: GroupMember) => imUserName === myChatId()
    // Whoever has no name in the open chat has none in the new one.
    const own = groupMembers.find(isOwn) ?? me()
    const service = { imUserName: this.customerServiceInfo.imId ?? '' }
    const members = [...groupMembers.filter((member) => !isOwn(member)), own, service]
    // The open chat screen goes on with the new conversation itself.
    await this.createChatGroupConversation(bizType, bizId, members, undefined, undefined, onCreated)
  }

  async addCharteringCustomerServiceToGroup(groupId?: string, imUserName?: string, onDone?: () => void) {
    if (!groupId || !imUserName) return
    const answer = await IMBrokerApi.addChatGroupMember({ groupId, groupMembers: [{ imUserName }] })
    if (!isDone(answer) || !answer.data) return
    ChatListStore.reload()
    onDone?.()
  }

  async deleteChatConversation(conversationId: string, onDone?: () => void) {
    const answer = await Client.deleteConversation({ conversationId, userName: myChatId() })
    if (isDone(answer)) onDone?.()
  }

  // Credit

  async getCreditChat() {
    const service = await knownService(BizType.CREDIT)
    if (service) await this.createConversation(service)
  }

  async getFChat() {
    const service = await knownService(BizType.CREDIT)
    if (service) return this.getIMUserInfos(BizType.CREDIT, service)
    if (!ENV.startsWith('pro')) Toast.show('没有配置credit客服，请联系对应后端开发')
  }

  // In the lines of business

  getSSChatWithParams = inLine(BizType.SUPPLY, 'getSSChatWithParams')
  getSSConversation = inLine(BizType.SUPPLY, 'getSSConversation')
  getMSChat = inLine(BizType.MARINE_SERVICE, 'getMSChat')
  getMSChatWithParams = inLine(BizType.MARINE_SERVICE, 'getMSChatWithParams')
  getCharteringCustomerService = inLine(BizType.CHARTERING, 'getCharteringCustomerService')
  getCharteringConversationForBizUser = inLine(BizType.CHARTERING, 'getCharteringConversationForBizUser')
  getSNPCustomerService = inLine(BizType.SNP, 'getSNPCustomerService')
  getSNPChat = inLine(BizType.SNP, 'getSNPChat')
  getPortAgencyChat = inLine(BizType.PORT_AGENCY, 'getPortAgencyChat')
  getBunkeringChat = inLine(BizType.BUNKERING, 'getBunkeringChat')
  crewingCourses = inLine(BizType.CREWING, 'crewingCourses')
  getCrewingChat = inLine(BizType.CREWING, 'getCrewingChat')
  getCrewingDetailChat = inLine(BizType.CREWING, 'getCrewingDetailChat')
}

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
