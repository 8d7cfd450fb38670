import { useEffect } from 'react'
import { useEvent } from '@/common/useEvent'
import { serverTime } from '@/core/session/serverTime'

/** Longer ones go off at once. */
const LONGEST_TIMER = 2 ** 31 - 1

/** Something may run out while it is read: `onOver` runs a second later, when the server says so too. */
export function useDeadline(time: number | undefined, onOver: () => unknown) {
  const run = useEvent(onOver)
  useEffect(() => {
    if (!time || time < serverTime()) return
    const timer = setTimeout(() => void run(), Math.min(time - serverTime() + 1000, LONGEST_TIMER))
    return () => clearTimeout(timer)
  }, [time])
}
