import { action, makeObservable, observable, reaction, runInAction } from 'mobx'
import { DeviceEvents, type Subscription } from '@/core/events/Emitter'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { MESSAGE_COUNT_PER_BATCH } from '../ChatConstants'
import { ChatManager } from '../client/ChatManager'
import { CHAT_CONNECTED, type ChatError } from '../client/ChatSocket'
import { type ChatType, MessageSearchDirection } from '../client/IMConstant'
import type { ChatMessage } from '../records'
import { OUTBOX_CHANGED, type OutboxChange, outbox } from './Outbox'
import { ReadMarks } from './ReadMarks'
import { type ChatOptions, ShownMessages } from './ShownMessages'

interface Load {
  searchDirection?: MessageSearchDirection
  /** Opens the conversation at this message. */
  targetMessage?: ChatMessage
}

/** Fetches the messages of a conversation page by page, in both directions. */
export abstract class MessagePages extends ShownMessages {
  loadingPrevPage = false
  loadingNextPage = false
  /** There may be older messages than those on show. */
  hasOlder = true
  /** Another page was asked for while one was loading. The list says so only once. */
  private wish?: MessageSearchDirection
  /** Counts the conversations shown, so that late pages of another one are dropped. */
  private shown = 0
  protected subscriptions: Subscription[] = []
  protected readonly reading = new ReadMarks(this)

  constructor(options: ChatOptions) {
    super(options)
    makeObservable(this, {
      loadingPrevPage: observable,
      loadingNextPage: observable,
      hasOlder: observable,
      setChatTypeAndConversationId: action.bound,
    })
  }

  markMessagesAsRead = () => this.reading.markAll()

  protected get isLoading() {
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
      const { conversationId, type } = this
      const page = await ChatManager.loadMessages(conversationId, type, start, count, searchDirection)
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

  appendSingleMessage = (message: ChatMessage) =>
    runInAction(() => {
      this.empty()
      this.isAtEnd = false
      this.isReadingBack = true
      this.messages = []
      this.place([message], false)
    })

  /** Back to the newest messages, from wherever the list has been opened. */
  showNewest = () => {
    if (this.isAtEnd) return
    runInAction(() => this.empty())
    void this.loadMessages()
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

  private empty() {
    this.shown++
    // The list does not ask again for the older page that is dropped here.
    if (this.messages && this.loadingPrevPage) this.wish = MessageSearchDirection.up
    this.hasOlder = true
    this.loadingPrevPage = false
    this.loadingNextPage = false
    this.clearMessages()
  }

  /** The connection and the outbox matter as soon as there is a message to show. */
  protected follow() {
    if (this.subscriptions.length) return
    this.subscriptions.push(
      DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, (isComplete) => {
        if (!isComplete && this.messages) runInAction(() => this.empty())
        if (!this.messages && !this.isLoading) void this.loadMessages()
        // That the messages were read may have been lost with the connection.
        if (this.messages) void this.markMessagesAsRead()
        if (!isComplete || !this.isInfoCurrent) void this.getConversationInfo()
      }),
      {
        // A short dead spot can leave the connection alive, while the question who takes part has failed.
        remove: reaction(
          () => AppStatusStore.serverReachable,
          (isBack) => isBack && !this.isInfoCurrent && void this.getConversationInfo(),
        ),
      },
      outbox.changes.subscribe<OutboxChange>(OUTBOX_CHANGED, (change) => {
        if (change.message.conversationId === this.conversationId) this.onOutboxChange(change)
      }),
    )
  }

  protected abstract onOutboxChange(change: OutboxChange): void
}
