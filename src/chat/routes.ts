import { defineRoutes } from '@/core/navigation/defineRoutes'

export const ChatRouters = defineRoutes({
  ChatScreen: () => import('./conversation/ChatScreen'),
  ChatHistoryScreen: () => import('./history/ChatHistoryScreen'),
  imChat: () => import('./embedded/EmbeddedChatScreen'),
  ChatListScreen: () => import('./list/ConversationListScreen'),
  ChatSearchScreen: () => import('./search/ChatSearchScreen'),
  ChatGroupInfoScreen: () => import('./groups/ChatGroupInfoScreen'),
  ChatGroupUpdateScreen: () => import('./groups/ChatGroupUpdateScreen'),
  ChatReportScreen: () => import('./report/ChatReportScreen'),
  IMSelectMembersScreen: () => import('./contacts/IMSelectMembersScreen'),
  IMTransmitSelectMembersScreen: () => import('./forwarding/IMTransmitSelectMembersScreen'),
  MessageCenterScreen: () => import('./centre/MessageCenterScreen'),
  NotificationList: () => import('./centre/NotificationListScreen'),
  NotificationDetailScreen: () => import('./centre/NotificationDetailScreen'),
  ChatSystemPromotionScreen: () => import('./centre/ChatSystemPromotionScreen'),
  ChatSystemPromotionDetailScreen: () => import('./centre/ChatSystemPromotionDetailScreen'),
})
