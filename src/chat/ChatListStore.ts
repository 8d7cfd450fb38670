import { makeAutoObservable, observable, reaction, runInAction } from 'mobx'
import { DeviceEvents } from '@/core/events/Emitter'
import { isDone } from '@/core/request/ErrorCode'
import { StorageManager } from '@/core/storage/StorageManager'
import { forgetAtSignOut } from '@/core/user/userData'
import { NotificationEvent } from './ChatConstants'
import { chatAccount, myChatId } from './chatAccount'
import { ChatSignIn } from './client/ChatSignIn'
import { CHAT_CONNECTED } from './client/ChatSocket'
import { Client } from './client/Client'
import { onRelayed, relayed } from './client/EventEmitter'
import { ChatType } from './client/IMConstant'
import { IMBrokerApi } from './IMBrokerApi'
import { isListed, keptOf, sortConversation, unreadOf, wasRemoved } from './messages/conversationRows'
import { OUTBOX_CHANGED, type OutboxChange, outbox } from './messages/Outbox'
import { UserConversations } from './messages/UserConversations'
import { NotificationStore } from './notifications/NotificationStore'
import type { ChatUser, Conversation, MessageRecord } from './records'

/** The page, its rows, how many there are, and whether it failed: what the shared lists take. */
type ListCallback = (pageNo: number, rows: Conversation[], total: number, hasFailed: boolean) => void

/** Several messages at once are written once. */
const KEPT_AFTER = 1000

/** The chat account of whoever uses the application, and its conversations. */
class ChatList {
  /** Of the group that was opened last. */
  groupMemberArr: ChatUser[] = []
  private account = new ChatSignIn(() => this.onAccount())
  private chats = new UserConversations(() => this.onListed())
  /** Set by the screen that shows the conversations: makes it load them again. */
  uploadConversationList?: () => void

  /** What the broker counts, until there are rows to count. */
  private toldUnread = 0

  constructor() {
    makeAutoObservable(
      this,
      { groupMemberArr: observable.ref, uploadConversationList: false },
      { autoBind: true },
    )
    forgetAtSignOut(this.forget)
    // The phone keeps them as they are, and not as the server told them last: the system may end the application any time.
    reaction(
      () => this.conversationArr,
      (rows) => {
        // A message may come before the phone has remembered its chats.
        if (rows.length || this.isTold) void StorageManager.saveIMMessagesList(keptOf(rows))
      },
      { delay: KEPT_AFTER },
    )
    onRelayed('setMessageDidReceive', this.onMessages)
    DeviceEvents.subscribe(relayed('setMessageDidRecall'), this.ask)
    for (const event of ['setUserDidJoinGroup', 'setUserDidLeaveGroup'] as const)
      DeviceEvents.subscribe(relayed(event), this.reload)
    // Somebody may take part without a name from now on.
    DeviceEvents.subscribe(relayed('setCmdMessageDidReceive'), this.doubtNames)
    DeviceEvents.subscribe(relayed('setConversationListDidUpdate'), this.chats.onRead)
    // What the user writes stands in the list at once, too.
    outbox.changes.subscribe<OutboxChange>(OUTBOX_CHANGED, ({ message, isGone }) => {
      if (isGone) void this.ask()
      else if (message.isPendingMessage) this.onMessages([message])
      else this.chats.receive([message])
    })
    DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, (isComplete) => {
      if (!isComplete) this.reload()
      else if (this.chats.isBehind) void this.ask()
    })
  }

  /** Empty until the chat account is known. */
  get easemobIMUserInfo() {
    return chatAccount.get()
  }

  get conversationArr() {
    return this.chats.rows.filter(isListed)
  }

  /** The server has told the conversations, be it that there are none. */
  get isTold() {
    return this.chats.isTold
  }

  /** The partners of single chats. */
  get singleContacts() {
    return this.chats.rows.flatMap(({ type, messageUserInfos = [] }) =>
      type === ChatType.single ? messageUserInfos : [],
    )
  }

  get totalUnreadMessagesCount() {
    const { rows } = this.chats
    return rows.length ? unreadOf(rows) : this.toldUnread
  }

  /** Chat messages alone; notifications count apart. */
  get unreadCount() {
    return this.totalUnreadMessagesCount
  }

  get isIMLogin() {
    return this.account.isDone
  }

  /** Signs in to the chat, again and again until it works. Never rejects. */
  loginEasemobIM() {
    return this.account.signIn()
  }

  private onAccount() {
    void this.getIMUserMessagesAccount(myChatId())
    this.reload()
  }

  async getIMUserMessagesAccount(imUserName: string) {
    const answer = await IMBrokerApi.getIMUserMessagesAccount(imUserName)
    const { data } = answer
    if (!isDone(answer) || !data || !this.isMe(imUserName)) return
    runInAction(() => {
      this.toldUnread = Number(data.totalUnreadNum)
    })
  }

  /** Answers first with what the phone remembers, then with what the server has. */
  async getChatListData(pageNo: number, callback: ListCallback) {
    if (pageNo > 1) return callback(1, this.conversationArr, 0, false)
    void NotificationStore.getUnreadCountAll()
    void NotificationStore.getUnreadCountNew()
    const me = myChatId()
    const { chats } = this
    // Until it is known who asks, they may be somebody else's.
    if (me && !chats.rows.length) {
      const remembered = (await StorageManager.loadIMMessagesList()) as Conversation[] | undefined
      if (!this.isMe(me)) return
      chats.remember(remembered)
      // The application may have ended before they were written down with it.
      chats.receive(chats.rows.flatMap(({ conversationId }) => outbox.of(conversationId)))
    }
    if (chats.rows.length) this.answer(callback)
    await chats.ask()
    if (this.isMe(me)) this.answer(callback)
  }

  /** The rows as the server has them. */
  ask() {
    return this.chats.ask()
  }

  /** `totalUnreadMessagesCount` is up to date after it. */
  getTotalUnreadMessages() {
    return this.ask()
  }

  private onListed() {
    this.toldUnread = 0
    void this.getMute()
  }

  getMute() {
    return this.account.getMute()
  }

  /** Who the user is among these members. */
  getIMUserIDAndNickName(members?: readonly ChatUser[]) {
    const me = members?.find(({ imUserName }) => this.isMe(imUserName)) ?? this.easemobIMUserInfo
    return { imUserName: me.imUserName ?? '', imNickName: me.imNickName ?? '' }
  }

  setGroupMembers(members: ChatUser[]) {
    this.groupMemberArr = members
  }

  /** The callback learns whether the server has removed it. */
  async deleteToConversationList(
    { conversationId }: Pick<Conversation, 'conversationId'>,
    callback?: (isRemoved: boolean) => void,
  ) {
    const userName = myChatId()
    const answer = await Client.deleteConversation({ conversationId, userName })
    const isRemoved = isDone(answer)
    if (isRemoved) this.chats.change(wasRemoved(conversationId))
    callback?.(isRemoved)
  }

  /** The user has seen what is in this conversation. */
  markRead(conversationId: string) {
    this.chats.markRead(conversationId)
  }

  /** The server hears of that. */
  tellRead(conversationId: string, telling: Promise<unknown>) {
    return this.chats.tellRead(conversationId, telling)
  }

  private isMe(imUserName: string) {
    return myChatId() === imUserName
  }

  private answer(callback: ListCallback) {
    callback(1, this.conversationArr, this.conversationArr.length, false)
  }

  /** Whoever asks next is also told all names and members anew. */
  doubtNames() {
    this.chats.doubtNames()
  }

  /** By the screen that shows the list, or, while there is none, by itself. */
  reload() {
    this.doubtNames()
    if (this.uploadConversationList) this.uploadConversationList()
    else void this.getChatListData(1, () => {})
  }

  private onMessages(messages: readonly MessageRecord[]) {
    if (!messages.length) return void this.ask()
    this.chats.receive(messages)
    // A card may begin the next deal between the two.
    if (messages.some(({ ext }) => ext?.code)) this.doubtNames()
    // A notice may tell of a new name or new members, but for that of a recalled message.
    if (messages.some(({ ext }) => ext?.event && ext.event !== NotificationEvent.MESSAGE_RECALLED))
      this.reload()
  }

  private forget() {
    this.chats.forget()
    this.account.forget()
    this.groupMemberArr = []
    this.toldUnread = 0
    void StorageManager.saveIMMessagesList([])
  }
}

export { sortConversation }

export const ChatListStore = new ChatList()
