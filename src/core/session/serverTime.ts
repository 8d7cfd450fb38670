import { clock } from '@/common/clock'

/** Answers tell whole seconds, and take a while. */
const COARSE = 2000

/** What a server's time is ahead of the clock that nobody sets. Until one has answered, the phone's time has to do. */
let ahead = Date.now() - clock()

/** In whole milliseconds, as all times are. */
export const serverTime = () => Math.round(clock() + ahead)

/** Takes the `date` of an answer. A browser does not always show it. */
export function hearServerTime(date: unknown) {
  const time = typeof date === 'string' ? Date.parse(date) : Number.NaN
  if (Math.abs(time - serverTime()) > COARSE) ahead = time - clock()
}
