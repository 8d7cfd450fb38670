import type { User } from '../records/users'
import { deals } from './deals'
import { kinds } from './kinds'
import { isSide } from './parties'

/** What waits for a user on the home screen, newest first. */
export const dealTasks = (user: User) =>
  [...deals].reverse().flatMap((deal) => {
    const { task, sellerTask } = kinds[deal.kind] ?? {}
    const own = task && isSide(deal, 'buyer', user) && task(deal)
    return own || (sellerTask && isSide(deal, 'seller', user) && sellerTask(deal)) || []
  })
