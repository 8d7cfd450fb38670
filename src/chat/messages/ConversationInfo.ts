import { action, computed, makeObservable, observable, runInAction } from 'mobx'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { BizType } from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { myChatId } from '../chatAccount'
import { ChatType } from '../client/IMConstant'
import { dealIds, withMoreIds } from '../deals/dealIds'
import { IMBrokerApi } from '../IMBrokerApi'
import type { ChatUser, DealIds, GroupInfo, Who } from '../records'
import { CUSTOMER, confirm, meet, membersOf, nameOfPartner, partnerIn } from './names'

/** Groups of these kinds can call in the platform's customer service. */
const WITH_CUSTOMER_SERVICE: string[] = [BizType.CHARTERING, BizType.MARINE_SERVICE]

export interface ConversationOptions extends DealIds {
  conversationId: string
  type: ChatType
  groupId?: string
  title?: string
}

/** What is known of an open conversation and of those who take part in it. */
export class ConversationInfo {
  conversationId: string
  type: ChatType
  groupId: string
  title: string
  private opened: DealIds

  /** Of a single chat. */
  chatUserInfo?: Partial<GroupInfo>
  /** Of a group. */
  conversationInfo?: Partial<GroupInfo>
  conversationMembers: ChatUser[] = []
  /** By chat id. */
  imUserMap = new Map<string, ChatUser>()
  isRemovedGroup = false
  /** The chat offers to call in the platform's customer service. */
  showCustomerServiceApplication = false
  /** The server has been asked, and has answered. */
  protected isInfoCurrent = false
  /** The server was asked for their names. */
  private asked = new Set<string>()

  constructor(options: ConversationOptions) {
    this.conversationId = options.conversationId
    // Links bring it as text, or not at all, and anybody can write one.
    const type = Number(this.row?.type ?? options.type)
    this.type = type === ChatType.group ? ChatType.group : ChatType.single
    this.groupId = options.groupId || options.conversationId
    this.title = options.title ?? ''
    this.opened = dealIds(options)
    makeObservable<this, 'opened'>(this, {
      conversationId: observable,
      type: observable,
      opened: observable.struct,
      subject: computed,
      deal: computed.struct,
      isAboutDeal: computed,
      chatUserInfo: observable.ref,
      conversationInfo: observable.ref,
      conversationMembers: observable.ref,
      imUserMap: observable.ref,
      isRemovedGroup: observable,
      showCustomerServiceApplication: observable,
      setIMUserMap: action.bound,
      setDeal: action.bound,
    })
    // Names and pictures are there at once, from the list that the chat is mostly opened from.
    const { listed } = this
    if (listed?.users) this.takeInfo(listed)
  }

  private get row() {
    return ChatListStore.conversationArr.find((row) => row.conversationId === this.conversationId)
  }

  private get listed() {
    return this.row?.messageInfo
  }

  get isGroup() {
    return this.type === ChatType.group
  }

  /** What heads the chat. In one that opens with the application, who reads it is known a moment later. */
  get subject() {
    if (this.isGroup) return this.conversationInfo?.groupName ?? this.title
    return (myChatId() && nameOfPartner(this.namedMembers)) || this.title
  }

  /** Of the two that tell who takes part, the list alone is sure to have the nicknames. */
  private get namedMembers() {
    const listed = membersOf(this.listed?.users)
    return this.conversationMembers.map((member) => {
      const { anonymous, nickName } = listed.get(member.imUserName) ?? {}
      return anonymous ? member : { nickName, ...member }
    })
  }

  /** What the conversation is about: as whoever opened it knows, and what the broker adds. */
  get deal(): DealIds {
    const info = this.conversationInfo ?? this.chatUserInfo
    return withMoreIds(withMoreIds(this.opened, info), this.listed)
  }

  /** It has been opened once more: for another deal, or, from a notification, for none in particular. */
  setDeal(ids: DealIds) {
    const named = dealIds(ids)
    const { rfqId, quotationId, supplyId } = named
    this.opened = rfqId || quotationId || supplyId ? named : withMoreIds(named, this.opened)
  }

  get bizType() {
    return this.deal.bizType ?? ''
  }

  get bizId() {
    return this.deal.bizId ?? ''
  }

  /** Each group of a business is about a deal; two people may just talk. */
  get isAboutDeal() {
    const { bizType, ...ids } = this.deal
    if (this.isGroup) return bizType !== undefined && bizType !== BizType.COMMON
    return Object.keys(ids).length > 0
  }

  /** Who takes part, as a new group with more members needs them. */
  get groupMembers() {
    return this.conversationMembers.map(({ imUserName, anonymous }) => ({ imUserName, anonymous }))
  }

  setIMUserMap(users: Map<string, ChatUser>) {
    this.imUserMap = users
  }

  getConversationInfo = () => (this.isGroup ? this.getGroupInfo() : this.getSingleChatUserInfo())

  getSingleChatUserInfo = async () => {
    const { conversationId, bizType } = this
    const [, services] = await Promise.all([
      this.getChatInfos(),
      this.bizId ? IMBrokerApi.getIMChatWith({ bizType }) : undefined,
    ])
    if (this.isGroup) return this.getGroupInfo()
    const service = services?.data?.[0]
    const partner = partnerIn(this.conversationMembers)
    // The chat that goes on with the customer service has the members of this one.
    if (!service || !partner || conversationId !== this.conversationId) return
    const isThere = [conversationId, partner.imUserName, myChatId()].includes(service)
    runInAction(() => {
      this.showCustomerServiceApplication = !isThere
    })
  }

  getGroupInfo = async () => {
    const { conversationId } = this
    const answer = await this.load(conversationId)
    const { data } = answer
    if (conversationId !== this.conversationId) return
    if (!isDone(answer)) return Toast.fail(answer.errorMessage)
    runInAction(() => {
      const [info] = data ?? []
      // Who has left still sees which chat it was.
      if (info) this.takeInfo(info)
      const users = info?.users ?? []
      ChatListStore.setGroupMembers(users)
      // A group that comes without its members says nothing of who has left.
      const hasMembers = !info || info.users !== undefined
      this.isRemovedGroup = hasMembers && !users.some(({ imUserName }) => imUserName === myChatId())
      this.showCustomerServiceApplication =
        // They come along into the group with the customer service.
        users.length > 0 &&
        WITH_CUSTOMER_SERVICE.includes(info?.bizType ?? '') &&
        users.every(({ userType }) => userType === CUSTOMER)
    })
  }

  /** The partner may have changed the name, or dropped the anonymity. */
  getChatInfos = async () => {
    const { conversationId } = this
    const answer = await this.load(this.groupId)
    const [info] = answer.data ?? []
    if (!isDone(answer) || !info || conversationId !== this.conversationId) return
    runInAction(() => this.takeInfo(info))
  }

  private load = async (id: string) => {
    const answer = await IMBrokerApi.getChatGroupInfos([id], myChatId(), this.conversationId)
    this.isInfoCurrent = isDone(answer)
    return answer
  }

  /** What messages say of people who are here no more counts once the server says the same. */
  protected confirmNames = async (people: readonly Partial<Who>[]) => {
    if (!this.conversationMembers.length && !this.isRemovedGroup) return
    const missing = people.filter(({ imUserName }) => imUserName && !this.imUserMap.has(imUserName))
    meet(this.conversationId, missing)
    const ids = new Set(missing.flatMap(({ imUserName }) => imUserName ?? []))
    const names = [...ids].filter((id) => !this.asked.has(id))
    if (!names.length) return
    for (const id of names) this.asked.add(id)
    const answer = await IMBrokerApi.getIMUserInfos(names)
    if (isDone(answer)) return confirm(answer.data ?? [])
    for (const id of names) this.asked.delete(id)
  }

  private takeInfo(info: Partial<GroupInfo>) {
    const { users = [], groupChat } = info
    // As a chat of two, it would hide who reads along, and who writes.
    if (groupChat) this.type = ChatType.group
    this.conversationMembers = users
    // What somebody wrote before leaving keeps its name and picture.
    this.imUserMap = new Map([...this.imUserMap, ...membersOf(users)])
    if (this.isGroup) {
      this.conversationInfo = info
      return
    }
    this.chatUserInfo = { ...info, imUserName: info.imUserName ?? partnerIn(users)?.imUserName }
  }
}
