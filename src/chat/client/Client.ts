/*
 * Passes login, conversation and message search calls to the chat server through `send`, and keeps
 * no state between them. Listing and searching run the records in the answer through the readers
 * of `readMessage` first, while login and deletion hand back what `send` gives. The remaining
 * methods reach no server.
 */
import { send, withIds } from '@/core/api/calls'
import { IM_AppKey } from '@/core/settings/ApiEndpoints'
import { paths } from '../endpoints'
import { readConversations, readMessages } from '../messages/readMessage'
import type { ConversationRecord, MessageRecord } from '../records'

export interface MessageSearch {
  keywords: string
  searchKeyWord: string
  /** -1 for the newest on. */
  timestamp: number
  count: number
  searchDirection: number
  userName: string
}

/** What the chat server does over HTTP. */
export const Client = {
  login: (params: object) => send(paths.imServerLogin, params),
  async getAllConversations(username: string) {
    // User and app key become part of the operation itself, so `send` gets no parameters here.
    const operation = withIds(paths.imServerAllConversationsList, username, IM_AppKey)
    const answer = await send<ConversationRecord[]>(operation)
    // The order matters: `data` after the spread replaces the raw records, and the answer's other
    // fields stay as they came.
    return { ...answer, data: readConversations(answer.data) }
  },
  deleteConversation: (body: { conversationId: string; userName: string }) =>
    send(paths.imServerConversationRemove, body),
  async loadMessagesWithKeyword(body: MessageSearch) {
    const call = { loading: false }
    const answer = await send<MessageRecord[]>(paths.imServerConversationMessageSearch, body, call)
    return { ...answer, data: readMessages(answer.data) }
  },

  // A chat kit of the phone would do these.
  logout(_value?: unknown) {},
  setApnsDisplayStyle(_style?: unknown) {},
  notifyJSDidLoad() {},
  initWithAppKey: (_key: string) => console.log('[im_sdk] IMClientManager initWithAppKey-----------------'),
}
