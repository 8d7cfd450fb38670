import { action, computed, makeObservable, observable } from 'mobx'
import { Loaded } from '@/components/page/Loaded'
import { forgetAtSignOut } from '@/core/user/userData'
import type { ChatStore } from '../ChatStore'
import type { DealSide } from './ChatOtherDataStore'
import type { CardChatMessage } from './cardMessages'
import { toCard, toPost } from './cardRecords'
import { loadDealConversation } from './dealConversation'

let signOuts = 0
forgetAtSignOut(() => {
  signOuts++
})

/** The chat of one deal: a conversation like any other, in the form that the deals write. */
export class DealChatStore {
  /** The conversation that belongs to the deal. */
  readonly order = new Loaded(loadDealConversation, () => void this.connect())
  /** Who writes. */
  side?: DealSide
  private store?: ChatStore = undefined
  /** Written before the conversation was there. */
  private waiting: CardChatMessage[] = []
  private user = signOuts

  /** Without a view it only sends. */
  constructor(readonly hasView: boolean) {
    makeObservable<this, 'store' | 'messages'>(this, {
      store: observable.ref,
      messages: computed,
      take: action,
    })
  }

  private get messages() {
    const { shownMessages = [], imUserMap } = this.store ?? {}
    return shownMessages.map((message) => toCard(message, imUserMap))
  }

  readonly State = stateOf(
    () => this.store?.conversationId ?? '',
    () => this.messages,
  )

  readonly Actions = {
    onSend: (records: readonly CardChatMessage[]) => {
      if (this.user !== signOuts) return
      this.waiting.push(...records)
      if (this.store) this.sendWaiting(this.store)
      else void this.connect()
    },
  }

  take(store: ChatStore) {
    this.store = store
    this.sendWaiting(store)
  }

  private sendWaiting(store: ChatStore) {
    for (const record of this.waiting.splice(0)) void store.post(...toPost(record))
  }

  /** The view brings the conversation along. What is written does not wait for it: the user may have left already. */
  async connect() {
    const { data } = this.order
    const isNeeded = !this.hasView || this.waiting.length > 0
    if (!data || !isNeeded) return
    const { ChatStore } = await import('../ChatStore')
    if (!this.store && this.user === signOuts) this.take(new ChatStore(data))
  }
}

/** Callers keep it, and read from it whatever is true by then. */
export const stateOf = (conversationId: () => string, messages: () => CardChatMessage[]) => ({
  get conversationId() {
    return conversationId()
  },
  /** Oldest first. */
  get messages() {
    return messages()
  },
})
