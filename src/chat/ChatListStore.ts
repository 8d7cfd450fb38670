import { makeAutoObservable, observable, reaction, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import { ErrorCode } from '@/core/request/ErrorCode'
import { IM_AppKey } from '@/core/settings/ApiEndpoints'
import { getUniqueID } from '@/core/settings/deviceId'
import { StorageManager } from '@/core/storage/StorageManager'
import { currentUser } from '@/core/user/currentUser'
import { forgetAtSignOut } from '@/core/user/userData'
import { chatAccount, myChatId } from './chatAccount'
import { ChatManager } from './client/ChatManager'
import connectChatSocket, { CHAT_CONNECTED, chatSocket } from './client/ChatSocket'
import { Client } from './client/Client'
import { relayed } from './client/EventEmitter'
import { IMBrokerApi } from './IMBrokerApi'
import {
  arrived,
  isListed,
  type RowChange,
  restated,
  sortConversation,
  unreadOf,
  wasRead,
  wasRemoved,
} from './messages/conversationRows'
import { nameConversations } from './messages/nameConversations'
import { OUTBOX_CHANGED, type OutboxChange, outbox } from './messages/Outbox'
import { NotificationStore } from './notifications/NotificationStore'
import type { ChatUser, Conversation, ConversationRecord, MessageRecord } from './records'

const BETWEEN_TRIES = 5000

const ACCOUNT = 'ChatAccount'

/** Whose chats the phone remembers: without a network nobody else can tell. */
interface KnownAccount {
  userId: string
  account: ReturnType<typeof chatAccount.get>
}

/** The page, its rows, how many there are, and whether it failed: what the shared lists take. */
type ListCallback = (pageNo: number, rows: Conversation[], total: number, hasFailed: boolean) => void

/** The chat account of whoever uses the application, and its conversations. */
class ChatList {
  isIMLogin = false
  /** Of the group that was opened last. */
  groupMemberArr: ChatUser[] = []
  /** All conversations, the newest first, with the messages that nobody has read yet. */
  private rows: readonly Conversation[] = []
  /** The partners of single chats. */
  singleContacts: ChatUser[] = []
  /** Set by the screen that shows the conversations: makes it load them again. */
  uploadConversationList?: () => void

  private isWanted = false
  private retry?: ReturnType<typeof setInterval>
  /** What the broker counts, until there are rows to count. */
  private toldUnread = 0
  private asking?: Promise<void>
  private mustAsk = false
  private askLater?: ReturnType<typeof setTimeout>
  /** Has happened since the server was asked for the list, and may be missing in its answer. */
  private news: RowChange[] = []
  /** The conversations with new messages since then. */
  private busy = new Set<string>()

  constructor() {
    makeAutoObservable<
      this,
      'isWanted' | 'retry' | 'rows' | 'asking' | 'mustAsk' | 'askLater' | 'news' | 'busy'
    >(
      this,
      {
        groupMemberArr: observable.ref,
        rows: observable.ref,
        singleContacts: observable.ref,
        uploadConversationList: false,
        isWanted: false,
        retry: false,
        asking: false,
        mustAsk: false,
        askLater: false,
        news: false,
        busy: false,
      },
      { autoBind: true },
    )
    forgetAtSignOut(this.forget)
    // A guest chats too, and signs in to the chat anew as a user.
    reaction(
      () => currentUser.userInformation.userId,
      () => this.isWanted && void this.loginEasemobIM(),
    )
    DeviceEvents.subscribe(relayed('setUserAccountDidRemoveFromServer'), () => void this.loginEasemobIM())
    DeviceEvents.subscribe(relayed('setMessageDidReceive'), this.onMessages)
    for (const event of ['setMessageDidRecall', 'setUserDidJoinGroup', 'setUserDidLeaveGroup'] as const)
      DeviceEvents.subscribe(relayed(event), this.reload)
    DeviceEvents.subscribe(relayed('setConversationListDidUpdate'), this.onUpdate)
    // What the user writes stands in the list at once, too.
    outbox.changes.subscribe<OutboxChange>(OUTBOX_CHANGED, ({ message, reply, isGone }) => {
      if (isGone) this.reload()
      else if (!reply) this.onMessages([message])
    })
    DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, (isComplete) => {
      if (!isComplete) this.reload()
    })
  }

  /** Empty until the chat account is known. */
  get easemobIMUserInfo() {
    return chatAccount.get()
  }

  get conversationArr() {
    return this.rows.filter(isListed)
  }

  get totalUnreadMessagesCount() {
    return this.rows.length ? unreadOf(this.rows) : this.toldUnread
  }

  /** Chat messages alone; notifications count apart. */
  get unreadCount() {
    return this.totalUnreadMessagesCount
  }

  /** Signs in to the chat, again and again until it works. Never rejects. */
  async loginEasemobIM() {
    this.isWanted = true
    if (!myChatId()) await this.recallAccount()
    const answer = await askForAccount()
    if (!answer) return
    clearInterval(this.retry)
    const { errorCode, data } = answer
    runInAction(() => {
      if (errorCode !== ErrorCode.SUCCESS || !data?.imPassword) {
        this.isIMLogin = false
        // Whom the server refuses it refuses again, until somebody else signs in.
        if (errorCode !== ErrorCode.LOGIN_EXPIRED)
          this.retry = setInterval(this.loginEasemobIM, BETWEEN_TRIES)
        return
      }
      const { imPassword, ...account } = data
      chatAccount.set(account)
      const { userId } = currentUser.userInformation
      void StorageManager.save(ACCOUNT, { userId, account } satisfies KnownAccount)
      connectChatSocket(account.imUserName, imPassword, IM_AppKey)
      this.isIMLogin = true
      void this.getIMUserMessagesAccount(account.imUserName)
      this.reload()
    })
  }

  async getIMUserMessagesAccount(imUserName: string) {
    const { errorCode, data } = await IMBrokerApi.getIMUserMessagesAccount(imUserName)
    if (errorCode !== ErrorCode.SUCCESS || !data || !this.isMe(imUserName)) return
    runInAction(() => {
      this.toldUnread = data.totalUnreadNum
    })
  }

  /** Answers first with what the phone remembers, then with what the server has. */
  async getChatListData(pageNo: number, callback: ListCallback) {
    if (pageNo > 1) return callback(1, this.conversationArr, 0, false)
    void NotificationStore.getUnreadCountAll()
    void NotificationStore.getUnreadCountNew()
    const me = myChatId()
    if (!this.rows.length) {
      const remembered = (await StorageManager.loadIMMessagesList()) as Conversation[] | undefined
      if (!this.isMe(me)) return
      if (remembered?.length && !this.rows.length) this.show(remembered)
    }
    if (this.rows.length) this.answer(callback)
    await this.ask()
    if (this.isMe(me)) this.answer(callback)
  }

  /** One question is under way at most, and one after it for what has changed meanwhile. */
  ask() {
    this.mustAsk = true
    this.asking ??= this.askWhileNeeded()
    return this.asking
  }

  private async askWhileNeeded() {
    const me = myChatId()
    let news: RowChange[]
    do {
      this.mustAsk = false
      news = this.news = []
      this.busy.clear()
      const list = await ChatManager.getAllConversations().catch(() => undefined)
      const named = list && (await nameConversations(list, me))
      // Somebody else uses the phone by now.
      if (news !== this.news) return
      if (named) this.take(named.rows, named.partners)
      else this.askLater ??= setTimeout(this.askAgain, BETWEEN_TRIES)
    } while (this.mustAsk)
    this.asking = undefined
  }

  private askAgain() {
    this.askLater = undefined
    void this.ask()
  }

  private take(rows: readonly Conversation[], partners: ChatUser[]) {
    this.show(this.news.reduce((changed, change) => change(changed), rows))
    const known = new Set(this.rows.map(({ conversationId }) => conversationId))
    // A chat may have been empty when the server answered.
    if ([...this.busy].some((id) => !known.has(id))) this.mustAsk = true
    this.singleContacts = partners
    this.toldUnread = 0
    void StorageManager.saveIMMessagesList(this.conversationArr)
    void this.getMute()
  }

  async getMute() {
    const imUserName = myChatId()
    if (!imUserName) return
    const { errorCode, errorMessage, data } = await IMBrokerApi.getIMUserInfos([imUserName])
    if (!this.isMe(imUserName)) return
    if (errorCode !== ErrorCode.SUCCESS) return Toast.fail(errorMessage)
    const { mute, endMuteTime, muteDuration } = data?.[0] ?? {}
    runInAction(() => {
      chatAccount.set({ ...chatAccount.get(), mute, endMuteTime, muteDuration })
    })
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
    const { errorCode } = await Client.deleteConversation({ conversationId, userName })
    const isRemoved = errorCode === ErrorCode.SUCCESS
    if (isRemoved) this.change(wasRemoved(conversationId))
    callback?.(isRemoved)
  }

  /** The user has seen what is in this conversation. */
  markRead(conversationId: string) {
    const row = this.rows.find((other) => other.conversationId === conversationId)
    if (row?.unreadMessagesCount || this.asking) this.change(wasRead(conversationId))
  }

  /** The account of the last run, until the server has answered. */
  private async recallAccount() {
    const known = await StorageManager.awaitLoad<KnownAccount | null>(ACCOUNT)
    if (known?.userId !== currentUser.userInformation.userId || myChatId()) return
    runInAction(() => chatAccount.set(known.account))
    this.reload()
  }

  private isMe(imUserName: string) {
    return myChatId() === imUserName
  }

  private answer(callback: ListCallback) {
    callback(1, this.conversationArr, this.conversationArr.length, false)
  }

  private show(rows: readonly Conversation[]) {
    this.rows = sortConversation([...rows])
  }

  private change(change: RowChange) {
    if (this.asking) this.news.push(change)
    this.show(change(this.rows))
  }

  /** By the screen that shows the list, or, while there is none, by itself. */
  private reload() {
    if (this.uploadConversationList) this.uploadConversationList()
    else void this.getChatListData(1, () => {})
  }

  /** The list follows each message at once, without asking the server for all of it. */
  private onMessages(messages: unknown) {
    if (!Array.isArray(messages)) return
    this.change(arrived(messages))
    for (const { conversationId } of messages) this.busy.add(conversationId)
    const known = new Set(this.rows.map(({ conversationId }) => conversationId))
    // A notice may tell of a new name or new members.
    const isUnclear = ({ conversationId, ext }: MessageRecord) => ext?.event || !known.has(conversationId)
    if (messages.some(isUnclear)) this.reload()
  }

  /** Another phone of the user has read or deleted something. */
  private onUpdate(records?: readonly ConversationRecord[]) {
    if (!Array.isArray(records)) return this.reload()
    for (const record of records) this.change(restated(record))
  }

  private forget() {
    clearInterval(this.retry)
    askForAccount.cancel()
    clearTimeout(this.askLater)
    this.askLater = undefined
    this.asking = undefined
    this.news = []
    chatSocket.disconnect()
    this.isIMLogin = false
    chatAccount.set({})
    this.groupMemberArr = []
    this.rows = []
    this.singleContacts = []
    this.toldUnread = 0
    void StorageManager.saveIMMessagesList([])
    void StorageManager.save(ACCOUNT, null)
  }
}

const askForAccount = latest(() =>
  IMBrokerApi.getEasemobIMUserInfo({
    userId: currentUser.userInformation.userId,
    deviceId: getUniqueID(),
    appName: 'HRB',
  }),
)

export { sortConversation }

export const ChatListStore = new ChatList()
