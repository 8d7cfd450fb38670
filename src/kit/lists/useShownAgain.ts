import { useEffect, useRef } from 'react'
import { useEvent } from '@/common/useEvent'
import { useIsShown } from './KeptPages'

/** Runs when a tab that another one has hidden is chosen again. */
export function useShownAgain(run: () => unknown) {
  const isShown = useIsShown()
  const wasHidden = useRef(false)
  const renew = useEvent(() => void run())
  useEffect(() => {
    if (isShown && wasHidden.current) renew()
    wasHidden.current = !isShown
  }, [isShown])
}
