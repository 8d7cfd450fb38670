import { reaction } from 'mobx'
import { useEffect } from 'react'
import { useEvent } from '@/common/useEvent'
import { AppStatusStore } from '@/core/status/AppStatusStore'

/** What did not come for want of a network or a server is asked for again when it is back. */
export function useRetry(hasFailed: boolean, retry: () => void) {
  const run = useEvent(retry)
  useEffect(() => {
    if (!hasFailed) return
    // A short dead spot may only show by the chat, whose connection comes back by itself.
    const signs = [() => AppStatusStore.serverReachable, () => AppStatusStore.socketConnected]
    const stops = signs.map((isThere) => reaction(isThere, (isBack) => isBack && run()))
    return () => {
      for (const stop of stops) stop()
    }
  }, [hasFailed])
}
