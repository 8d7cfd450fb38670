import { useState } from 'react'
import { once } from '@/common/once'
import { useLasting } from '@/common/useLasting'

/** Runs one press at a time, until its promise has ended; `isSlow` once that takes long enough to be shown. */
export function useOnePress() {
  const [isRunning, setRunning] = useState(false)
  const [run] = useState(() =>
    once(async (press?: () => unknown) => {
      setRunning(true)
      try {
        await press?.()
      } finally {
        setRunning(false)
      }
    }),
  )
  return { run, isSlow: useLasting(isRunning, 300) }
}
