import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { MessagesParams } from './centre/ChatSystemPromotionScreen'
import type { Notification } from './centre/notificationTargets'
import type { SelectMembersParams } from './contacts/SelectMembersStore'
import type { DealPhotosParams } from './embedded/DealPhotosScreen'
import type { HeadingParams } from './embedded/EmbeddedChatScreen'
import type { DealParams } from './embedded/EmbeddedChatView'
import type { ForwardParams } from './forward/IMTransmitSelectMembersScreen'
import type { InfoParams } from './groups/ChatGroupInfoScreen'
import type { ChatGroupStore } from './groups/ChatGroupStore'
import type { HistoryParams } from './history/ChatHistoryScreen'
import type { ChatParams } from './openChat'
import type { ReportParams } from './report/ChatReportScreen'

interface ChatRoutes {
  ChatScreen: ChatParams
  ChatHistoryScreen: HistoryParams
  imChat: DealParams & HeadingParams
  DealPhotosScreen: DealPhotosParams
  ChatListScreen: { showLeftBtn?: boolean } | undefined
  ChatSearchScreen: undefined
  ChatGroupInfoScreen: InfoParams
  ChatGroupUpdateScreen: { chatGroupStore: ChatGroupStore }
  ChatReportScreen: ReportParams
  IMSelectMembersScreen: SelectMembersParams | undefined
  IMTransmitSelectMembersScreen: ForwardParams
  MessageCenterScreen: { showBackIcon?: boolean } | undefined
  NotificationList: undefined
  NotificationDetailScreen: { Data: Notification }
  ChatSystemPromotionScreen: MessagesParams
  ChatSystemPromotionDetailScreen: { id: string }
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ChatRoutes> {}
}

export const ChatRouters = defineRoutes<ChatRoutes>(
  {
    ChatScreen: () => import('./conversation/ChatScreen'),
    ChatHistoryScreen: () => import('./history/ChatHistoryScreen'),
    imChat: () => import('./embedded/EmbeddedChatScreen'),
    DealPhotosScreen: () => import('./embedded/DealPhotosScreen'),
    ChatListScreen: () => import('./list/ConversationListScreen'),
    ChatSearchScreen: () => import('./search/ChatSearchScreen'),
    ChatGroupInfoScreen: () => import('./groups/ChatGroupInfoScreen'),
    ChatGroupUpdateScreen: () => import('./groups/ChatGroupUpdateScreen'),
    ChatReportScreen: () => import('./report/ChatReportScreen'),
    IMSelectMembersScreen: () => import('./contacts/IMSelectMembersScreen'),
    IMTransmitSelectMembersScreen: () => import('./forward/IMTransmitSelectMembersScreen'),
    MessageCenterScreen: () => import('./centre/MessageCenterScreen'),
    NotificationList: () => import('./centre/NotificationListScreen'),
    NotificationDetailScreen: () => import('./centre/NotificationDetailScreen'),
    ChatSystemPromotionScreen: () => import('./centre/ChatSystemPromotionScreen'),
    ChatSystemPromotionDetailScreen: () => import('./centre/ChatSystemPromotionDetailScreen'),
  },
  {
    ids: {
      ChatScreen: ({ conversationId }) => conversationId,
      imChat: ({ supplyId, transactionId, offerId, sourceId }) =>
        supplyId ?? transactionId ?? offerId ?? sourceId,
    },
  },
)
