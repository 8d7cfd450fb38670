import { makeAutoObservable, observable } from 'mobx'
import { myChatId } from '../chatAccount'
import { ChatManager } from '../client/ChatManager'
import type { ChatUser, Conversation, MessageRecord } from '../records'
import { areDoubtful, arrived, type RowChange, sortConversation, wasRead } from './conversationRows'
import { nameConversations } from './nameConversations'
import { readMembers } from './names'
import { readConversations } from './readMessage'

const BETWEEN_TRIES = 5000

/** The user's conversations: as the server has told them, with whatever has happened to them since. */
export class UserConversations {
  /** The newest first, with the messages that nobody has read yet. */
  rows: readonly Conversation[] = []
  /** The partners of single chats. */
  partners: ChatUser[] = []
  /** The server has told them. Until then, nobody knows that there are none. */
  isTold = false

  private asking?: Promise<void>
  private mustAsk = false
  private askLater?: ReturnType<typeof setTimeout>
  /** Has happened since the server was asked for the list, and may be missing in its answer. */
  private news: RowChange[] = []
  /** The messages that have come since then. */
  private received: MessageRecord[] = []

  constructor(private onAnswer: () => void) {
    makeAutoObservable<this, 'asking' | 'mustAsk' | 'askLater' | 'news' | 'received' | 'onAnswer'>(
      this,
      {
        rows: observable.ref,
        partners: observable.ref,
        asking: false,
        mustAsk: false,
        askLater: false,
        news: false,
        received: false,
        onAnswer: false,
      },
      { autoBind: true },
    )
  }

  /** One question is under way at most, and one after it for what has changed meanwhile. */
  ask() {
    this.mustAsk = true
    this.asking ??= this.askWhileNeeded()
    return this.asking
  }

  private async askWhileNeeded() {
    let news: RowChange[]
    do {
      this.mustAsk = false
      news = this.news = []
      this.received = []
      const list = await ChatManager.getAllConversations().catch(() => undefined)
      // At the start, the account is only known once the server has let it in.
      const named = list && (await nameConversations(list, myChatId()))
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
    this.put(this.news.reduce((changed, change) => change(changed), rows))
    // A chat may have been empty when the server answered.
    const isMissing = ({ conversationId }: MessageRecord) => !this.has(conversationId)
    if (this.received.some(isMissing) || areDoubtful(this.received, rows)) this.mustAsk = true
    this.partners = partners
    this.isTold = true
    this.onAnswer()
  }

  /** What the phone knows, until the server has answered. */
  remember(rows?: readonly Conversation[]) {
    const known = readConversations(rows).map(({ messageInfo, ...row }) => ({
      ...row,
      ...(messageInfo && { messageInfo: readMembers(messageInfo) }),
    }))
    if (known.length && !this.rows.length) this.put(known)
  }

  private put(rows: readonly Conversation[]) {
    this.rows = sortConversation([...rows])
  }

  has(conversationId: string) {
    return this.rows.some((row) => row.conversationId === conversationId)
  }

  change(change: RowChange) {
    if (this.asking) this.news.push(change)
    this.put(change(this.rows))
  }

  /** The rows follow each message at once, without asking the server for all of them. */
  receive(messages: readonly MessageRecord[]) {
    const mustAsk = !this.asking && areDoubtful(messages, this.rows)
    this.received.push(...messages)
    this.change(arrived(messages))
    if (mustAsk) void this.ask()
  }

  markRead(conversationId: string) {
    const row = this.rows.find((other) => other.conversationId === conversationId)
    if (row?.unreadMessagesCount || this.asking) this.change(wasRead(conversationId))
  }

  forget() {
    clearTimeout(this.askLater)
    this.askLater = undefined
    this.asking = undefined
    this.news = []
    this.rows = []
    this.partners = []
    this.isTold = false
  }
}
