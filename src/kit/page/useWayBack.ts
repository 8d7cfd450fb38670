import { useNavigation, usePreventRemove } from '@react-navigation/native'
import { useEffect } from 'react'
import { useEvent } from '@/common/useEvent'
import { isLeftByUser } from '@/core/navigation/wayBack'
import { onBackKey } from '@/platform/backKey'

/** The way back leads through the panels or steps of a screen first: the arrow, the back key and the swipe. */
export function useWayBack(isInside: boolean, goBack: () => void) {
  const navigation = useNavigation()
  const back = useEvent(goBack)
  useEffect(() => {
    if (!isInside) return
    return onBackKey(() => {
      // Another page may lie above it.
      if (!navigation.isFocused()) return false
      back()
      return true
    })
  }, [isInside, navigation])
  usePreventRemove(isInside, ({ data: { action } }) =>
    isLeftByUser(action) ? back() : navigation.dispatch(action),
  )
}
