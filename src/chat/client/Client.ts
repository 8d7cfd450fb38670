import { send, withIds } from '@/core/api/calls'
import { IM_AppKey } from '@/core/settings/ApiEndpoints'
import { paths } from '../endpoints'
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
  getAllConversations: (username: string) =>
    send<ConversationRecord[]>(withIds(paths.imServerAllConversationsList, username, IM_AppKey)),
  deleteConversation: (body: { conversationId: string; userName: string }) =>
    send(paths.imServerConversationRemove, body),
  loadMessagesWithKeyword: (body: MessageSearch) =>
    send<MessageRecord[]>(paths.imServerConversationMessageSearch, body, { loading: false }),
}
