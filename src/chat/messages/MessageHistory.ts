import { action, computed, makeObservable, observable, runInAction } from 'mobx'
import type { RefObject } from 'react'
import { DeviceEvents, type Subscription } from '@/core/events/Emitter'
import { isAndroid } from '@/platform/system'
import {
  DELAY_SCROLL_TO_END_ANDROID,
  EVENT_INSERT_MESSAGE,
  MESSAGE_COUNT_PER_BATCH,
  NotificationEvent,
} from '../ChatConstants'
import { ChatListStore } from '../ChatListStore'
import { ChatManager } from '../client/ChatManager'
import { CHAT_CONNECTED, type ChatError } from '../client/ChatSocket'
import { relayed } from '../client/EventEmitter'
import {
  type ChatType,
  MessageDirection,
  MessageSearchDirection,
  MessageStatus,
  MessageType,
} from '../client/IMConstant'
import type { ChatMessage, MessageRecord } from '../records'
import { ConversationInfo, type ConversationOptions } from './ConversationInfo'
import {
  compareMessages,
  insert,
  isSameMessage,
  labelTimes,
  lastLabelledTime,
  type Messages,
  removeAt,
} from './messageList'
import { OUTBOX_CHANGED, type OutboxChange, outbox } from './Outbox'
import { recentChats } from './recentChats'

/** What the store needs of the list on screen. */
export interface ListHandle {
  scrollToEnd(options?: { animated?: boolean }): void
}

export interface ChatOptions extends ConversationOptions {
  listRef?: RefObject<ListHandle | null>
}

interface Receipt {
  messageId?: string
}

interface CommandMessage {
  conversationId?: string
  body?: { action?: string }
}

interface Load {
  searchDirection?: MessageSearchDirection
  /** Opens the conversation at this message. */
  targetMessage?: ChatMessage
}

const CHANGES_GROUP: (string | undefined)[] = [
  NotificationEvent.MESSAGE_ADD_GROUP_MEMBER,
  NotificationEvent.MESSAGE_REMOVE_GROUP_MEMBER,
  NotificationEvent.MESSAGE_UPDATE_GROUP_INFO,
  NotificationEvent.CUSTOMER_SERVICE_JOINED,
]

/** Receipts are worth no message to the user when they fail. */
const quietly = (call: Promise<unknown>) =>
  call.catch((error: Error) => console.warn('[ChatStore]', error.message))

/** The messages of an open conversation: its pages, and whatever arrives meanwhile. */
export abstract class MessageHistory extends ConversationInfo {
  /** Oldest first; nothing before the first page. The list and its records are replaced, never changed. */
  messages?: Messages
  /** Stands in for them until the first page has come. */
  private remembered: Messages = []
  loadingPrevPage = false
  loadingNextPage = false
  /** The screen sets it while the user reads further up: new messages then leave the list where it is. */
  isReadingBack = false
  /** The last message is the newest there is: not so in a chat that was opened at an old one. */
  isAtEnd = true
  /** The user has the chat before the eyes: only then is anything read. */
  private isSeen = true

  protected listRef?: ChatOptions['listRef']
  /** Ids that have been shown, also of messages that are gone since. */
  private messageCache = new Set<string>()
  private hasOlder = true
  /** Another page was asked for while one was loading. The list says so only once. */
  private wish?: MessageSearchDirection
  /** Arrived before the page that they belong to. */
  private early: ChatMessage[] = []
  /** Counts the conversations shown, so that late pages of another one are dropped. */
  private shown = 0
  private subscriptions: Subscription[] = []
  private isMarking = false
  private mustMark = false

  constructor({ listRef, ...options }: ChatOptions) {
    super(options)
    this.listRef = listRef
    makeObservable<this, 'remembered' | 'recollect'>(this, {
      messages: observable.ref,
      remembered: observable.ref,
      shownMessages: computed,
      loadingPrevPage: observable,
      loadingNextPage: observable,
      isReadingBack: observable,
      isAtEnd: observable,
      appendMessages: action.bound,
      onMessageDidReceive: action.bound,
      onMessageDidRecall: action.bound,
      onMessageDidRead: action.bound,
      onInsertMessage: action.bound,
      setChatTypeAndConversationId: action.bound,
      setReadingBack: action.bound,
      recollect: action,
    })
    this.recollect()
  }

  get shownMessages() {
    return this.messages ?? this.remembered
  }

  /** What the phone knows of the conversation without its server, with what has not gone out yet. */
  protected recollect() {
    const { messages } = recentChats.of(this.conversationId)
    const waiting = [...this.early, ...outbox.of(this.conversationId)]
    const added = waiting.filter((message) => !messages.some((other) => isSameMessage(other, message)))
    this.remembered = labelTimes(insert(messages, added))
  }

  /** Shows the conversation and follows it until `close`. A screen needs to call no more than these two. */
  open = async ({ targetMessage }: Pick<Load, 'targetMessage'> = {}) => {
    const events: [name: string, handle: (payload: never) => void][] = [
      [relayed('setMessageDidReceive'), this.onMessageDidReceive],
      [relayed('setMessageDidRecall'), this.onMessageDidRecall],
      [relayed('setMessageDidRead'), this.onMessageDidRead],
      [relayed('setUserDidJoinGroup'), this.getConversationInfo],
      [relayed('setUserDidLeaveGroup'), this.getConversationInfo],
      [relayed('setCmdMessageDidReceive'), this.onCommand],
      [relayed('loadMessages'), this.loadNewer],
      [EVENT_INSERT_MESSAGE, this.onInsertMessage],
    ]
    this.follow()
    for (const [name, handle] of events) this.subscriptions.push(DeviceEvents.subscribe(name, handle))
    void this.ackConversationRead()
    void this.getConversationInfo()
    if (targetMessage || !this.isLoading) await this.loadMessages({ targetMessage })
  }

  close = () => {
    for (const subscription of this.subscriptions) subscription.remove()
    this.subscriptions = []
  }

  /** Another screen may cover the chat, or the user may have put the phone away. */
  setSeen = (isSeen: boolean) => {
    const isBack = isSeen && !this.isSeen
    this.isSeen = isSeen
    if (!isBack) return
    void this.ackConversationRead()
    void this.markMessagesAsRead()
  }

  ackConversationRead = () => quietly(ChatManager.ackConversationRead(this.conversationId))

  private get isLoading() {
    return this.loadingPrevPage || this.loadingNextPage
  }

  loadMessages = async ({ searchDirection, targetMessage }: Load = {}) => {
    const { up, down } = MessageSearchDirection
    const direction = targetMessage ? down : (searchDirection ?? up)
    if (this.isLoading) {
      this.wish = direction
      return
    }
    this.follow()
    if (targetMessage) this.appendSingleMessage(targetMessage)
    const isNewer = direction === down && this.messages !== undefined
    if (this.messages && !(isNewer ? !this.isAtEnd : this.hasOlder)) return
    void this.markMessagesAsRead()
    const taken = this.messages?.filter(({ messageId }) => messageId) ?? []
    const start = (isNewer ? taken.at(-1) : taken[0])?.messageId
    await this.loadPage(start, isNewer)
    // What stands before it makes sense of a message that was searched for.
    if (targetMessage) await this.loadMessages()
  }

  private loadNewer = () => this.loadMessages({ searchDirection: MessageSearchDirection.down })

  private async loadPage(start: string | undefined, isNewer: boolean) {
    const flag = isNewer ? 'loadingNextPage' : 'loadingPrevPage'
    const { shown } = this
    const searchDirection = isNewer ? MessageSearchDirection.down : MessageSearchDirection.up
    let mustRepeat = false
    runInAction(() => {
      this[flag] = true
    })
    try {
      const count = MESSAGE_COUNT_PER_BATCH
      const page = await ChatManager.loadMessages(
        this.conversationId,
        this.type,
        start,
        count,
        searchDirection,
      )
      outbox.onArrived(page)
      if (shown !== this.shown) return
      runInAction(() => {
        if (isNewer) this.isAtEnd = page.length < count
        else this.hasOlder = page.length === count
        this.appendMessages(page, !isNewer, isNewer)
      })
    } catch (error) {
      console.warn('[ChatStore] loadMessages', (error as Error).message)
      mustRepeat = (error as ChatError).code === 'TIMEOUT'
    }
    if (shown !== this.shown) return
    runInAction(() => {
      this[flag] = false
    })
    // The list asks once for a page, and a chat must not end there because its connection was gone for a while.
    if (mustRepeat && this.subscriptions.length) return void this.loadMessages({ searchDirection })
    const { wish } = this
    this.wish = undefined
    if (wish !== undefined && this.subscriptions.length) await this.loadMessages({ searchDirection: wish })
  }

  /** Each message once and in the server's order, whichever way and however often it comes. */
  appendMessages(list: readonly MessageRecord[], prepend = false, noScroll = false) {
    if (!Array.isArray(list)) return console.warn('[ChatStore] appendMessages', typeof list)
    if (!this.messages) {
      this.messages = []
      this.place(list, prepend)
      this.place(outbox.of(this.conversationId), false)
      if (!noScroll) this.scrollToListEnd({ delayDuration: isAndroid ? DELAY_SCROLL_TO_END_ANDROID : 0 })
    } else {
      const before = this.messages
      this.place(list, prepend)
      const isBehind = !prepend && !noScroll && before !== this.messages
      if (isBehind && !this.isReadingBack) this.scrollToListEnd({ animated: true })
    }
    if (this.isAtEnd) this.placeEarly()
  }

  /** What came before the first message on show belongs to a page further up. */
  private placeEarly() {
    const first = this.messages?.find(({ messageId }) => messageId)
    const isShown = (message: ChatMessage) => !first || compareMessages(first, message) < 0
    this.place(this.early.splice(0).filter(isShown), false)
  }

  private place(list: readonly ChatMessage[], prepend: boolean) {
    let messages = this.messages ?? []
    const added: ChatMessage[] = []
    for (const message of list) {
      if (outbox.hasTakenBack(message)) continue
      const isKnown = this.isKnown(message)
      this.remember(message)
      if (!isKnown) added.push(message)
      else messages = complete(messages, message)
    }
    if (added.length) {
      const labelled = labelTimes(added, prepend ? undefined : lastLabelledTime(messages))
      messages = insert(messages, labelled)
    }
    this.messages = messages
  }

  private isKnown = ({ messageId, localSeqId }: ChatMessage) =>
    [messageId, localSeqId].some((id) => id && this.messageCache.has(id))

  /** A message that was gone shows again. */
  protected bringBack(message: ChatMessage) {
    for (const id of [message.messageId, message.localSeqId]) if (id) this.messageCache.delete(id)
    this.takeNewest([{ ...message, isPendingMessage: false, status: MessageStatus.succeed }], true)
  }

  private remember({ messageId, localSeqId }: ChatMessage) {
    for (const id of [messageId, localSeqId]) if (id) this.messageCache.add(id)
  }

  appendSingleMessage = (message: ChatMessage) =>
    runInAction(() => {
      this.empty()
      this.isAtEnd = false
      this.isReadingBack = true
      this.messages = []
      this.place([message], false)
    })

  onMessageDidReceive(list: readonly MessageRecord[]) {
    if (!Array.isArray(list)) return
    const ours = (list as MessageRecord[]).filter(
      ({ conversationId }) => conversationId === this.conversationId,
    )
    if (!ours.length) return
    this.takeNewest(ours)
    this.onMessageNotificationEvent(ours)
    const received = ours.filter(({ direction }) => direction === MessageDirection.receive)
    if (!received.length || !this.isSeen) return
    // A voice message counts as read when it has been heard.
    const read = received.filter(({ body }) => body.type !== MessageType.voice)
    if (read.length) void quietly(ChatManager.ackMessageRead(read))
    void this.markMessagesAsRead()
  }

  /** Messages that may come before the page that they belong to. */
  protected takeNewest(list: readonly ChatMessage[], noScroll = false) {
    if (this.messages && this.isAtEnd) return this.appendMessages(list, false, noScroll)
    this.early.push(...list)
    this.recollect()
  }

  /** A notice may tell that the group is another one now. */
  onMessageNotificationEvent(list: readonly MessageRecord[]) {
    if (list.some(({ ext }) => CHANGES_GROUP.includes(ext?.event))) void this.getConversationInfo()
  }

  onMessageDidRecall(list: readonly Pick<MessageRecord, 'conversationId' | 'messageId'>[]) {
    for (const { conversationId, messageId } of list) {
      if (conversationId !== this.conversationId || !messageId) continue
      // A page that was on its way must not bring it back.
      this.messageCache.add(messageId)
      const isOther = (message: ChatMessage) => message.messageId !== messageId
      this.messages = this.messages?.filter(isOther)
      this.remembered = this.remembered.filter(isOther)
      this.early = this.early.filter(isOther)
    }
  }

  /** Who has read a message has read those before it. */
  onMessageDidRead(receipts: readonly Receipt[]) {
    const ids = new Set(receipts.map(({ messageId }) => messageId))
    const last = this.messages?.findLastIndex(({ messageId }) => messageId && ids.has(messageId)) ?? -1
    if (last < 0) return
    this.messages = this.messages?.map((message, index) =>
      index > last || message.isReadAcked ? message : { ...message, isReadAcked: true },
    )
  }

  onInsertMessage(message?: MessageRecord) {
    if (message?.conversationId === this.conversationId && message.messageId)
      this.onMessageDidReceive([message])
  }

  private onCommand = ([command]: readonly CommandMessage[] = []) => {
    const isOurs = command?.conversationId === this.conversationId
    if (isOurs && command?.body?.action === 'cmd_anonymous_change') void this.getConversationInfo()
  }

  /** At most one call under way, and one after it for what has come meanwhile. */
  markMessagesAsRead = async () => {
    if (!this.isSeen) return
    ChatListStore.markRead(this.conversationId)
    this.mustMark = true
    if (this.isMarking) return
    this.isMarking = true
    while (this.mustMark) {
      this.mustMark = false
      await ChatManager.markAllMessagesAsRead(this.conversationId, this.type).catch(({ code }: ChatError) => {
        // The messages stay unread for the server, and so for the user's other phones.
        if (code === 'TIMEOUT') void ChatListStore.ask()
      })
    }
    this.isMarking = false
  }

  /** The screen goes on with another conversation. */
  setChatTypeAndConversationId(type: ChatType, conversationId: string) {
    this.type = type
    this.conversationId = conversationId
    this.groupId = conversationId
    this.empty()
    this.wish = undefined
    this.isRemovedGroup = false
    this.showCustomerServiceApplication = false
    void this.loadMessages()
  }

  setReadingBack(isReadingBack: boolean) {
    this.isReadingBack = isReadingBack
  }

  scrollToListEnd = ({ animated = false, delayDuration = 0 } = {}) => {
    const scroll = () => this.listRef?.current?.scrollToEnd({ animated })
    if (delayDuration) setTimeout(scroll, delayDuration)
    else scroll()
  }

  /** Back to the newest messages, from wherever the list has been opened. */
  showNewest = () => {
    if (this.isAtEnd) return
    runInAction(() => this.empty())
    void this.loadMessages()
  }

  protected removeMessage(message: ChatMessage, isLabelled: boolean) {
    this.remembered = this.remembered.filter((other) => other !== message)
    const index = this.messages?.indexOf(message) ?? -1
    if (!this.messages || index < 0) return
    this.messages = isLabelled
      ? removeAt(this.messages, index)
      : this.messages.filter((other) => other !== message)
  }

  private empty() {
    this.shown++
    // The list does not ask again for the older page that is dropped here.
    if (this.messages && this.loadingPrevPage) this.wish = MessageSearchDirection.up
    this.messages = undefined
    this.messageCache.clear()
    this.early = []
    this.hasOlder = true
    this.isAtEnd = true
    this.loadingPrevPage = false
    this.loadingNextPage = false
    this.recollect()
  }

  /** The connection and the outbox matter as soon as there is a message to show. */
  private follow() {
    if (this.subscriptions.length) return
    this.subscriptions.push(
      DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, (isComplete) => {
        if (!isComplete && this.messages) runInAction(() => this.empty())
        if (!this.messages && !this.isLoading) void this.loadMessages()
        // That the messages were read may have been lost with the connection.
        if (this.messages) void this.markMessagesAsRead()
        if (!isComplete || !this.isInfoCurrent) void this.getConversationInfo()
      }),
      outbox.changes.subscribe<OutboxChange>(OUTBOX_CHANGED, (change) => {
        if (change.message.conversationId === this.conversationId) this.onOutboxChange(change)
      }),
    )
  }

  protected abstract onOutboxChange(change: OutboxChange): void
}

/** Puts what the server says of a shown message over it, at the place that the server gives it. */
function complete(messages: Messages, message: ChatMessage) {
  const index = messages.findLastIndex((other) => isSameMessage(other, message))
  const known = messages[index]
  if (!known?.isPendingMessage) return messages
  const rest = messages.filter((_, position) => position !== index)
  return insert(rest, [{ ...known, ...message, isPendingMessage: message.isPendingMessage ?? false }])
}
