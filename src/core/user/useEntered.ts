import { NavigationRouteContext } from '@react-navigation/native'
import { use, useEffect, useRef } from 'react'
import { noteEntered } from './entered'

/** For inputs: answers what tells the screen around them that its user has entered something. */
export function useEntered() {
  const screen = use(NavigationRouteContext)?.key
  return () => noteEntered(screen)
}

/** The same for a row that opens a choice: it has another value afterwards. Answers what notes the press. */
export function useChosen(value: unknown) {
  const isPressed = useRef(false)
  const enter = useRef(useEntered())
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs for the value
  useEffect(() => {
    if (isPressed.current) enter.current()
    isPressed.current = false
  }, [value])
  return () => {
    isPressed.current = true
  }
}
