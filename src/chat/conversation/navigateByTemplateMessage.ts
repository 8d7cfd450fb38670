import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { cardOfLine } from '../lines'
import type { ChatCard, ChatMessage } from '../records'

/** Opens the record that a card tells of, in its line of business. */
export function navigateByTemplateMessage(card: ChatCard, message: ChatMessage) {
  const link = cardOfLine(card.code)?.open?.(card, message)
  if (link) NavigationService.open(link)
  else Toast.info(translate('coming_soon'))
}
