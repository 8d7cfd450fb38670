import { SOURCE_URL } from '@/core/settings/ApiEndpoints'

const forwarded = ['Can you supply 40 t of deck stores?', '可以，明天送到。'].map((text, index) => ({
  messageId: `${index}`,
  fromName: ['Mara Lindqvist', 'Teo Kai Wen'][index],
  timestamp: Date.UTC(2026, 5, 1, 8, index),
  body: { type: 1, text },
}))

/** With what the walk through all screens opens those of this folder; what is missing here takes nothing. */
export const samples = {
  ChatGroupInfoScreen: { conversationId: '1740000000000000009', type: 0 },
  ChatHistoryScreen: {
    title: 'Chat History for Mara and Teo',
    targetMessage: { ext: { record: forwarded } },
  },
  ChatReportScreen: { accusedAccount: 'im2203850000000000901', isGroup: false },
  ChatScreen: { conversationId: '1740000000000000009', type: 0 },
  ChatSystemPromotionDetailScreen: { id: '1830000000000000001' },
  ChatSystemPromotionScreen: { type: 'Promotion' },
  DealPhotosScreen: {
    conversationId: '1740000000000000009',
    type: 0,
    album: {
      uri: `${SOURCE_URL}/pictures/scene/600/400/Berth.svg`,
      width: 600,
      height: 400,
      mime: 'image/jpeg',
    },
  },
  imChat: { supplyId: '418383000000000035', companyName: 'Tide and Anvil' },
  IMTransmitSelectMembersScreen: {
    msgItem: { conversationId: '1740000000000000009', chatType: 0, body: { type: 1, text: 'Hello' } },
  },
  NotificationDetailScreen: {
    Data: {
      id: '1',
      content: 'A supplier has answered your request SS000362.',
      bizType: 'RFQ_Interested',
      extras: { rfqNo: 'SS000362' },
    },
  },
  PlaceholderChatListScreen: { title: 'Announcements' },
}
