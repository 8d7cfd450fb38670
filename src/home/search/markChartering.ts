import type { FoundRow } from '@/kit/found/FoundRow'
import { SearchTypes } from '@/kit/found/searchTypes'

const isChartering = (row?: FoundRow) => row?.module === SearchTypes.chartering

/**
 * Among hits of all kinds, one or two from chartering get a heading, which leads to the others; a wide gap ends each
 * run of them.
 */
export function markChartering(rows: readonly FoundRow[]): FoundRow[] {
  const count = rows.filter(isChartering).length
  return rows.map((row, index) => {
    if (!isChartering(row)) return row
    const endChartering = !isChartering(rows[index + 1])
    const startChartering = count === 1 || (count === 2 && !endChartering)
    return { ...row, startChartering, endChartering }
  })
}
