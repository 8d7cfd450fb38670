import { randomUUID } from 'expo-crypto'
import { myChatId } from '../chatAccount'
import { chatSocket } from '../client/ChatSocket'
import { MessageDirection, MessageStatus } from '../client/IMConstant'
import type { ChatMessage } from '../records'

/** The record of a message that the server does not have yet. */
export function newMessage(
  written: Pick<ChatMessage, 'conversationId' | 'chatType' | 'body' | 'ext'>,
): ChatMessage {
  const localSeqId = randomUUID()
  return {
    localSeqId,
    pendingMessageId: localSeqId,
    isPendingMessage: true,
    from: myChatId(),
    direction: MessageDirection.send,
    status: MessageStatus.pending,
    timestamp: chatSocket.now(),
    ...written,
  }
}
