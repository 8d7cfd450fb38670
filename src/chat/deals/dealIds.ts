import type { DealIds } from '../records'

/** Of a record that may say more, or leave some of them empty. */
export function dealIds({ bizType, bizId, rfqId, quotationId, supplyId }: DealIds = {}): DealIds {
  const ids = Object.entries({ bizType, bizId, rfqId, quotationId, supplyId })
  return Object.fromEntries(ids.filter(([, id]) => id))
}
