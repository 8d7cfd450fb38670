import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { details, quotation } from '../centre/notificationTargets'
import { MessageDirection } from '../client/IMConstant'
import { cardOfLine, lineOfCard } from '../lines'
import type { ChatCard, ChatMessage } from '../records'

/** The page of the record that a card tells of. Older applications did not say which one that is. */
export function recordOf(card: ChatCard, message: ChatMessage): RouteLink | undefined {
  const { code, id } = card
  if (!id && !card.orderId) return undefined
  const open = cardOfLine(code)?.open
  const target =
    typeof open === 'function' ? open(card, message, message.direction === MessageDirection.send) : open
  if (target === 'request') return details('RFQ')({ categoryCode: lineOfCard(code), rfqId: id })
  if (target === 'quotation') return quotation({ categoryCode: lineOfCard(code), quotationId: id })
  return target
}

export function navigateByTemplateMessage(card: ChatCard, message: ChatMessage) {
  const link = recordOf(card, message)
  if (link) NavigationService.openAbove(link)
}
