import { action, makeObservable, observable, runInAction } from 'mobx'
import { MESSAGE_COUNT_PER_BATCH } from '../ChatConstants'
import { ChatManager } from '../client/ChatManager'
import type { ChatError } from '../client/ChatSocket'
import { MessageSearchDirection } from '../client/IMConstant'
import type { ChatMessage } from '../records'
import { outbox } from './Outbox'
import type { ShownMessages } from './ShownMessages'

export interface Load {
  searchDirection?: MessageSearchDirection
  /** Opens the conversation at this message. */
  targetMessage?: ChatMessage
}

/** Fetches the messages of a conversation page by page, in both directions. */
export class MessagePages {
  loadingPrevPage = false
  loadingNextPage = false
  /** There may be older messages than those on show. */
  hasOlder = true
  /** The server has answered since the list began anew. */
  hasCome = false
  /** Another page was asked for while one was loading. The list says so only once. */
  private wish?: MessageSearchDirection
  /** Counts the conversations shown, so that late pages of another one are dropped. */
  private shown = 0
  /** Somebody still looks: what has failed is worth another try. */
  private isWanted = false

  constructor(
    private chat: ShownMessages,
    private onPage: (isFirst: boolean) => void,
  ) {
    makeObservable(this, {
      loadingPrevPage: observable,
      loadingNextPage: observable,
      hasOlder: observable,
      startAnew: action.bound,
    })
  }

  get isLoading() {
    return this.loadingPrevPage || this.loadingNextPage
  }

  load = async ({ searchDirection, targetMessage }: Load = {}) => {
    const { chat } = this
    const { up, down } = MessageSearchDirection
    const direction = targetMessage ? down : (searchDirection ?? up)
    if (this.isLoading) {
      this.wish = direction
      return
    }
    this.isWanted = true
    if (targetMessage) this.startAnew(targetMessage)
    const isNewer = direction === down && chat.messages !== undefined
    if (chat.messages && !(isNewer ? !chat.isAtEnd : this.hasOlder)) return
    const taken = chat.messages?.filter(({ messageId }) => messageId) ?? []
    await this.loadPage((isNewer ? taken.at(-1) : taken[0])?.messageId, isNewer)
    // What stands before it makes sense of a message that was searched for.
    if (targetMessage) await this.load()
  }

  stop() {
    this.isWanted = false
  }

  /** With the newest messages, or at one of them. */
  startAnew(targetMessage?: ChatMessage) {
    this.shown++
    // The list does not ask again for the older page that is dropped here.
    if (this.chat.messages && this.loadingPrevPage) this.wish = MessageSearchDirection.up
    this.hasOlder = true
    this.hasCome = false
    this.loadingPrevPage = false
    this.loadingNextPage = false
    this.chat.clearMessages()
    if (targetMessage) this.chat.showAlone(targetMessage)
  }

  /** Another conversation has wishes of its own. */
  forgetWish() {
    this.wish = undefined
  }

  private async loadPage(start: string | undefined, isNewer: boolean) {
    const { chat, shown } = this
    const flag = isNewer ? 'loadingNextPage' : 'loadingPrevPage'
    const searchDirection = isNewer ? MessageSearchDirection.down : MessageSearchDirection.up
    let mustRepeat = false
    runInAction(() => {
      this[flag] = true
    })
    try {
      const { conversationId, type } = chat
      const page = await ChatManager.loadMessages(conversationId, type, start, undefined, searchDirection)
      outbox.onArrived(page)
      if (shown !== this.shown) return
      runInAction(() => {
        const hasNews = chat.takePage(page, isNewer)
        const isShort = !start && page.length < MESSAGE_COUNT_PER_BATCH
        if (!isNewer) this.hasOlder = hasNews && !isShort
        if (hasNews && isShort) void this.lookFurther(page[0]?.messageId)
      })
      const isFirst = !this.hasCome
      this.hasCome = true
      // Whoever has left meanwhile has not seen it.
      if (this.isWanted) this.onPage(isFirst)
    } catch (error) {
      console.warn('[ChatStore] loadMessages', (error as Error).message)
      mustRepeat = (error as ChatError).code === 'TIMEOUT'
    }
    if (shown !== this.shown) return
    runInAction(() => {
      this[flag] = false
    })
    // The list asks once for a page, and a chat must not end there because its connection was gone for a while.
    if (mustRepeat && this.isWanted) return void this.load({ searchDirection })
    const { wish } = this
    this.wish = undefined
    if (wish !== undefined && this.isWanted) await this.load({ searchDirection: wish })
  }

  /** A short chat is mostly all there is: nobody is offered older messages before the server has named some. */
  private async lookFurther(oldest?: string) {
    const { chat, shown } = this
    const page = await ChatManager.loadMessages(chat.conversationId, chat.type, oldest).catch(() => undefined)
    if (shown !== this.shown) return
    runInAction(() => {
      this.hasOlder = !page || chat.takePage(page, false)
    })
  }
}
