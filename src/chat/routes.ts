import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { MessagesParams } from './centre/ChatSystemPromotionScreen'
import type { Notification } from './centre/notificationTargets'
import type { SelectMembersParams } from './contacts/SelectMembersStore'
import type { DealChatParams } from './embedded/DealChatScreen'
import type { DealPhotosParams } from './embedded/DealPhotosScreen'
import type { ForwardParams } from './forward/ForwardContactStore'
import type { InfoParams } from './groups/ChatGroupInfoScreen'
import type { ChatGroupStore } from './groups/ChatGroupStore'
import type { HistoryParams } from './history/ChatHistoryScreen'
import type { ChatParams } from './openChat'
import type { ReportParams } from './report/ChatReportScreen'

interface ChatRoutes {
  ChatScreen: ChatParams
  ChatHistoryScreen: HistoryParams
  imChat: DealChatParams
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
  PlaceholderChatListScreen: { title: string }
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<ChatRoutes> {}
}

export const ChatRouters = defineRoutes<ChatRoutes>(
  {
    ChatScreen: () => import('./conversation/ChatScreen'),
    ChatHistoryScreen: () => import('./history/ChatHistoryScreen'),
    imChat: () => import('./embedded/DealChatScreen'),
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
    PlaceholderChatListScreen: () => import('./centre/PlaceholderChatListScreen'),
  },
  {
    links: {
      // The broker says who takes part, and what it is about: a link could name somebody else, or another deal.
      ChatScreen: ['conversationId', 'type'],
      ChatHistoryScreen: 'closed',
      imChat: ['supplyId', 'transactionId', 'offerId', 'sourceId'],
      DealPhotosScreen: 'closed',
      ChatListScreen: ['showLeftBtn'],
      ChatGroupInfoScreen: ['conversationId', 'type'],
      ChatGroupUpdateScreen: 'closed',
      // The form does not show whom it accuses: a stranger's link could name anybody.
      ChatReportScreen: 'own',
      IMSelectMembersScreen: [],
      IMTransmitSelectMembersScreen: 'closed',
      MessageCenterScreen: ['showBackIcon'],
      NotificationDetailScreen: 'closed',
      ChatSystemPromotionScreen: ['type'],
      ChatSystemPromotionDetailScreen: ['id'],
      PlaceholderChatListScreen: 'own',
    },
    ids: {
      ChatScreen: ({ conversationId }) => conversationId,
      imChat: ({ supplyId, transactionId, offerId, sourceId }) =>
        supplyId ?? transactionId ?? offerId ?? sourceId,
      ChatGroupInfoScreen: ({ conversationId }) => conversationId,
      ChatGroupUpdateScreen: ({ chatGroupStore }) => chatGroupStore?.groupId,
      ChatReportScreen: ({ accusedAccount }) => accusedAccount,
      IMTransmitSelectMembersScreen: ({ msgItem, msg }) => (msgItem ?? msg?.[0])?.conversationId,
      DealPhotosScreen: ({ conversationId }) => conversationId,
      NotificationDetailScreen: ({ Data }) => Data?.id,
      IMSelectMembersScreen: ({ chatGroupStore }) => chatGroupStore?.groupId,
    },
  },
)
