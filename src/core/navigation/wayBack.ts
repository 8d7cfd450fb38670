import type { NavigationAction } from '@react-navigation/native'

let isPressed = false

/** The user has pressed the arrow of a screen or the back key: what closes in the same moment is left by the user. */
export function noteBackPress() {
  isPressed = true
  setTimeout(() => {
    isPressed = false
  })
}

/**
 * Left by its user, and not closed by itself, as after it was sent. Only a swipe back is a `POP` with a target. A `RESET` is
 * never the user's, also where it follows from their press, as on the arrow of a sign-in.
 */
export const isLeftByUser = ({ type, target }: NavigationAction) =>
  type !== 'RESET' && (isPressed || (type === 'POP' && target !== undefined))
