import type { User } from '../records/users'
import { deals } from './deals'
import { kinds } from './kinds'
import { isSide } from './parties'

/** What waits for a buyer on the home screen, newest first. */
export const dealTasks = (user: User) =>
  deals
    .filter((deal) => isSide(deal, 'buyer', user))
    .reverse()
    .flatMap((deal) => kinds[deal.kind]?.task?.(deal) ?? [])
