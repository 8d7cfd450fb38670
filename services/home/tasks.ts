import { fieldsOf, knownOf } from '../contract'
import { dealTasks } from '../market/tasks'
import type { User } from '../records/users'
import { general, tasks, unpaid } from './contract'

/** These come first, in this order. */
const GROUPS = Object.keys(tasks)

/** What the servers say of a task, and not the whole record of the deal. */
function told(type: string, details: object) {
  const isGeneral = 'subCategory' in details && Boolean(details.subCategory)
  return knownOf(fieldsOf([tasks[type], unpaid[type], isGeneral ? general : '']), details, () => {})
}

/** What waits for a user, by line of business. */
export function tasksOf(user: User) {
  const waiting = dealTasks(user)
  const types = new Set([...GROUPS, ...waiting.map(({ type }) => type)])
  const groups = [...types].map((type) => ({
    type,
    arr: waiting.filter((task) => task.type === type).map(({ details }) => told(type, details)),
  }))
  return groups.filter(({ arr }) => arr.length > 0)
}
