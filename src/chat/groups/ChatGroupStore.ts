import { makeAutoObservable } from 'mobx'
import { once } from '@/common/once'
import { Loaded } from '@/components/page/Loaded'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { routeIds } from '@/core/navigation/openScreens'
import { isDone, type Result } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { NotificationEvent } from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { myChatId } from '../chatAccount'
import { goChatScreenBefore } from '../client/ChatSocket'
import { relayed } from '../client/EventEmitter'
import { ChatType, MessageType } from '../client/IMConstant'
import { IMBrokerApi } from '../IMBrokerApi'
import type { ChatNotice, ChatUser, GroupInfo } from '../records'

/** Three rows of five, less the cells that add and remove. */
const CELLS = 15

/** A member in the grid, or one of the two buttons after them. */
export type MemberCell = { type: 'add' | 'remove' } | (ChatUser & { type?: undefined })

/** Whether it worked; a refusal has been shown. */
function hasWorked(answer: Result) {
  if (!isDone(answer)) Toast.fail(answer.errorMessage)
  return isDone(answer)
}

const namesOf = (members: readonly ChatUser[]) => members.map(({ imUserName }) => ({ imUserName }))

/** Who is in a conversation, what it is called, and what its owner and its members can change. */
export class ChatGroupStore {
  editGroupName = ''
  /** Stays on screen once the user has been anonymous here. */
  isShowAnonymous = false
  isAnonymous = false

  readonly info = new Loaded<[], GroupInfo>(
    async () => {
      const answer = await IMBrokerApi.getChatGroupInfos([this.groupId], myChatId())
      return { ...answer, data: hasWorked(answer) ? answer.data?.[0] : undefined }
    },
    () => this.onInfo(),
  )

  constructor(readonly groupId: string) {
    makeAutoObservable(this, {}, { autoBind: true })
  }

  get groupInfo(): Partial<GroupInfo> {
    return this.info.data ?? {}
  }

  get type(): ChatType {
    return this.groupInfo.groupChat ? ChatType.group : ChatType.single
  }

  get isOwner() {
    return this.groupInfo.groupOwner === myChatId()
  }

  /** For everybody in it. Its owner leaves a chat that has to stay. */
  get canDisband() {
    return this.isOwner && !this.groupInfo.isDealUnderWay
  }

  get groupMemberArr() {
    return this.groupInfo.users ?? []
  }

  get currentAnonymousInfo() {
    return this.groupMemberArr.find(({ imUserName }) => imUserName === myChatId())
  }

  private get buttons(): MemberCell[] {
    const { currentMembers = 0, maxMembers = 0 } = this.groupInfo
    const isFull = currentMembers === maxMembers
    return [
      ...(isFull ? [] : [{ type: 'add' } as const]),
      ...(this.isOwner ? [{ type: 'remove' } as const] : []),
    ]
  }

  get isShowMoreBtn() {
    return this.type === ChatType.group && this.groupMemberArr.length > CELLS - this.buttons.length
  }

  get showGroupMemberArr(): MemberCell[] {
    if (this.type === ChatType.single)
      return this.groupMemberArr.filter(({ imUserName }) => imUserName !== myChatId())
    return [...this.groupMemberArr.slice(0, CELLS - this.buttons.length), ...this.buttons]
  }

  get showMoreGroupMemberArr(): MemberCell[] {
    return [...this.groupMemberArr, ...this.buttons]
  }

  private onInfo() {
    ChatListStore.setGroupMembers(this.groupMemberArr)
    this.isAnonymous = this.currentAnonymousInfo?.anonymous ?? false
    this.isShowAnonymous ||= this.isAnonymous
  }

  async addGroupMembers(contacts: readonly ChatUser[]) {
    const { groupId } = this
    const answer = await IMBrokerApi.addChatGroupMember({ groupId, groupMembers: namesOf(contacts) })
    if (hasWorked(answer)) this.navigateToChatScreen(true, contacts)
  }

  async removeGroupMembers(members: readonly ChatUser[]) {
    const { groupId, groupInfo } = this
    const { groupOwner } = groupInfo
    const answer = await IMBrokerApi.removeChatGroupMember({
      groupId,
      groupOwner,
      groupMembers: namesOf(members),
    })
    if (hasWorked(answer)) this.navigateToChatScreen(false, members)
  }

  /** Back to the chat, where everybody reads who has joined or left. */
  navigateToChatScreen(isAdd: boolean, members: readonly ChatUser[]) {
    const { MESSAGE_ADD_GROUP_MEMBER, MESSAGE_REMOVE_GROUP_MEMBER } = NotificationEvent
    void this.info.load()
    this.announce({
      event: isAdd ? MESSAGE_ADD_GROUP_MEMBER : MESSAGE_REMOVE_GROUP_MEMBER,
      members: members.map(({ imUserName, imNickName }) => ({ imUserName, imNickName })),
    })
  }

  editGroupInitConfig() {
    this.editGroupName = this.groupInfo.groupName ?? ''
  }

  setEditGroupName(name: string) {
    this.editGroupName = name
  }

  updateChatGroupInfo = once(async () => {
    const { groupId, groupInfo } = this
    const { maxMembers } = groupInfo
    const groupName = this.editGroupName.trim()
    if (!groupName) return Toast.info(translate('IM_Chart_Group_Enter_Name'))
    const answer = await IMBrokerApi.updateChatGroupInfo({ groupId, groupName, maxMembers })
    if (hasWorked(answer)) this.announce({ event: NotificationEvent.MESSAGE_UPDATE_GROUP_INFO, groupName })
  })

  deleteChatGroup = once(async () => {
    const { groupId, groupInfo } = this
    if (hasWorked(await IMBrokerApi.deleteChatGroup(groupId, groupInfo.groupOwner ?? ''))) closeChat(groupId)
  })

  leaveChatGroup = once(async () => {
    const { groupId } = this
    if (hasWorked(await IMBrokerApi.leaveChatGroup(groupId, myChatId()))) closeChat(groupId)
  })

  setIsAnonymous(isAnonymous: boolean) {
    this.isAnonymous = isAnonymous
  }

  /** The user's name shows from now on. There is no way back. */
  async setCurrentUserAnonymous() {
    const { groupId } = this
    const groupMembers = [{ imUserName: myChatId(), anonymous: false }]
    this.setIsAnonymous(false)
    const answer = await IMBrokerApi.updateChatGroupMemberAnonymous({ groupId, groupMembers })
    if (!hasWorked(answer)) this.setIsAnonymous(true)
    // The name may show already: only the answer was lost.
    await this.info.load()
    if (this.isAnonymous) return
    // The open chat looks the names up anew.
    const command = {
      conversationId: groupId,
      body: { type: MessageType.cmd, action: 'cmd_anonymous_change' },
    }
    DeviceEvents.publish(relayed('setCmdMessageDidReceive'), [command])
  }

  private announce(notice: ChatNotice) {
    const { groupId: conversationId } = this
    const event = { ...notice, who: ChatListStore.getIMUserIDAndNickName(this.groupMemberArr) }
    // To this chat alone: others may be open beneath it.
    const notificationMessage = { event, text: '' }
    goChatScreenBefore(() =>
      NavigationService.navigate('ChatScreen', { conversationId, type: ChatType.group, notificationMessage }),
    )
  }
}

/** It is no longer there. Whoever has gone on meanwhile stays where they are. */
function closeChat(groupId: string) {
  NavigationService.closeAllBut(({ name, params }) => routeIds[name]?.({ params }) !== groupId)
  ChatListStore.uploadConversationList?.()
}
