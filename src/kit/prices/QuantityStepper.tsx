import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { CheckInt, MyParseInt } from '@/common/numbers'
import { useEvent } from '@/common/useEvent'
import { ImageButton } from '@/components/buttons/ImageButton'
import { NumberBox } from '@/components/inputs/NumberBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'

export interface QuantityStepperHandle {
  /** As typed so far. */
  readonly inputValue: string
  getFormatValue(text: string): number
}

export interface QuantityStepperProps {
  ref?: Ref<QuantityStepperHandle>
  value?: number | string
  min?: number
  max?: number
  /** How long to wait for another press before a change is reported: each may cost a request. */
  respDelay?: number
  /** Reports at once all the same. */
  isFastChangeText?: boolean
  /**
   * `error` is null for what can be taken. Answer the call that it starts: a quantity that is not in `value` once that
   * has ended was refused, and no longer shows.
   */
  onValueChange(text: string, error: string | null): unknown
  style?: StyleProp<ViewStyle>
}

/** A whole number between a minus and a plus. */
export const QuantityStepper = observer(function QuantityStepper({
  ref,
  value = 1,
  min = 1,
  max = 999,
  respDelay = 500,
  isFastChangeText,
  onValueChange,
  style,
}: QuantityStepperProps) {
  const known = String(value)
  const [text, setText] = useState(known)
  const [seen, setSeen] = useState(known)
  const [waiting, setWaiting] = useState<string>()
  const [isAsking, setAsking] = useState(false)
  const changes = useRef(0)
  if (known !== seen) {
    setSeen(known)
    // The answer to an earlier press does not undo the later ones.
    if (waiting === undefined && !isAsking) setText(known)
  }

  // What was ordered may be more, and can be made less.
  const errorOf = (typed: string) => CheckInt(typed, Math.max(max, MyParseInt(known)), min, false).errMsg
  const showKnown = useEvent(() => {
    setWaiting(undefined)
    setAsking(false)
    setText(known)
  })
  const report = useEvent(async (typed: string) => {
    setWaiting(undefined)
    const [mine, error] = [changes.current, errorOf(typed)]
    const call = onValueChange(typed, error)
    if (error || !(call instanceof Promise)) return
    setAsking(true)
    await call.catch(() => undefined)
    if (mine === changes.current) showKnown()
  })
  useEffect(() => {
    if (waiting === undefined) return
    const timer = setTimeout(() => void report(waiting), respDelay)
    return () => clearTimeout(timer)
  }, [waiting, respDelay])
  const leave = useEvent(() => {
    if (waiting !== undefined) void report(waiting)
  })
  useEffect(() => leave, [])

  const type = (typed: string) => {
    if (typed === text) return
    changes.current++
    setText(typed)
    if (isFastChangeText || respDelay <= 0) void report(typed)
    else setWaiting(typed)
  }

  useImperativeHandle(ref, () => ({ inputValue: text, getFormatValue: MyParseInt }), [text])
  const count = MyParseInt(text)
  const button = (sign: '−' | '+', to: number) => (
    <ImageButton
      icon={sign === '+' ? images.crewing.add : images.crewing.subtract}
      accessibilityLabel={sign}
      disabled={sign === '+' ? to > max : to < min}
      disabledTouch={false}
      hitSlop={6}
      style={styles.button}
      imageStyle={styles.sign}
      onPress={() => type(String(to))}
    />
  )
  return (
    <View style={[styles.stepper, style]}>
      {button('−', count - 1)}
      <NumberBox
        accessibilityLabel={translate('lang_quantity')}
        value={text}
        decimals={0}
        selectTextOnFocus
        onChangeText={(typed) => type(MyParseInt(typed) > max ? String(max) : typed)}
        onBlur={() => errorOf(text) && type(known)}
        style={styles.input}
      />
      {button('+', Math.max(count + 1, min))}
    </View>
  )
})

const styles = StyleSheet.create({
  stepper: {
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.space_min,
  },
  button: { width: 36, height: 32 },
  sign: { width: 20, height: 20 },
  input: { width: 44, textAlign: 'center' },
})
