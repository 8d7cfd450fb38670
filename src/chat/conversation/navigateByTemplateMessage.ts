import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import type { ChatCard, ChatMessage } from '../records'

type OpenCard = (card: ChatCard, message: ChatMessage) => void

const targets = new Map<string, OpenCard>()

/** Each business says what a press on a card of its own opens. */
export const openCardsWith = (code: string, open: OpenCard) => void targets.set(code, open)

export function navigateByTemplateMessage(card: ChatCard, message: ChatMessage) {
  const open = targets.get(card.code ?? '')
  if (open) open(card, message)
  else Toast.info(translate('coming_soon'))
}
