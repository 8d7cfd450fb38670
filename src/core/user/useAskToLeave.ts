import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native'
import { reaction } from 'mobx'
import { useEffect, useRef, useState } from 'react'
import { alerts } from '@/core/feedback/alerts'
import { isLeftByUser, noteBackPress } from '@/core/navigation/wayBack'
import { translate } from '@/i18n/translate'
import { onBackKey } from '@/platform/backKey'
import { forgetEntered, isUnsent } from './entered'

/**
 * Asks a user who leaves a screen on which something was entered, and has not been sent. A screen that closes by
 * itself, as at the end of a session, closes without a question.
 */
export function useAskToLeave(asks = true) {
  const navigation = useNavigation()
  const { key } = useRoute()
  const [isEntered, setEntered] = useState(false)
  useEffect(() => reaction(() => isUnsent(key), setEntered, { fireImmediately: true }), [key])
  const takeBack = useRef<() => void>(undefined)
  useEffect(
    () => () => {
      // Its answer would close whatever has taken the place of this screen.
      takeBack.current?.()
      forgetEntered(key)
    },
    [key],
  )
  useEffect(() => {
    if (!asks || !isEntered) return
    return onBackKey(() => {
      noteBackPress()
      return false
    })
  }, [asks, isEntered])

  usePreventRemove(asks && isEntered, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action)
    // It may have been sent since the last drawing.
    if (!isUnsent(key) || !isLeftByUser(action)) return leave()
    // Two quick presses are one question.
    takeBack.current?.()
    takeBack.current = alerts.show({
      title: translate('lang_leave_form'),
      message: translate('lang_leave_form_text'),
      buttons: [
        { text: translate('lang_leave_form_stay'), kind: 'cancel' },
        { text: translate('lang_leave_form_leave'), kind: 'destructive', onPress: leave },
      ],
      cancelable: true,
    })
  })
}
