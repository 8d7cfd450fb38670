import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { details, quotation } from '../centre/notificationTargets'
import { MessageDirection } from '../client/IMConstant'
import { cardOfLine, lineOfCard } from '../lines'
import type { ChatCard, ChatMessage } from '../records'

function linkOf(card: ChatCard, message: ChatMessage): RouteLink | undefined {
  const { code, id } = card
  const open = cardOfLine(code)?.open
  const target =
    typeof open === 'function' ? open(card, message, message.direction === MessageDirection.send) : open
  if (target === 'request') return details('RFQ')({ categoryCode: lineOfCard(code), rfqId: id })
  if (target === 'quotation') return quotation({ categoryCode: lineOfCard(code), quotationId: id })
  return target
}

/** Opens the record that a card tells of. */
export function navigateByTemplateMessage(card: ChatCard, message: ChatMessage) {
  const link = card.id || card.orderId ? linkOf(card, message) : undefined
  if (link) NavigationService.open(link)
  else Toast.info(translate('coming_soon'))
}
