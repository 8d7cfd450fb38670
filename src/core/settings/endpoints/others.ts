// Names by which a stage may give a path, and for which the application sends nothing so far.

import { ownPaths } from '@/core/settings/deployment'

const samples = {
  imUserName: 'im/user-name',
  searchImConversations: 'im/conversations/search',
  loadConvsMessages: 'im/conversations/messages',
  sendMessages: 'im/messages/send',
  imbrokerGetIMChatOwnCSAll: 'imbroker/customer-services/own',
  createProductConversations: 'conversations/product',
  createSNPConversations: 'conversations/ship-sales',
  feedbackMessages: 'feedback/messages',

  cargoByVessel: 'chartering/cargoes/by-vessel',
  invitecargo: 'chartering/cargoes/invite',
  customerProductSearchStatisticsV1: 'products/search/statistics',
  getHomeDataNew: 'home/data',
  getMyBusinessUnreadNumber: 'my-business/unread',
  getTimelineMyOrder: 'my-orders/timeline',
  newTimelineMyOrder: 'my-orders/timeline/new',
  deleteTimelineMyOrder: 'my-orders/timeline/delete',
}

export const otherPaths = Object.fromEntries(
  Object.entries(samples).map(([name, path]) => [name, ownPaths[name] ?? path]),
) as Record<keyof typeof samples, string>
