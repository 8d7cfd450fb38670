import { NavigationService } from '@/core/navigation/NavigationService'
import { negotiationOfLine } from '../lines'
import { titleOf } from '../list/conversationTexts'
import { openChat } from '../openChat'
import type { Conversation } from '../records'

/** Opens the negotiation that a conversation belongs to, or else the chat. */
export function openNegotiation(conversation: Conversation) {
  const { conversationId, type, messageInfo } = conversation
  const link = negotiationOfLine(messageInfo?.bizType)?.(conversation)
  if (link) NavigationService.open(link)
  else openChat({ conversationId, type, title: titleOf(conversation) })
}
