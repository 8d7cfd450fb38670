import { Toast } from '@/core/feedback/Toast'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { Role } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { MessageTemplate } from '../ChatConstants'
import { details, quotation } from '../centre/notificationTargets'
import { cardOfLine } from '../lines'
import type { ChatCard, ChatMessage } from '../records'

const { Chartering, Crewing, MarineService, PA, SNP, Supply } = MessageTemplate

/** Cards of general requests, with the line that each belongs to; the lines say the rest. */
const requests: Partial<Record<string, Role>> = {
  [Chartering.CARGO]: Role.Chartering,
  [Supply.RFQ]: Role.ShipSupply,
  [SNP.ENQUIRY]: Role.SaleNPurchase,
  [MarineService.MARINESERVICE]: Role.MarlineService,
  [PA.ENQUIRY]: Role.PortAgency,
  [Crewing.CREWING]: Role.Crewing,
}
const quotations: Partial<Record<string, Role>> = {
  [Chartering.ORDER]: Role.Chartering,
  [Supply.ORDER]: Role.ShipSupply,
}

function requestLink({ code = '', id }: ChatCard): RouteLink | undefined {
  const [asked, offered] = [requests[code], quotations[code]]
  if (asked) return details('RFQ')({ categoryCode: asked, rfqId: id })
  return offered && quotation({ categoryCode: offered, quotationId: id })
}

/** Opens the record that a card tells of. */
export function navigateByTemplateMessage(card: ChatCard, message: ChatMessage) {
  const link =
    (card.id || card.orderId) && (cardOfLine(card.code)?.open?.(card, message) ?? requestLink(card))
  if (link) NavigationService.open(link)
  else Toast.info(translate('coming_soon'))
}
