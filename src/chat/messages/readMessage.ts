import { MessageType } from '../client/IMConstant'
import type { ConversationRecord, MessageBody } from '../records'

interface Message {
  body: MessageBody
  ext?: { record?: Message[] }
}

/** Servers leave out what is empty. Each message comes in through here, and everything else reads on from its body. */
export function readMessage<Told extends Message>(message: Told): Told {
  const { body, ext } = message as Partial<Message>
  const record = ext?.record && readMessages(ext.record)
  return {
    ...message,
    body: { type: MessageType.text, ...body },
    ...(record && { ext: { ...ext, record } }),
  }
}

const readList =
  <Row>(read: <Told extends Row>(row: Told) => Told) =>
  <Told extends Row>(rows?: readonly Told[]) =>
    Array.isArray(rows) ? (rows as Told[]).filter(Boolean).map((row) => read(row)) : []

export const readMessages = readList<Message>(readMessage)

export const readConversation = <Told extends ConversationRecord>(conversation: Told): Told => ({
  ...conversation,
  ...(conversation.latestMessage && { latestMessage: readMessage(conversation.latestMessage) }),
})

export const readConversations = readList<ConversationRecord>(readConversation)
