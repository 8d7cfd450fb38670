import type { FoundRow } from '@/kit/found/FoundRow'
import { kindOf } from './foundKinds'

/**
 * Among hits of all kinds, one or two of a line that wants it get a heading, which leads to the others; a wide gap ends
 * each run of them.
 */
export function markRuns(rows: readonly FoundRow[]): FoundRow[] {
  return rows.map((row, index) => {
    if (!kindOf(row).hasHeading) return row
    const count = rows.filter(({ module }) => module === row.module).length
    const endsRun = rows[index + 1]?.module !== row.module
    const startsRun = count === 1 || (count === 2 && !endsRun)
    return { ...row, startsRun, endsRun }
  })
}
