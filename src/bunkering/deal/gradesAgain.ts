import { comparer } from 'mobx'
import { pairUpBy } from '@/common/pairUp'
import type { GradeLine } from '../records'
import { rangeOf } from './amounts'

const isSameGrade = (one: GradeLine, other: GradeLine) => one.grade === other.grade

/** A grade may stand there twice. */
const SIGNS = [
  (one: GradeLine, other: GradeLine) => isSameGrade(one, other) && rangeOf(one) === rangeOf(other),
  isSameGrade,
]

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
  // Other rows would take the cursor away.
  if (comparer.structural(now, came)) return [...form]
  const typed = form.filter((line, index) => line[key] !== came[index]?.[key])
  const mine = pairUpBy(now, form, SIGNS)
  return now.map((line, index) => {
    const own = mine[index]
    return { ...line, [key]: (own && typed.includes(own) ? own : line)[key] }
  })
}
