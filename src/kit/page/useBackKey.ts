import { useNavigation } from '@react-navigation/native'
import { useEffect } from 'react'
import { useEvent } from '@/common/useEvent'
import { noteBackPress } from '@/core/navigation/wayBack'
import { onBackKey } from '@/platform/backKey'

/** For a screen that the back key leaves by a way of its own. */
export function useBackKey(leave: () => void) {
  const navigation = useNavigation()
  const goBack = useEvent(leave)
  useEffect(
    () =>
      onBackKey(() => {
        // Another page may lie above it.
        if (!navigation.isFocused()) return false
        noteBackPress()
        goBack()
        return true
      }),
    [navigation],
  )
}
