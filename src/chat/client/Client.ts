import { serverApi } from '@/core/request/serverApi'
import { IM_AppKey, IM_HTTP_URL } from '@/core/settings/ApiEndpoints'
import {
  imServerAllConversationsList,
  imServerConversationMessageSearch,
  imServerConversationRemove,
  imServerLogin,
} from '../endpoints'
import type { ConversationRecord, MessageRecord } from '../records'

const api = serverApi(IM_HTTP_URL)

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
  login: (params: object) => api.post(imServerLogin, params),
  getAllConversations: (username: string) =>
    api.get<ConversationRecord[]>(`${imServerAllConversationsList}?username=${username}&appKey=${IM_AppKey}`),
  deleteConversation: (body: { conversationId: string; userName: string }) =>
    api.post(imServerConversationRemove, body),
  loadMessagesWithKeyword: (body: MessageSearch) =>
    api.post<MessageRecord[]>(imServerConversationMessageSearch, body, { loading: false }),
}
