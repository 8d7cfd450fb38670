/** A clock that is set, or a phone that sleeps, moves the time of day by more than clocks drift. */
const JUMP = 1000

const gapNow = () => Date.now() - performance.now()

let gap = gapNow()
let asleep = 0

/**
 * Milliseconds on a clock that only runs forward, also when the phone's is set back. It is for measuring spans,
 * and tells no time of day.
 */
export function clock() {
  const step = gapNow() - gap
  if (Math.abs(step) > JUMP) {
    gap += step
    // The phone's own counter rests with the phone.
    asleep += Math.max(0, step)
  }
  return performance.now() + asleep
}
