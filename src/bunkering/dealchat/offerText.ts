import { formatCurrency } from '@/common/numbers'
import type { GradeLine } from '../records'

/** What the message says; no grades in a text that is none of ours. */
export function readOffer(msgDetail: string) {
  try {
    const { productList } = JSON.parse(msgDetail) as { productList?: GradeLine[] }
    return Array.isArray(productList) ? productList : []
  } catch {
    return []
  }
}

/** The prices in words, for chats in which the offer cannot be accepted. */
export const offerText = (msgDetail: string) =>
  readOffer(msgDetail)
    .map(({ grade, unitPrice }) => `${grade}: US $${formatCurrency(unitPrice)}/PMT`)
    .join('\n')
