import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useState } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, type ViewStyle } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { translate } from '@/i18n/translate'
import { Countdown } from './Countdown'

export interface CountDownHandle {
  _shouldStartCountting(isSent: boolean): void
}

export interface CountDownButtonProps {
  ref?: Ref<CountDownHandle>
  /** Tries to send something, and then tells `start` whether that was done. */
  onClick?: (start: (isSent: boolean) => void) => void
  /** Seconds. */
  timerCount?: number
  timerTitle?: string
  enable?: boolean | number
  /** It can be pressed while it counts, which starts the count anew. */
  enableWhenCountdown?: boolean
  timerEnd?: () => void
  style?: StyleProp<ViewStyle>
  /** In place of `style` while it counts. */
  disabledStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  disableColor?: string
}

/** A button that rests for a while after it has sent something, and says for how long. */
export const CountDownButton = observer(function CountDownButton({
  ref,
  onClick,
  timerCount = 60,
  timerTitle = translate('payment_otp_new_otp'),
  enable,
  enableWhenCountdown = false,
  timerEnd,
  disableColor = AppColors.grey5,
  ...look
}: CountDownButtonProps) {
  const [countdown] = useState(() => new Countdown())
  const [isSending, setSending] = useState(false)
  const { left } = countdown
  const rests = () => countdown.left !== undefined && !enableWhenCountdown

  useEffect(() => countdown.stop, [countdown])

  const start = (isSent: boolean) => {
    if (rests()) return
    setSending(false)
    if (isSent) countdown.start(timerCount, timerEnd)
  }
  useImperativeHandle(ref, () => ({ _shouldStartCountting: start }))

  const canPress = Boolean(enable) && !isSending && !rests()
  const press = () => {
    if (!enableWhenCountdown) setSending(true)
    onClick?.(start)
  }
  return (
    <Touchable
      disabled={!canPress}
      activeOpacity={0.8}
      style={[styles.button, (rests() && look.disabledStyle) || look.style]}
      onPress={press}
    >
      <Text style={[styles.title, look.textStyle, !canPress && { color: disableColor }]}>
        {left === undefined || left === timerCount ? timerTitle : `${timerTitle} (${left}s)`}
      </Text>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  button: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 16, color: AppColors.baseColor },
})
