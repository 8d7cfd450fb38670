// The chat server, the chat broker, conversations about business records, and their cards.

import { get, named, post } from '@/core/settings/operations'

export const paths = named({
  imServerLogin: post('chat', 'login'),
  imServerSocket: get('chat', 'socket'),
  imServerAllConversationsList: get('chat', 'conversations?username={username}&appKey={appKey}'),
  imServerConversationRemove: post('chat', 'conversations/remove'),
  imServerConversationMessageSearch: post('chat', 'messages/search'),

  imbrokerGetIMessagesAccount: post('base', 'imbroker/account'),
  imbrokerGetLoginUserInfo: post('base', 'imbroker/account/login'),
  getImByAppNameAndUserId: post('base', 'imbroker/account/by-application'),
  imbrokerIMIdByBizUserId: post('base', 'imbroker/account/by-user'),
  imbrokerGetIMUserInfos: post('base', 'imbroker/users'),
  imbrokerGetIMUserContacts: post('base', 'imbroker/contacts'),
  imbrokerGetIMChatWith: post('base', 'imbroker/customer-service'),

  imbrokerConversations: post('base', 'imbroker/conversations'),

  imbrokerCreateChatGroup: post('base', 'imbroker/groups/create'),
  imbrokerUpdateChatGroup: post('base', 'imbroker/groups/update'),
  imbrokerDeleteChatGroup: post('base', 'imbroker/groups/delete'),
  imbrokerLeaveChatGroup: post('base', 'imbroker/groups/leave'),
  imbrokerGetChatGroupInfos: post('base', 'imbroker/groups'),
  imbrokerAddChatGroupMember: post('base', 'imbroker/groups/members/add'),
  imbrokerRemoveChatGroupMember: post('base', 'imbroker/groups/members/remove'),
  imbrokerUpdateChatGroupMemberAnonymous: post('base', 'imbroker/groups/members/anonymous'),
  imbrokerPushMessagePage: post('base', 'imbroker/messages'),
  imbrokerPushMessageId: post('base', 'imbroker/messages/detail'),
  imbrokerPushMessageRead: post('base', 'imbroker/messages/read'),
  imbrokerPushMessageImUserNameStats: post('base', 'imbroker/messages/unread'),
  imbrokerGetIMSendTemplateMsg: post('base', 'imbroker/cards'),
  imSendTemplateMsg: post('base', 'imbroker/cards/send'),

  imChatmessage: post('base', 'chat/messages'),

  chatMessageRead: post('base', 'chat/messages/read'),
  report: post('base', 'imbroker/report'),
  createMallConversations: post('base', 'chat/conversations/mall'),
  createOrderConversations: post('base', 'chat/conversations/order'),
  charteringCreateConversations: post('base', 'chat/conversations/chartering'),
  shipSupplyCreateProductConversations: post('base', 'chat/conversations/ship-supply'),

  marineServiceOrderInfo: get('base', 'chat/cards/marine-service-order'),
})
