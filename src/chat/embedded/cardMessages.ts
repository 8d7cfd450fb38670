import { parseReply } from '@/core/request/parseReply'
import { translate } from '@/i18n/translate'
import { shownText } from '../messages/readMessage'

/** A message of the chats that stand inside deals, as the deals write and read it. */
export interface CardChatMessage {
  id: string
  type: number
  subType?: number
  /** The text, the address of the picture, or the JSON text of a card. */
  msgDetail: string
  sendTime?: number | string
  user?: { userId: string; name?: string; avatar?: string; companyName?: string }
  /** The conversation that it belongs to. */
  covsId?: string
  loadAll?: boolean
  /** Delivery marks of the user's own messages. */
  sent?: boolean
  received?: boolean
  system?: boolean
}

/** No deal writes that much, and reading megabytes at each drawing would stop the phone. */
const LONGEST_CARD = 100_000
export const isReadable = ({ msgDetail }: Pick<CardChatMessage, 'msgDetail'>) =>
  msgDetail.length <= LONGEST_CARD

/** What a tip about a quotation says, and the request that it belongs to. */
export function quotationTip({ msgDetail }: Pick<CardChatMessage, 'msgDetail'>) {
  const tip: { rfqId?: string; content?: unknown } | undefined = isReadable({ msgDetail })
    ? parseReply(msgDetail)
    : undefined
  return tip?.rfqId ? { rfqId: tip.rfqId, content: shownText(tip.content) } : undefined
}

/** What stands for a card where it is not drawn. */
export const cardText = ({ msgDetail = '' }: Partial<CardChatMessage>) =>
  quotationTip({ msgDetail })?.content ?? translate('IM_MessageType_Card')
