import { serverTime } from '@/core/session/serverTime'

/** How often the operator wants something to come up; any other value means once. */
const EVERY_START = 1
const ONCE_A_DAY = 3

interface Reminder {
  id?: string
  remindMode?: number
}

export type Shown<Item extends Reminder> = Item & { latestShowTime?: number }

/** The phone's own clock may be set back and forth between two starts. */
const isToday = (time = 0) => new Date(time).toDateString() === new Date(serverTime()).toDateString()

/** Whether it comes up at this start, by when it last did. */
export function isDue<Item extends Reminder>({ remindMode }: Item, before?: Shown<Item>) {
  if (!before || remindMode === EVERY_START) return true
  return remindMode === ONCE_A_DAY && !isToday(before.latestShowTime)
}
