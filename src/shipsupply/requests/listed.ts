import { forgetAtSignOut } from '@/core/user/userData'
import type { ListedEnquiry } from './records'

/** By their ids. Whoever comes from a list brings its row along; from a notice or a link there is only the id. */
const rows = new Map<string, ListedEnquiry>()
forgetAtSignOut(() => rows.clear())

export function noteRows(listed: readonly ListedEnquiry[]) {
  for (const row of listed) rows.set(row.id, row)
}

/** What a list has said of it, for the page that is told the rest. */
export const listedAs = (id: string) => rows.get(id)

/** Its offer was accepted, and from then on it has the id of that. */
export const passOn = (id: string, next: string) =>
  void rows.set(next, { ...rows.get(id), id: next, status: 'Quotation_Accepted' })
