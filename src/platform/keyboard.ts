/*
 * Follows the keyboard's events and animates a shared value to the height it covers, so that views
 * can move along without rendering again.
 */
import { useEffect } from 'react'
import { Keyboard, type KeyboardEvent } from 'react-native'
import { type SharedValue, useSharedValue, withTiming } from 'react-native-reanimated'
import { screenHeight } from './screen'
import { isIOS } from './system'

/** How much of the foot of the window the keyboard covers. It moves as the keyboard does. */
export function useKeyboardHeight(): SharedValue<number> {
  const height = useSharedValue(0)
  useEffect(() => {
    const follow = (covered: number, { duration }: KeyboardEvent) => {
      // A duration of 0 becomes 200 ms, so the value does not jump.
      height.value = withTiming(covered, { duration: duration || 200 })
    }
    // Android has no events before the keyboard moves. With a screen height of 800 and the
    // keyboard's top at 500, 300 is covered.
    const subscriptions = [
      Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', (event) =>
        follow(Math.max(0, screenHeight() - event.endCoordinates.screenY), event),
      ),
      Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', (event) => follow(0, event)),
    ]
    return () => {
      for (const subscription of subscriptions) subscription.remove()
    }
  }, [height])
  return height
}
