import { randomUUID } from 'expo-crypto'

const describe = (uri: string, body: object) => ({ id: randomUUID(), uri, body: JSON.stringify(body) })

/** Requests to the chat service as the websocket proxy takes them. */
export const ChatRequestDescriptors = {
  loadConvsMessage: (userId: string, conversationId: string, size: number, startId?: string) =>
    describe('/im/message/list/v2', { userId, conversationId, size, startId }),
  sendMessage: (message: object) => describe('/im/message/send/v2', message),
  loadConversation: (userId: string, conversationId?: string, keyword?: string) =>
    describe('/im/conversation/select/v2', { userId, conversationId, keyword }),
  loadConversationV3: (userId: string, conversationId?: string, keyword?: string, further: object = {}) =>
    describe('/im/conversation/select/v3', { userId, conversationId, keyword, ...further }),
  fetchMallConversation: (companyId: string, token: string) =>
    describe('/im/conversation/mall/create', { companyId, token }),
  fetchOrderConversation: (supplyId: string, token: string) =>
    describe('/im/conversation/create', { supplyId, token }),
}
