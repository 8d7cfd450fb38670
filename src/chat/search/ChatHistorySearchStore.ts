/*
 * Keeps the state of the search and turns the answers into the sections of a list. A search asks
 * for contacts and messages together, and its answer replaces found as a whole; searchResultArr is
 * derived from that, contacts first. The key is stored with the data it was asked for, so the old
 * hits keep their own highlighting while a new search runs. Clearing, which also happens at
 * sign-out, cancels the running search.
 */
import { makeAutoObservable, observable, runInAction } from 'mobx'
import { latest } from '@/common/latest'
import { isDone } from '@/core/request/ErrorCode'
import { forgetAtSignOut } from '@/core/user/userData'
import { translate } from '@/i18n/translate'
import { NotificationEvent } from '../ChatConstants'
import { ChatListStore, sortConversation } from '../ChatListStore'
import { myChatId } from '../chatAccount'
import { Client } from '../client/Client'
import { MessageSearchDirection } from '../client/IMConstant'
import { IMBrokerApi } from '../IMBrokerApi'
import type { ChatUser, Conversation, MessageRecord } from '../records'
import type { ContactRecord } from './ContactCell'
import { findContacts } from './findContacts'

const MOST = 500

export type SearchSection =
  | { sectionType: 'Contacts'; sectionTitle: string; data: ContactRecord[] }
  | { sectionType?: undefined; sectionTitle: string; data: Conversation[] }

/**
 * The contacts are all fetched and narrowed down on the phone; the messages are asked for by
 * keyword.
 */
const find = latest((searchKey: string) => {
  const userName = myChatId()
  return Promise.all([
    IMBrokerApi.getIMUserContacts(userName),
    Client.loadMessagesWithKeyword({
      keywords: searchKey,
      searchKeyWord: searchKey,
      timestamp: -1,
      count: MOST,
      searchDirection: MessageSearchDirection.down,
      userName,
    }),
  ])
})

const holds = (text: string | undefined, searchKey: string) =>
  Boolean(text?.toLowerCase().includes(searchKey.toLowerCase()))

const isNotice = ({ ext }: MessageRecord) => Boolean(ext?.event && ext.event in NotificationEvent)

function contactSection(contacts: ChatUser[], searchKey: string): SearchSection[] {
  const data = findContacts(contacts, searchKey)
  return data.length ? [{ sectionType: 'Contacts', sectionTitle: translate('IM_Contacts'), data }] : []
}

/** One hit for each message, drawn like the conversation in which it stands. */
function historySection(messages: MessageRecord[], searchKey: string): SearchSection[] {
  // The hits are checked once more against their visible text, and notices of the system are left
  // out.
  const data = messages
    .filter((message) => !isNotice(message) && holds(message.body?.text, searchKey))
    .map((latestMessage): Conversation => {
      const { conversationId, chatType: type } = latestMessage
      const known = ChatListStore.conversationArr.find((row) => row.conversationId === conversationId)
      // A chat that is not in the list gives undefined, which spreads to nothing, so the row still
      // has the fields below. They come last because latestMessage must be the hit here, not the
      // newest message of the chat.
      return { ...known, latestMessage, type, conversationId, searchKey }
    })
  const sectionTitle = translate('IM_Conversation_list_chat_history')
  return data.length ? [{ sectionTitle, data: sortConversation(data) }] : []
}

const nothing = { searchKey: '', people: [] as ChatUser[], messages: [] as MessageRecord[] }

/** Searches the contacts and all messages of the user. */
class ChatHistorySearch {
  searchKey = ''
  isSearching = false
  hasFailed = false
  private found = nothing

  constructor() {
    // With ref, only replacing found is noticed, and the answers in it are not made observable.
    // Thanks to autoBind, methods can be handed over as plain functions.
    makeAutoObservable<this, 'found'>(this, { found: observable.ref }, { autoBind: true })
    forgetAtSignOut(this.clearSearchBox)
  }

  get searchResultArr() {
    const { searchKey, people, messages } = this.found
    return [...contactSection(people, searchKey), ...historySection(messages, searchKey)]
  }

  setSearchKey(searchKey: string) {
    this.searchKey = searchKey
  }

  async onSearch(text = '') {
    const searchKey = text.trim()
    // Trimmed first, so ' rope ' after 'rope' does not search again.
    if (searchKey === this.searchKey) return
    if (!searchKey) return this.clearSearchBox()
    this.searchKey = searchKey
    this.isSearching = true
    const answers = await find(searchKey)
    // A newer search or a clearing has taken over. It has already set the flags, so they must not
    // be touched here.
    if (!answers) return
    const [contacts, messages] = answers
    runInAction(() => {
      this.isSearching = false
      // Only the messages decide about failure. If just the contacts fail, their section is
      // missing.
      this.hasFailed = !isDone(messages)
      if (this.hasFailed) return
      const people = isDone(contacts) ? (contacts.data ?? []) : []
      this.found = { searchKey, people, messages: messages.data ?? [] }
    })
  }

  /** The same search once more, after it has failed. */
  retry() {
    const { searchKey } = this
    // Otherwise onSearch would take the key for the one already searched for and return.
    this.searchKey = ''
    return this.onSearch(searchKey)
  }

  clearSearchBox() {
    // Without this, an answer still under way would fill the emptied store again.
    find.cancel()
    this.searchKey = ''
    this.found = nothing
    this.isSearching = false
    this.hasFailed = false
  }
}

export const ChatHistorySearchStore = new ChatHistorySearch()
