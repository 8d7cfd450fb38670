import { comparer } from 'mobx'
import { deepCopy } from '@/common/records'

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
