// What was written before the last restart goes out with the first connection, and the last chats open at once.
import './messages/Outbox'
import './messages/recentChats'

export * from './ChatConstants'
export { ChatListStore, sortConversation } from './ChatListStore'
export { openPush } from './centre/openPush'
export { myChatId } from './chatAccount'
export { ConversationStore } from './deals/ConversationStore'
export { loadCard, loadServiceOrder } from './deals/cardServices'
export type { DealChats } from './deals/DealChats'
export { openEnquiryChat } from './deals/enquiryChat'
export {
  findAccount,
  findPartner,
  findService,
  groupOf,
  knownService,
  me,
  refuse,
  warn,
} from './deals/parties'
export {
  ChatButtonStore,
  ChatOtherDataStore,
  ConversationList,
  DealChatScreen,
  EmbeddedChatView,
} from './embedded'
export type { DealParams } from './embedded/dealConversation'
export { onOthersMessage, useDealReader } from './embedded/useDealReader'
export { IMBrokerApi } from './IMBrokerApi'
export { InputBar } from './input/InputBar'
export { type Draft, MessageInput } from './input/MessageInput'
export {
  businessOfLine,
  type DealInChatProps,
  type LineInChat,
  type NotificationTarget,
  setLinesInChat,
} from './lines'
export { OUTBOX_CHANGED, type OutboxChange, outbox } from './messages/Outbox'
export { shownText } from './messages/readMessage'
export {
  JPushTypeEnum,
  jPushInfo,
  NotificationStore,
  NotificationTypeEnum,
  setJPushInfo,
} from './notifications/NotificationStore'
export { type ChatParams, openChat } from './openChat'
export type { ChatCard, ChatUser } from './records'
export { chatStore, contactStore, conversationStore } from './rootStores'
