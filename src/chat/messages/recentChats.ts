import { DeviceEvents } from '@/core/events/Emitter'
import { forgetAtSignOut } from '@/core/user/userData'
import { MESSAGE_COUNT_PER_BATCH } from '../ChatConstants'
import { CHAT_CONNECTED } from '../client/ChatSocket'
import { relayed } from '../client/EventEmitter'
import type { MessageRecord } from '../records'
import { AccountRecord } from './AccountRecord'
import { isSameMessage, type Messages, withoutLooks } from './messageList'

const CHATS = 20
const BETWEEN_SAVES = 1000

interface RecentChat {
  /** The end of the conversation. */
  messages: Messages
  /** Written and not sent. */
  draft: string
}

const nothing: RecentChat = { messages: [], draft: '' }
let chats = new Map<string, RecentChat>()
let isSaving = false

const stored = new AccountRecord<[string, RecentChat][]>('ChatRecent', (kept) => {
  chats = new Map(kept)
})
forgetAtSignOut(() => chats.clear())

function put(conversationId: string, { messages, draft }: RecentChat) {
  const end = messages.slice(-MESSAGE_COUNT_PER_BATCH).filter(({ messageId }) => messageId)
  chats.set(conversationId, { messages: end.map(withoutLooks), draft })
  if (isSaving) return
  isSaving = true
  setTimeout(() => {
    isSaving = false
    stored.save([...chats])
  }, BETWEEN_SAVES)
}

function update(conversationId: string, next: (messages: Messages) => Messages) {
  const chat = chats.get(conversationId)
  if (chat) put(conversationId, { ...chat, messages: next(chat.messages) })
}

// A chat goes on while it is closed: nothing that was recalled comes back with it, and nothing new is missing.
DeviceEvents.subscribe<MessageRecord[]>(relayed('setMessageDidReceive'), (received) => {
  for (const message of received)
    update(message.conversationId, (messages) =>
      messages.some((other) => isSameMessage(other, message)) ? messages : [...messages, message],
    )
})
DeviceEvents.subscribe<MessageRecord[]>(relayed('setMessageDidRecall'), (recalled) => {
  for (const { conversationId, messageId } of recalled)
    update(conversationId, (messages) => messages.filter((other) => other.messageId !== messageId))
})
DeviceEvents.subscribe<boolean>(CHAT_CONNECTED, (isComplete) => {
  if (!isComplete) for (const conversationId of chats.keys()) update(conversationId, () => [])
})

/** The chats that were open last: they open at once, and without a network. */
export const recentChats = {
  of: (conversationId: string) => chats.get(conversationId) ?? nothing,

  keep(conversationId: string, draft: string, messages = recentChats.of(conversationId).messages) {
    // The latest stands last.
    chats.delete(conversationId)
    put(conversationId, { messages, draft })
    if (chats.size > CHATS) chats.delete(chats.keys().next().value ?? '')
  },
}
