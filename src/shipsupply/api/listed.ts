import { forgetAtSignOut } from '@/core/user/userData'
import { isAccepted } from '../common/supplyStatus'
import { readEnquiry } from '../requests/readEnquiry'
import type { ListedEnquiry, SupplyEnquiry } from '../requests/records'

/** By the ids of the requests. Whoever comes from a list has seen its row there. */
const rows = new Map<string, ListedEnquiry>()
/** From the id of an accepted offer to that of its match. */
const matches = new Map<string, string>()
forgetAtSignOut(() => {
  rows.clear()
  matches.clear()
})

export function noteRows(listed: readonly ListedEnquiry[]) {
  for (const row of listed) rows.set(row.id, row)
}

const rowOf = (id: string) => rows.get(matches.get(id) ?? id)

/** Its offer was accepted, and from then on it has the id of that. */
export function passOn(id: string, next: string) {
  matches.set(next, matches.get(id) ?? id)
}

export const isKnownOffer = (id: string) => matches.has(id) || isAccepted(rowOf(id)?.status)

const listed = ({ id, enquiryId }: SupplyEnquiry) =>
  rowOf(id) ?? [...rows.values()].find(({ matchId }) => matchId && matchId === enquiryId)

/** No list has told of it since its last step, or since its invoice came with the delivery, which leaves the status. */
export function isNews(enquiry: SupplyEnquiry) {
  const row = listed(enquiry)
  const isOnTheWay = enquiry.status === 'Paid' && enquiry.generateStatus === 3
  return row?.status !== enquiry.status || (isOnTheWay && !row?.timelines?.length)
}

/** With what lists alone tell: its number, who can be written to, the reports of its delivery. */
export function withRow(enquiry: SupplyEnquiry): SupplyEnquiry {
  const row = listed(enquiry)
  if (!row) return enquiry
  const { matchId, deliveryTo, eta, ...moving } = row
  const newest = row.status === enquiry.status ? moving : undefined
  const told = { id: enquiry.id, matchId, deliveryTo, eta, ...newest }
  const said = Object.fromEntries(Object.entries(enquiry).filter(([, value]) => value !== undefined))
  // An older row may have been read into it before.
  return { ...readEnquiry(told), ...said, ...(newest?.timelines && { timelines: newest.timelines }) }
}
