import { deepCopy } from '@/common/records'
import { MessageDirection, MessageStatus, MessageType } from '../client/IMConstant'
import type { ChatMessage, ForwardedMessage, MessageBody, MessageExt } from '../records'

/** Some older applications send their texts with this code. */
export const OLD_TEXT = 8
const texts: readonly number[] = [MessageType.text, OLD_TEXT]
export const isText = ({ type }: MessageBody) => texts.includes(type)

/** Its files are where others can read them. A text has none. */
export const isStored = ({ body }: Pick<ChatMessage, 'body'>) => isText(body) || Boolean(body.remotePath)

/** A path means nothing on another phone, or a file of that phone's own. */
export function withoutPaths({ localPath, thumbnailLocalPath, ...body }: MessageBody): MessageBody {
  return body
}

/** What a message says, without who wrote it and what phones showed of it. */
export function contentOf({ em_apns_ext, who, deal, ...content }: MessageExt = {}): MessageExt {
  if (!deal) return content
  const { user, ...mark } = deal
  return { ...content, deal: mark }
}

/** A message as it travels in the history of a chat. */
export function asForwarded({ body, ext, ...message }: ChatMessage): ForwardedMessage {
  const { messageId, conversationId, chatType, from, timestamp } = message
  const content = ext && { ...contentOf(ext), who: ext.who }
  return deepCopy({
    messageId,
    conversationId,
    chatType,
    from,
    timestamp,
    body: withoutPaths(body),
    ext: content,
  })
}

/** The messages that one carries. Its sender may have made them up: none stands there as a notice of the chat. */
export const forwardedIn = ({ ext }: Pick<ChatMessage, 'ext'> = {}) =>
  ext?.record?.filter((message) => !message.ext?.event) ?? []

/** It comes from somebody else, whatever it says of itself. */
export const asReceived = (message: ForwardedMessage): ChatMessage => ({
  ...message,
  body: withoutPaths(message.body),
  direction: MessageDirection.receive,
  status: MessageStatus.succeed,
})
