import { currentUser } from '@/core/user/currentUser'
import { CardMessageType } from '../ChatConstants'
import type { ChatStore } from '../ChatStore'
import { chatAccount } from '../chatAccount'
import { MessageDirection, MessageStatus, MessageType } from '../client/IMConstant'
import { getNotificationMassageText } from '../conversation/getNotificationMassageText'
import { faceOf, type Members } from '../messages/names'
import type { ChatMessage, ChatUser } from '../records'
import { type CardChatMessage, cardText } from './cardMessages'

function senderOf({ direction, from }: ChatMessage, member?: ChatUser) {
  if (direction === MessageDirection.send) {
    const { userId, userName: name, userAvatar: avatar } = currentUser.userInformation
    return { userId, name, avatar }
  }
  const { company: companyName, ...face } = faceOf(member)
  return { userId: from, ...face, companyName }
}

/** A message in the form of the deals. Who wrote it is what the server says, never the message. */
export function toCard(message: ChatMessage, members?: Members): CardChatMessage {
  const { localSeqId, messageId = '', body, ext, timestamp, status, direction, conversationId } = message
  const notice = ext?.event && getNotificationMassageText(message, chatAccount.get(), members)
  const isImage = body.type === MessageType.image
  return {
    id: localSeqId || messageId,
    type: ext?.deal?.type ?? (isImage ? CardMessageType.image : CardMessageType.text),
    subType: ext?.deal?.subType,
    msgDetail: notice ?? ext?.deal?.msgDetail ?? body.text ?? body.remotePath ?? '',
    system: notice !== undefined,
    sendTime: timestamp,
    user: senderOf(message, members?.get(message.from)),
    covsId: conversationId,
    ...(direction === MessageDirection.send && {
      sent: status === MessageStatus.succeed,
      received: message.isReadAcked,
    }),
  }
}

/** A message of a deal travels as one that every chat can show, also where its card cannot be drawn. */
export function toPost(record: CardChatMessage): Parameters<ChatStore['post']> {
  const { msgDetail, type, subType } = record
  if (type === CardMessageType.text) return [{ type: MessageType.text, text: msgDetail }]
  if (type === CardMessageType.image) return [{ type: MessageType.image, remotePath: msgDetail }, 'Photo']
  const body = { type: MessageType.text, text: cardText(record) }
  return [body, 'Card', { deal: { type, subType, msgDetail } }]
}
