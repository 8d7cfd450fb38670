import { type ReactNode, useEffect, useState } from 'react'
import { Keyboard } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { DeviceEvents, type Subscription } from '@/core/events/Emitter'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onBackKey } from '@/platform/backKey'
import { isAndroid } from '@/platform/system'

type Removable = Pick<Subscription, 'remove'>

export interface BaseScreenOptions {
  /** false: Android's back key does what it does by itself. */
  androidBackKey?: boolean
  /** In place of putting the keyboard away and going back. Answers whether the key is done with. */
  onAndroidBackKeyPressed?: () => boolean
  onAndroidPermissionHandler?: (event: unknown) => void
}

/** What screens share. Subscriptions that are put into one of the lists end with the screen. */
export function useBaseScreen(
  navigation?: Pick<ScreenNavigation, 'goBack' | 'isFocused'>,
  { androidBackKey = true, ...handlers }: BaseScreenOptions = {},
) {
  const [lists] = useState(() => ({
    emitterList: [] as Removable[],
    baseEmitterList: [] as Removable[],
  }))

  const onBack = useEvent(() => {
    // A screen below the top one still listens.
    if (navigation?.isFocused() === false) return false
    if (handlers.onAndroidBackKeyPressed) return handlers.onAndroidBackKeyPressed()
    Keyboard.dismiss()
    navigation?.goBack()
    return true
  })
  const onPermission = useEvent((event: unknown) => handlers.onAndroidPermissionHandler?.(event))

  useEffect(() => {
    if (!androidBackKey || !isAndroid) return
    const removeBackKey = onBackKey(onBack)
    const permission = DeviceEvents.subscribe('androidPermission', onPermission)
    return () => {
      removeBackKey()
      permission.remove()
    }
  }, [androidBackKey])

  useEffect(
    () => () => {
      for (const list of Object.values(lists))
        for (const subscription of list.splice(0)) subscription.remove()
    },
    [lists],
  )
  return lists
}

/** The same around a screen that has no component of its own to call it in. */
export function BaseScreen({
  navigation,
  children,
  ...options
}: BaseScreenOptions & { navigation?: ScreenNavigation; children?: ReactNode }) {
  useBaseScreen(navigation, options)
  return children
}
