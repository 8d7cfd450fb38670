import { send } from '@/core/api/calls'
import { paths } from '../endpoints'
import type { ConversationRecord } from '../records'

/** What names the business record that a chat is about; each business has its own word for it. */
export interface DealParams {
  supplyId?: string
  transactionId?: string
  offerId?: string
  sourceId?: string
}

/** An order, as the lists of all lines of business name it, or what a seller supplies. */
type DealKey = { transactionId: string } | { supplyId: string }

export function keyOf({ supplyId, transactionId, offerId, sourceId }: DealParams = {}): DealKey | undefined {
  if (transactionId && !supplyId) return { transactionId }
  const id = supplyId ?? offerId ?? sourceId
  return id ? { supplyId: id } : undefined
}

/** The one conversation that belongs to a deal, whichever side asks for it first. */
export function loadDealConversation(deal: DealKey) {
  const path = 'transactionId' in deal ? paths.createMallConversations : paths.createOrderConversations
  return send<ConversationRecord>(path, deal, { loading: false, errors: false })
}
