import { comparer } from 'mobx'
import { deepCopy } from '@/common/records'
import { rowsAgain } from '@/common/rowsAgain'

/**
 * Fills a form from its record, also when that comes again, as after a change on another phone: what the user has typed
 * since stays, and all else follows.
 */
export function follower<Form extends object>(form: Form) {
  const came: Partial<Form> = {}
  return <Key extends keyof Form>(record: Pick<Form, Key>) => {
    for (const key in record) {
      if (key in came && !comparer.structural(form[key], came[key])) continue
      form[key] = deepCopy(record[key])
      came[key] = deepCopy(record[key])
    }
  }
}

/** The same for a list, in which each row follows by itself. */
export function rowFollower<Row>(isSame: (one: Row, other: Row) => boolean) {
  let came: readonly Row[] | undefined
  return (form: readonly Row[], record: readonly Row[]) => {
    const now = deepCopy([...record])
    const rows = came ? rowsAgain(now, form, came, isSame) : now
    came = now
    return rows
  }
}
