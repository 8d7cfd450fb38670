import { action, makeObservable, observable } from 'mobx'
import { clock } from '@/common/clock'
import { myChatId } from '../chatAccount'
import { ChatManager } from '../client/ChatManager'
import type { ChatError } from '../client/ChatSocket'
import { patience } from '../client/patience'
import type { Conversation, ConversationRecord, MessageRecord } from '../records'
import { areDoubtful, arrived, type RowChange, rowOf, sortConversation, wasRead } from './conversationRows'
import { type Named, nameConversations } from './nameConversations'
import { readMembers } from './names'
import { readConversations } from './readMessage'

/** For so long counts what the broker has told: nobody says that somebody has another portrait. */
const NAMES_LAST = 60 * 60_000
/** So long after the first time, it may still hear of a new group: later than the chat server does. */
const GAPS_LAST = 60_000

type Rows = readonly Conversation[]

/** The user's conversations: as the server has told them, with whatever has happened to them since. */
export class UserConversations {
  /** The newest first, with the messages that nobody has read yet. */
  rows: Rows = []
  /** The server has told them. Until then, nobody knows that there are none. */
  isTold = false

  private asking?: Promise<void>
  private mustAsk = false
  private askLater?: ReturnType<typeof setTimeout>
  private failures = 0
  /** What the broker has told of each conversation, and until when that counts. */
  private names: ReadonlyMap<string, Named> = new Map()
  private namedUntil = 0
  /** Of which it has told nothing, and until when it may still hear of them. */
  private gaps = new Map<string, number>()
  /** Has happened since the server was asked for the list, and may be missing in its answer. */
  private news: RowChange[] = []
  /** The messages that have come since then. */
  private received: MessageRecord[] = []
  /** In which conversations the server is being told that this phone has read. */
  private readings = new Map<Promise<unknown>, string>()

  constructor(private onAnswer: () => void) {
    makeObservable<this, 'take' | 'put'>(this, {
      rows: observable.ref,
      isTold: observable,
      take: action,
      put: action,
      forget: action,
    })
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
      const names = list && (await this.namesOf(list))
      // Somebody else uses the phone by now.
      if (news !== this.news) return
      // What has been read and what is new counts, also while nobody tells names.
      if (list && (names || this.names.size)) this.take(list, names ?? this.names)
      if (names) {
        this.failures = 0
        this.onAnswer()
      } else this.askLater ??= setTimeout(this.askAgain, patience(++this.failures))
    } while (this.mustAsk)
    this.asking = undefined
  }

  private askAgain = () => {
    this.askLater = undefined
    void this.ask()
  }

  /** The broker tells of all at once, and is only asked when there is something that it has not told. */
  private async namesOf(list: readonly ConversationRecord[]) {
    const isNamed = ({ conversationId }: ConversationRecord) => this.names.has(conversationId)
    if (clock() < this.namedUntil && list.every(isNamed)) return this.names
    // Who doubts them from now on has the broker asked once more.
    this.namedUntil = clock() + NAMES_LAST
    // At the start, the account is only known once the server has let it in.
    const names = await nameConversations(list, myChatId())
    if (names) this.awaitNames(list.filter(({ conversationId }) => !names.get(conversationId)?.messageInfo))
    else this.doubtNames()
    return names
  }

  /** They are asked for once more, and then no sooner than all others. */
  private awaitNames(nameless: readonly ConversationRecord[]) {
    const now = clock()
    for (const { conversationId } of nameless) {
      const until = this.gaps.get(conversationId) ?? now + GAPS_LAST
      this.gaps.set(conversationId, until)
      if (until > now) this.namedUntil = Math.min(this.namedUntil, until)
    }
  }

  /** The last question had no answer. */
  get isBehind() {
    return this.failures > 0
  }

  /** Somebody has another name, or there are other members. */
  doubtNames() {
    this.namedUntil = 0
  }

  private take(list: readonly ConversationRecord[], names: ReadonlyMap<string, Named>) {
    const rows: Rows = list.map((record) => ({ ...rowOf(record), ...names.get(record.conversationId) }))
    this.names = names
    this.put(this.news.reduce((changed, change) => change(changed), rows))
    // A chat may have been empty when the server answered.
    if (this.areUnclear(this.received, rows)) this.mustAsk = true
    this.isTold = true
  }

  /** What the phone knows, until the server has answered. */
  remember(rows?: Rows) {
    const known = readConversations(rows).map(({ messageInfo, ...row }) => ({
      ...row,
      ...(messageInfo && { messageInfo: readMembers(messageInfo) }),
    }))
    if (!known.length || this.rows.length) return
    // They count until the broker tells them anew.
    this.names = new Map(
      known.map(({ conversationId, messageInfo, messageUserInfos }) => [
        conversationId,
        { messageInfo, messageUserInfos },
      ]),
    )
    this.put(known)
  }

  private put(rows: Rows) {
    this.rows = sortConversation([...rows])
  }

  /** Whether only the server knows their chats, or has counted them. */
  private areUnclear(messages: readonly MessageRecord[], counted: Rows) {
    const known = new Set(this.rows.map(({ conversationId }) => conversationId))
    return messages.some(({ conversationId }) => !known.has(conversationId)) || areDoubtful(messages, counted)
  }

  change(change: RowChange) {
    if (this.asking) this.news.push(change)
    this.put(change(this.rows))
  }

  /** The rows follow each message at once, without asking the server for all of them. */
  receive(messages: readonly MessageRecord[]) {
    const mustAsk = !this.asking && this.areUnclear(messages, this.rows)
    this.received.push(...messages)
    this.change(arrived(messages))
    if (mustAsk) void this.ask()
  }

  private unreadIn(conversationId: string) {
    return this.rows.find((row) => row.conversationId === conversationId)?.unreadMessagesCount
  }

  markRead(conversationId: string) {
    if (this.unreadIn(conversationId) || this.asking) this.change(wasRead(conversationId))
  }

  /** When the server does not hear of it, the messages stay unread for it, and so for the user's other phones. */
  async tellRead(conversationId: string, telling: Promise<unknown>) {
    this.readings.set(telling, conversationId)
    await telling.catch(({ code, message }: ChatError) => {
      console.warn('[ChatStore]', message)
      if (code === 'TIMEOUT') void this.ask()
    })
    this.readings.delete(telling)
  }

  /**
   * A phone of the user has read or deleted something; what exactly, no server has to say. A server that tells this phone of
   * its own reading, too, does so once for each. That is no news, unless something has come since, or an answer is on its way.
   */
  onRead = () => {
    const [own] = this.readings
    if (own) this.readings.delete(own[0])
    if (!own || this.asking || this.unreadIn(own[1])) void this.ask()
  }

  forget() {
    clearTimeout(this.askLater)
    this.askLater = undefined
    this.asking = undefined
    this.failures = 0
    this.names = new Map()
    this.gaps.clear()
    this.news = []
    this.rows = []
    this.isTold = false
  }
}
