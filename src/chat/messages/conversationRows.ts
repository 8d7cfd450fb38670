import { ChatType, MessageDirection } from '../client/IMConstant'
import type { ChatMessage, Conversation, ConversationRecord } from '../records'
import { isSameMessage } from './messageList'

type Rows = readonly Conversation[]

/** Something that happened to the conversations. */
export type RowChange = (rows: Rows) => Rows

const timeOf = ({ latestMessage }: ConversationRecord) => latestMessage?.timestamp ?? 0

/** In place, the newest first. */
export const sortConversation = <Row extends ConversationRecord>(list: Row[]) =>
  list.sort((one, other) => timeOf(other) - timeOf(one))

export const unreadOf = (rows: Rows) =>
  rows.reduce((sum, { unreadMessagesCount = 0 }) => sum + unreadMessagesCount, 0)

/** The broker knows no group of this kind: its messages count, but nobody can say what it is. */
export const isListed = ({ type, messageInfo }: Conversation) =>
  messageInfo !== undefined || type === ChatType.single

/** The phone's store is small, and the server tells the rest. */
const CHATS_KEPT = 50
const MEMBERS_KEPT = 20

/** What the phone keeps of the conversations, the newest first. */
export const keptOf = (rows: Rows) =>
  rows.slice(0, CHATS_KEPT).map((row) => ({
    ...row,
    messageInfo: row.messageInfo && {
      ...row.messageInfo,
      users: row.messageInfo.users?.slice(0, MEMBERS_KEPT),
    },
    messageUserInfos: row.messageUserInfos?.slice(0, MEMBERS_KEPT),
  }))

/** What its count knows of: all up to the newest message, and of that one's moment those with these ids. */
export const rowOf = (record: ConversationRecord): Conversation => ({
  ...record,
  counted: { until: timeOf(record), ids: [record.latestMessage?.messageId], isListed: true },
})

/** Whether nobody has counted it. Ids tell no order, and the user's own messages overtake those of others. */
function isNews({ counted }: Conversation, { messageId, timestamp, direction }: ChatMessage) {
  if (!messageId || direction !== MessageDirection.receive) return false
  const { until, ids } = counted ?? { until: 0, ids: [] }
  return timestamp > until || (timestamp === until && !ids.includes(messageId))
}

/** Whether the server has counted one of them already, only the server can tell. */
export const areDoubtful = (messages: readonly ChatMessage[], rows: Rows) =>
  messages.some((message) => {
    const row = rows.find(({ conversationId }) => conversationId === message.conversationId)
    return row?.counted?.isListed && row.counted.until === message.timestamp && isNews(row, message)
  })

function withMessage(row: Conversation, message: ChatMessage): Conversation {
  const { latestMessage, counted, unreadMessagesCount = 0 } = row
  const { messageId, timestamp } = message
  const isLatest =
    !latestMessage || isSameMessage(latestMessage, message) || latestMessage.timestamp <= timestamp
  const shown = { ...row, latestMessage: isLatest ? message : latestMessage }
  if (!isNews(row, message)) return shown
  const known = counted?.until === timestamp ? counted : { until: timestamp, ids: [] }
  return {
    ...shown,
    counted: { ...known, ids: [...known.ids, messageId] },
    unreadMessagesCount: unreadMessagesCount + 1,
  }
}

export function arrived(messages: readonly ChatMessage[]): RowChange {
  return (rows) => {
    const changed = new Map(rows.map((row) => [row.conversationId, row]))
    for (const message of messages) {
      const row = changed.get(message.conversationId)
      if (row) changed.set(message.conversationId, withMessage(row, message))
    }
    return [...changed.values()]
  }
}

const changeRow =
  (id: string, change: (row: Conversation) => Conversation): RowChange =>
  (rows) =>
    rows.map((row) => (row.conversationId === id ? change(row) : row))

export const wasRead = (conversationId: string) =>
  changeRow(conversationId, (row) => ({ ...row, unreadMessagesCount: 0 }))

export const wasRemoved =
  (conversationId: string): RowChange =>
  (rows) =>
    rows.filter((row) => row.conversationId !== conversationId)
