import { currentUser } from '@/core/user/currentUser'
import { MessageDirection, MessageStatus, MessageType } from '../client/IMConstant'
import type { ChatMessage } from '../records'

export const CardMessageType = { text: 1, image: 2, offer: 4, quotation: 5 } as const

/** A message of the chats that stand inside deals. */
export interface CardChatMessage {
  id: string
  type: number
  subType?: number
  /** The text, the address of the picture, or the JSON text of a card. */
  msgDetail: string
  sendTime?: number | string
  user?: { userId: string; name?: string; avatar?: string; companyName?: string }
  covsId?: string
  loadAll?: boolean
  /** Delivery marks of the user's own messages. */
  sent?: boolean
  received?: boolean
  system?: boolean
  /** Of a message that was written outside the deal, and may be of any kind. */
  original?: ChatMessage
}

export const isOwnMessage = ({ user }: CardChatMessage) =>
  user !== undefined && user.userId === currentUser.userInformation.userId

const smaller = (address: string, side: number) =>
  `${address}?x-oss-process=image/resize,m_lfit,w_${side},h_${side},limit_0/quality,q_100/format,png`

/** The same message as the bubbles of a conversation take it. */
export function toChatMessage(message: CardChatMessage): ChatMessage {
  const { id, type, msgDetail, sendTime, user } = message
  const isImage = type === CardMessageType.image
  return {
    messageId: id,
    conversationId: message.covsId ?? '',
    chatType: 0,
    from: user?.userId ?? '',
    direction: isOwnMessage(message) ? MessageDirection.send : MessageDirection.receive,
    status: MessageStatus.succeed,
    timestamp: Number(sendTime),
    body: isImage
      ? {
          type: MessageType.image,
          remotePath: smaller(msgDetail, 1080),
          thumbnailRemotePath: smaller(msgDetail, 800),
        }
      : { type: MessageType.text, text: msgDetail },
  }
}

/** What a tip about a quotation says, and the request that it belongs to. */
export function quotationTip({ msgDetail }: Pick<CardChatMessage, 'msgDetail'>) {
  try {
    const tip = JSON.parse(msgDetail) as { rfqId?: string; content?: string } | null
    return tip?.rfqId ? { rfqId: tip.rfqId, content: tip.content } : undefined
  } catch {
    return undefined
  }
}
