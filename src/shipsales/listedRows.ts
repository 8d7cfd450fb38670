import { forgetAtSignOut } from '@/core/user/userData'

/** Keeps what lists say of records, for their pages: the answer for a page may leave it out. */
export function listedRows<Row extends { id: string }>() {
  const rows = new Map<string, Row>()
  forgetAtSignOut(() => rows.clear())
  return {
    /** Answers the same rows. */
    note(found: readonly Row[] = []) {
      for (const row of found) rows.set(row.id, row)
      return found
    },
    of: (id: string) => rows.get(id),
  }
}
