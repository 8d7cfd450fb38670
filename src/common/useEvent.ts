import { useCallback, useLayoutEffect, useRef } from 'react'

/**
 * A function that stays the same and always runs with the newest properties and state. React's own
 * `useEffectEvent` keeps the first ones inside an `observer`.
 */
export function useEvent<Args extends unknown[], Answer>(run: (...args: Args) => Answer) {
  const newest = useRef(run)
  useLayoutEffect(() => {
    newest.current = run
  })
  return useCallback((...args: Args) => newest.current(...args), [])
}
