import { reaction } from 'mobx'
import { useEffect } from 'react'
import { useEvent } from '@/common/useEvent'
import { AppStatusStore } from '@/core/status/AppStatusStore'

/** A picture that did not come for want of a network is asked for again when there is one. */
export function useRetry(hasFailed: boolean, retry: () => void) {
  const run = useEvent(retry)
  useEffect(() => {
    if (!hasFailed) return
    return reaction(
      () => AppStatusStore.serverReachable,
      (isBack) => isBack && run(),
    )
  }, [hasFailed])
}
