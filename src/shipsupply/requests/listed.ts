import { action, observable } from 'mobx'
import { forgetAtSignOut } from '@/core/user/userData'
import type { ListedEnquiry } from './records'

/** By their ids. Whoever comes from a list brings its row along; from a notice or a link there is only the id. */
const rows = observable.map<string, ListedEnquiry>(undefined, { deep: false })
forgetAtSignOut(action(() => rows.clear()))

export const noteRows = action((listed: readonly ListedEnquiry[]) => {
  for (const row of listed) rows.set(row.id, row)
})

/** What a list has said of it, for the page that is told the rest. */
export const listedAs = (id: string) => rows.get(id)

/** Its offer was accepted, and from then on it has the id of that. */
export const passOn = action(
  (id: string, next: string) =>
    void rows.set(next, { ...rows.get(id), id: next, status: 'Quotation_Accepted' }),
)
