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
import { ChatType, MessageDirection } from './client/IMConstant'
import { IMBrokerApi } from './IMBrokerApi'
import { isSameMessage } from './messages/messageList'
import { OUTBOX_CHANGED, type OutboxChange, outbox } from './messages/Outbox'
import { NotificationStore } from './notifications/NotificationStore'
import type { ChatUser, Conversation, ConversationRecord, GroupInfo, MessageRecord } from './records'

const BETWEEN_TRIES = 5000

const ACCOUNT = 'ChatAccount'

/** Whose chats the phone remembers: without a network nobody else can tell. */
interface KnownAccount {
  userId: string
  account: ReturnType<typeof chatAccount.get>
}

/** The page, its rows, how many there are, and whether it failed: what the shared lists take. */
type ListCallback = (pageNo: number, rows: Conversation[], total: number, hasFailed: boolean) => void

const timeOf = ({ latestMessage }: ConversationRecord) => latestMessage?.timestamp ?? 0

/** In place, the newest first. */
export const sortConversation = <Row extends ConversationRecord>(list: Row[]) =>
  list.sort((one, other) => timeOf(other) - timeOf(one))

const unreadOf = (list: ConversationRecord[]) =>
  list.reduce((sum, { unreadMessagesCount = 0 }) => sum + unreadMessagesCount, 0)

const titleOf = ({ imNickName, userName, companyName }: ChatUser) =>
  `${imNickName || userName || ''}${companyName ? `@${companyName}` : ''}`

/** The chat account of whoever uses the application, and its conversations. */
class ChatList {
  isIMLogin = false
  /** Of the group that was opened last. */
  groupMemberArr: ChatUser[] = []
  totalUnreadMessagesCount = 0
  conversationArr: Conversation[] = []
  /** The partners of single chats. */
  singleContacts: ChatUser[] = []
  /** Set by the screen that shows the conversations: makes it load them again. */
  uploadConversationList?: () => void

  private isWanted = false
  private retry?: ReturnType<typeof setInterval>

  constructor() {
    makeAutoObservable<this, 'isWanted' | 'retry'>(
      this,
      {
        groupMemberArr: observable.ref,
        conversationArr: observable.ref,
        singleContacts: observable.ref,
        uploadConversationList: false,
        isWanted: false,
        retry: false,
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
    // What the user writes stands in the list at once, too.
    outbox.changes.subscribe<OutboxChange>(OUTBOX_CHANGED, ({ message, reply }) => {
      if (!reply) this.onMessages([message])
    })
    DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, (isComplete) => {
      if (!isComplete) this.reload()
    })
  }

  /** Empty until the chat account is known. */
  get easemobIMUserInfo() {
    return chatAccount.get()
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
      this.totalUnreadMessagesCount = data.totalUnreadNum
    })
  }

  async getTotalUnreadMessages() {
    const list = await ChatManager.getAllConversations().catch(() => undefined)
    if (list)
      runInAction(() => {
        this.totalUnreadMessagesCount = unreadOf(list)
      })
  }

  /** Answers first with what the phone remembers, then with what the server has. */
  async getChatListData(pageNo: number, callback: ListCallback) {
    if (pageNo > 1) return callback(1, this.conversationArr, 0, false)
    void NotificationStore.getUnreadCountAll()
    void NotificationStore.getUnreadCountNew()
    const me = myChatId()
    if (this.conversationArr.length === 0) {
      const remembered = (await StorageManager.loadIMMessagesList()) as Conversation[] | undefined
      if (!this.isMe(me)) return
      if (remembered?.length && this.conversationArr.length === 0) this.show(remembered)
    }
    if (this.conversationArr.length) this.answer(callback)

    const list = await ChatManager.getAllConversations().catch(() => undefined)
    if (!this.isMe(me)) return
    if (!list) return this.answer(callback)
    await this.updateConversationArr(list, callback)
  }

  /** Joins the chat server's conversations with what the broker knows of them. */
  async updateConversationArr(list: ConversationRecord[], callback?: ListCallback) {
    const me = myChatId()
    void this.getMute()
    const joined = await join({ list, me })
    // A newer list has overtaken this one, and answers for it.
    if (!joined || !this.isMe(me)) return callback && this.answer(callback)
    if (joined.rows) {
      this.show(joined.rows, joined.partners)
      runInAction(() => {
        this.totalUnreadMessagesCount = unreadOf(list)
      })
      void StorageManager.saveIMMessagesList(this.conversationArr)
    }
    if (callback) this.answer(callback)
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
    if (isRemoved)
      runInAction(() => {
        const removed = this.conversationArr.find((row) => row.conversationId === conversationId)
        this.conversationArr = this.conversationArr.filter((row) => row !== removed)
        this.totalUnreadMessagesCount -= removed?.unreadMessagesCount ?? 0
      })
    callback?.(isRemoved)
  }

  /** The user has seen what is in this conversation. */
  markRead(conversationId: string) {
    const row = this.conversationArr.find((other) => other.conversationId === conversationId)
    if (!row?.unreadMessagesCount) return
    this.totalUnreadMessagesCount = Math.max(0, this.totalUnreadMessagesCount - row.unreadMessagesCount)
    this.conversationArr = this.conversationArr.map((other) =>
      other === row ? { ...row, unreadMessagesCount: 0 } : other,
    )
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

  private show(rows: Conversation[], partners = this.singleContacts) {
    this.conversationArr = sortConversation([...rows])
    this.singleContacts = partners
  }

  /** By the screen that shows the list, or, while there is none, by itself. */
  private reload() {
    if (this.uploadConversationList) this.uploadConversationList()
    else void this.getChatListData(1, () => {})
  }

  /** The list follows each message at once, without asking the server for all of it. */
  private onMessages(messages: unknown) {
    if (!Array.isArray(messages)) return
    let mustAsk = false
    const rows = new Map(this.conversationArr.map((row) => [row.conversationId, row]))
    for (const message of messages as MessageRecord[]) {
      const row = rows.get(message.conversationId)
      // A notice may tell of a new name or new members.
      if (!row || message.ext?.event) mustAsk = true
      const isKnown = row?.latestMessage && isSameMessage(row.latestMessage, message)
      if (row && !isKnown && timeOf(row) <= message.timestamp) {
        const isNew = message.direction === MessageDirection.receive
        const unreadMessagesCount = (row.unreadMessagesCount ?? 0) + Number(isNew)
        rows.set(message.conversationId, { ...row, latestMessage: message, unreadMessagesCount })
        this.totalUnreadMessagesCount += Number(isNew)
      }
    }
    this.show([...rows.values()])
    if (mustAsk) this.reload()
  }

  private forget() {
    clearInterval(this.retry)
    askForAccount.cancel()
    join.cancel()
    chatSocket.disconnect()
    this.isIMLogin = false
    chatAccount.set({})
    this.groupMemberArr = []
    this.conversationArr = []
    this.singleContacts = []
    this.totalUnreadMessagesCount = 0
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

interface Joined {
  /** Nothing when the broker did not answer. */
  rows?: Conversation[]
  partners: ChatUser[]
}

const join = latest(async ({ list, me }: { list: ConversationRecord[]; me: string }): Promise<Joined> => {
  const { errorCode, data } = await IMBrokerApi.getConversations(me)
  if (errorCode !== ErrorCode.SUCCESS) return { partners: [] }
  const known = new Map(data?.map((info) => [info.conversationId, info]))
  const kept = list.filter(
    ({ conversationId, type }) => known.has(conversationId) || type === ChatType.single,
  )
  // Without a record of its own, a single chat is named by its partner.
  const names = kept.flatMap(({ conversationId }) => (known.has(conversationId) ? [] : [conversationId]))
  const found = names.length ? (await IMBrokerApi.getIMUserInfos(names)).data : []
  const users = new Map(found?.map((user) => [user.imUserName, user]))

  const partners: ChatUser[] = []
  const rows = kept.map((conversation): Conversation => {
    const info = known.get(conversation.conversationId)
    if (info && conversation.type === ChatType.group) return { ...conversation, ...groupHead(info) }
    const partner = info
      ? info.users?.find(({ imUserName }) => imUserName !== me)
      : users.get(conversation.conversationId)
    if (!partner) return conversation
    partners.push(partner)
    const subject = info && partner.anonymous ? partner.anonymousName : titleOf(partner)
    return { ...conversation, messageInfo: { ...(info ?? partner), subject }, messageUserInfos: [partner] }
  })
  return { rows, partners }
})

const groupHead = (info: GroupInfo) => ({
  messageInfo: { ...info, subject: info.groupName },
  messageUserInfos: info.users,
})

export const ChatListStore = new ChatList()
