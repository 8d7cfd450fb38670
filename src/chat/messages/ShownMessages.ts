import { action, computed, makeObservable, observable } from 'mobx'
import type { RefObject } from 'react'
import { isAndroid } from '@/platform/system'
import { DELAY_SCROLL_TO_END_ANDROID } from '../ChatConstants'
import { MessageStatus } from '../client/IMConstant'
import type { ChatMessage, MessageRecord } from '../records'
import { ConversationInfo, type ConversationOptions } from './ConversationInfo'
import {
  compareMessages,
  insert,
  insertOlder,
  isSameMessage,
  labelTimes,
  lastLabelledTime,
  type Messages,
  removeAt,
  withReadMarks,
} from './messageList'
import { outbox } from './Outbox'
import { recentChats } from './recentChats'

/** What the store needs of the list on screen. */
export interface ListHandle {
  scrollToEnd(options?: { animated?: boolean }): void
}

export interface ChatOptions extends ConversationOptions {
  listRef?: RefObject<ListHandle | null>
}

/** The messages on show: each once and in the server's order, whichever way and however often it comes. */
export class ShownMessages extends ConversationInfo {
  /** Oldest first; nothing before the first page. The list and its records are replaced, never changed. */
  messages?: Messages
  /** Stands in for them until the first page has come. */
  private remembered: Messages = []
  /** The screen sets it while the user reads further up: new messages then leave the list where it is. */
  isReadingBack = false
  /** The last message is the newest there is: not so in a chat that was opened at an old one. */
  isAtEnd = true

  private listRef?: ChatOptions['listRef']
  /** Ids that have been shown, also of messages that are gone since. */
  private messageCache = new Set<string>()
  /** Arrived before the page that they belong to. */
  private early: ChatMessage[] = []

  constructor({ listRef, ...options }: ChatOptions) {
    super(options)
    this.listRef = listRef
    makeObservable<this, 'remembered' | 'recollect'>(this, {
      messages: observable.ref,
      remembered: observable.ref,
      shownMessages: computed,
      isReadingBack: observable,
      isAtEnd: observable,
      appendMessages: action.bound,
      takePage: action.bound,
      setTargetMessage: action.bound,
      showAlone: action.bound,
      setReadingBack: action.bound,
      recollect: action,
    })
    this.recollect()
  }

  get shownMessages() {
    return this.messages ?? this.remembered
  }

  /** What the phone knows of the conversation without its server, with what has not gone out yet. */
  private recollect() {
    const { messages } = recentChats.of(this.conversationId)
    const waiting = [...this.early, ...outbox.of(this.conversationId)]
    const added = waiting.filter((message) => !messages.some((other) => isSameMessage(other, message)))
    this.remembered = labelTimes(insert(messages, added))
  }

  appendMessages(list: readonly MessageRecord[], prepend = false, noScroll = false) {
    if (!Array.isArray(list)) return console.warn('[ChatStore] appendMessages', typeof list)
    if (!this.messages) {
      this.messages = []
      this.place(list, prepend)
      this.place(outbox.of(this.conversationId))
      if (!noScroll) this.scrollToListEnd({ delayDuration: isAndroid ? DELAY_SCROLL_TO_END_ANDROID : 0 })
    } else {
      const before = this.messages
      this.place(list, prepend)
      const isBehind = !prepend && !noScroll && before !== this.messages
      if (isBehind && !this.isReadingBack) this.scrollToListEnd({ animated: true })
    }
    if (this.isAtEnd) this.placeEarly()
  }

  /** Answers whether the page has brought anything. How long it is says nothing: servers leave out what was deleted. */
  takePage(page: readonly MessageRecord[], isNewer: boolean) {
    const isKnown = (message: ChatMessage) =>
      outbox.hasTakenBack(message) || idsOf(message).some((id) => this.messageCache.has(id))
    const hasNews = !page.every(isKnown)
    if (isNewer && !hasNews) this.isAtEnd = true
    this.appendMessages(page, !isNewer, isNewer)
    return hasNews
  }

  /** Messages that may come before the page that they belong to. */
  protected takeNewest(list: readonly ChatMessage[], noScroll = false) {
    if (this.messages && this.isAtEnd) return this.appendMessages(list, false, noScroll)
    this.early.push(...list)
    this.recollect()
  }

  /** Puts what has become of a message that was written here in its place. */
  setTargetMessage(message: ChatMessage) {
    if (message.messageId) this.takeNewest([message], true)
    else if (this.messages) this.appendMessages([message], false, true)
    else this.recollect()
  }

  /** Opens the conversation at this message. What follows it comes page by page. */
  showAlone(message: ChatMessage) {
    this.isAtEnd = false
    this.isReadingBack = true
    this.messages = []
    this.place([message])
  }

  /** What came before the first message on show belongs to a page further up. */
  private placeEarly() {
    const first = this.messages?.find(({ messageId }) => messageId)
    const isShown = (message: ChatMessage) => !first || compareMessages(first, message) <= 0
    this.place(this.early.splice(0).filter(isShown))
  }

  private place(list: readonly ChatMessage[], isOlder = false) {
    let messages = this.messages ?? []
    const added: ChatMessage[] = []
    for (const message of list) {
      if (outbox.hasTakenBack(message)) continue
      const ids = idsOf(message)
      const isKnown = ids.some((id) => this.messageCache.has(id))
      for (const id of ids) this.messageCache.add(id)
      if (isKnown) messages = complete(messages, message)
      else added.push(message)
    }
    if (added.length) {
      const labelled = labelTimes(added, isOlder ? undefined : lastLabelledTime(messages))
      messages = isOlder ? insertOlder(messages, labelled) : insert(messages, labelled)
    }
    this.messages = withReadMarks(messages, this.isSeen)
  }

  /**
   * The server tells it once, and not again with the messages. An answer is no proof: it may have been written before
   * the message could be read.
   */
  private isSeen = ({ timestamp, messageId }: ChatMessage) =>
    messageId !== undefined && timestamp <= recentChats.of(this.conversationId).readTo

  /** A message that was gone shows again. */
  protected bringBack(message: ChatMessage) {
    for (const id of idsOf(message)) this.messageCache.delete(id)
    this.takeNewest([{ ...message, isPendingMessage: false, status: MessageStatus.succeed }], true)
  }

  protected removeMessage(message: ChatMessage, isLabelled: boolean) {
    this.remembered = this.remembered.filter((other) => other !== message)
    const index = this.messages?.indexOf(message) ?? -1
    if (!this.messages || index < 0) return
    this.messages = isLabelled
      ? removeAt(this.messages, index)
      : this.messages.filter((other) => other !== message)
  }

  /** Gone for everybody: a page that was on its way must not bring it back. */
  protected strike(messageId: string) {
    this.messageCache.add(messageId)
    const isOther = (message: ChatMessage) => message.messageId !== messageId
    this.messages = this.messages?.filter(isOther)
    this.remembered = this.remembered.filter(isOther)
    this.early = this.early.filter(isOther)
  }

  clearMessages() {
    this.messages = undefined
    this.messageCache.clear()
    this.early = []
    this.isAtEnd = true
    this.recollect()
  }

  setReadingBack(isReadingBack: boolean) {
    this.isReadingBack = isReadingBack
  }

  scrollToListEnd = ({ animated = false, delayDuration = 0 } = {}) => {
    const scroll = () => this.listRef?.current?.scrollToEnd({ animated })
    if (delayDuration) setTimeout(scroll, delayDuration)
    else scroll()
  }
}

const idsOf = ({ messageId, localSeqId }: ChatMessage) =>
  [messageId, localSeqId].filter((id): id is string => Boolean(id))

/** Puts what the server says of a shown message over it, at the place that the server gives it. */
function complete(messages: Messages, message: ChatMessage) {
  const index = messages.findLastIndex((other) => isSameMessage(other, message))
  const known = messages[index]
  if (!known?.isPendingMessage) return messages
  const rest = removeAt(messages, index)
  const { status = known.status, isPendingMessage = false } = message
  const now = { ...known, ...message, status, isPendingMessage, shouldShowTime: false }
  // One that is sent again goes to the end, where its old time would be wrong.
  const before = rest.filter((other) => compareMessages(other, now) <= 0)
  return insert(rest, labelTimes([now], lastLabelledTime(before)))
}
