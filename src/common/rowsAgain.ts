import { comparer } from 'mobx'
import { pairUp } from './pairUp'

/**
 * A list in a form, when its record comes again: rows that were added, changed or taken out here stay so, and all others are
 * as they are `now`. `came` is the list as it came before that.
 */
export function rowsAgain<Row>(
  now: readonly Row[],
  form: readonly Row[],
  came: readonly Row[],
  isSame: (one: Row, other: Row) => boolean,
) {
  // The same rows, and not only equal ones: a page that drew others would take the cursor away.
  if (comparer.structural(now, came)) return [...form]
  const before = pairUp(form, came, isSame)
  const newest = pairUp(form, now, isSame)
  const known = pairUp(now, came, isSame)
  const rows = form.flatMap((row, place) =>
    comparer.structural(row, before[place]) ? (newest[place] ?? []) : row,
  )
  return [...rows, ...now.filter((row, place) => !known[place] && !newest.includes(row))]
}
