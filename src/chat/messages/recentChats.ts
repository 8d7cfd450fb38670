import { DeviceEvents } from '@/core/events/Emitter'
import { forgetAtSignOut } from '@/core/user/userData'
import { MESSAGE_COUNT_PER_BATCH } from '../ChatConstants'
import { CHAT_CONNECTED } from '../client/ChatSocket'
import { onRelayed } from '../client/EventEmitter'
import type { MessageRecord } from '../records'
import { AccountRecord } from './AccountRecord'
import { isSameMessage, type Messages, withoutLooks, withReadMarks } from './messageList'
import { readMessages } from './readMessage'

const CHATS = 20
const BETWEEN_SAVES = 1000

interface RecentChat {
  /** The end of the conversation. */
  messages: Messages
  /** Something may be missing after them. */
  isBehind?: boolean
  /** Written and not sent. */
  draft: string
  /** How far the partner has read: the server tells that once, and not with the messages. */
  readTo: number
}

const nothing: RecentChat = { messages: [], draft: '', readTo: 0 }
let chats = new Map<string, RecentChat>()
let isSaving = false

// Before the record forgets whose it is: what was written last is kept, too.
forgetAtSignOut(() => {
  if (isSaving) stored.save([...chats])
  chats.clear()
})

const stored = new AccountRecord<[string, RecentChat][]>('ChatRecent', (kept) => {
  chats = new Map(
    kept?.map(([id, chat]) => [id, { ...nothing, ...chat, messages: readMessages(chat.messages) }]),
  )
})

function put(conversationId: string, { messages, readTo, ...chat }: RecentChat) {
  const end = messages.slice(-MESSAGE_COUNT_PER_BATCH).filter(({ messageId }) => messageId)
  const read = messages.findLast(({ isReadAcked }) => isReadAcked)?.timestamp ?? 0
  chats.set(conversationId, { ...chat, messages: end.map(withoutLooks), readTo: Math.max(readTo, read) })
  if (isSaving) return
  isSaving = true
  setTimeout(() => {
    isSaving = false
    stored.save([...chats])
  }, BETWEEN_SAVES)
}

function update(conversationId: string, next: (messages: Messages) => Messages) {
  const chat = chats.get(conversationId)
  const messages = next(chat?.messages ?? [])
  if (chat && messages !== chat.messages) put(conversationId, { ...chat, messages })
}

// A chat goes on while it is closed: nothing that was recalled comes back with it, and nothing new is missing.
onRelayed<MessageRecord>('setMessageDidReceive', (received) => {
  for (const message of received) {
    const chat = chats.get(message.conversationId)
    if (!chat || chat.messages.some((other) => isSameMessage(other, message))) continue
    // Nothing may stand as if it followed what it does not follow.
    const before = chat.isBehind ? [] : chat.messages
    put(message.conversationId, { ...chat, isBehind: false, messages: [...before, message] })
  }
})
onRelayed<MessageRecord>('setMessageDidRecall', (recalled) => {
  for (const { conversationId, messageId } of recalled)
    update(conversationId, (messages) => messages.filter((other) => other.messageId !== messageId))
})
onRelayed<MessageRecord>('setMessageDidRead', (receipts) => {
  const ids = new Set(receipts.map(({ messageId }) => messageId))
  const isSeen = ({ messageId }: MessageRecord) => messageId !== undefined && ids.has(messageId)
  for (const id of chats.keys()) update(id, (messages) => withReadMarks(messages, isSeen))
})
DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, (isComplete) => {
  if (!isComplete) for (const [id, chat] of chats) chats.set(id, { ...chat, isBehind: true })
})

/** The chats that were open last: they open at once, and without a network. */
export const recentChats = {
  of: (conversationId: string) => chats.get(conversationId) ?? nothing,

  /** Without messages, those that are known stay. */
  keep(conversationId: string, draft: string, messages?: Messages) {
    const known = recentChats.of(conversationId)
    // The latest stands last.
    chats.delete(conversationId)
    put(conversationId, { ...known, ...(messages && { messages, isBehind: false }), draft })
    if (chats.size > CHATS) chats.delete(chats.keys().next().value ?? '')
  },
}
