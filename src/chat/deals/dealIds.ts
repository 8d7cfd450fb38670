import type { DealIds } from '../records'

/** Of a record that may say more, or leave some of them empty. */
export function dealIds({ bizType, bizId, rfqId, quotationId, supplyId }: DealIds = {}): DealIds {
  const ids = Object.entries({ bizType, bizId, rfqId, quotationId, supplyId })
  return Object.fromEntries(ids.filter(([, id]) => id))
}

/** With what else is known of the same deal. Two people talk about one after the other: ids of another one say nothing. */
export function withMoreIds(known: DealIds, more?: DealIds): DealIds {
  const added = dealIds(more)
  const all = { ...added, ...known }
  const names = Object.keys(added) as (keyof DealIds)[]
  return names.every((name) => all[name] === added[name]) ? all : known
}
