import { pairUp } from '@/common/pairUp'
import type { GradeLine } from '../records'

/**
 * The grades of a form, when their record comes again: what was typed under `key` stays with its grade, and all else
 * follows. `came` are the grades as they were before that.
 */
export function gradesAgain(
  now: readonly GradeLine[],
  form: readonly GradeLine[],
  came: readonly GradeLine[],
  key: 'unitPrice' | 'actualQty',
) {
  const typed = form.filter((line, index) => line[key] !== came[index]?.[key])
  const mine = pairUp(now, typed, (line, { grade }) => line.grade === grade)
  return now.map((line, index) => ({ ...line, [key]: (mine[index] ?? line)[key] }))
}
