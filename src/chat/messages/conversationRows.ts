import { ChatType, MessageDirection } from '../client/IMConstant'
import type { ChatMessage, Conversation, ConversationRecord } from '../records'
import { compareIds, isSameMessage } from './messageList'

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

/** The newest message that the row counts: later ones are news, whatever stands in the preview. */
export const rowOf = (record: ConversationRecord): Conversation => ({
  ...record,
  newestId: record.latestMessage?.messageId,
})

function withMessage(row: Conversation, message: ChatMessage): Conversation {
  const { latestMessage, newestId, unreadMessagesCount = 0 } = row
  const { messageId, direction } = message
  const isNews = messageId !== undefined && compareIds(messageId, newestId) > 0
  const isLatest =
    !latestMessage || isSameMessage(latestMessage, message) || latestMessage.timestamp <= message.timestamp
  return {
    ...row,
    latestMessage: isLatest ? message : latestMessage,
    newestId: isNews ? messageId : newestId,
    unreadMessagesCount: unreadMessagesCount + Number(isNews && direction === MessageDirection.receive),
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

/** The server's own words about a conversation. */
export const restated = (record: ConversationRecord) =>
  changeRow(record.conversationId, (row) => {
    const latestMessage: ChatMessage | undefined = row.latestMessage
    const isWaiting = latestMessage?.isPendingMessage
    return { ...row, ...rowOf(record), ...(isWaiting && { latestMessage }) }
  })

export const wasRemoved =
  (conversationId: string): RowChange =>
  (rows) =>
    rows.filter((row) => row.conversationId !== conversationId)
