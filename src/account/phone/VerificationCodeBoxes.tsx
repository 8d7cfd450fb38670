/*
 * Draws six boxes over which one invisible text input lies, so typing, pasting and the keyboard's
 * offer all arrive through a single change handler. That handler keeps the digits in `code`, from
 * which the boxes and the blinking cursor are drawn. The sixth digit closes the keyboard and hands
 * the code over; a timer then empties the boxes and starts the next round.
 */
import { NavigationContext } from '@react-navigation/native'
import { observer } from 'mobx-react-lite'
import { useContext, useEffect, useRef, useState } from 'react'
import { type StyleProp, StyleSheet, Text, TextInput, View, type ViewStyle } from 'react-native'
import { digitsIn } from '@/common/texts'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'

interface Props {
  style?: StyleProp<ViewStyle>
  /** Gets each complete code. The boxes empty themselves afterwards. */
  callbakc?: (code: string) => void
}

/**
 * Its length is the length of a code, and its numbers serve as keys and as indexes into `code`.
 * With six digits in, no position equals `code.length`, so no box shows the cursor.
 */
const POSITIONS = [0, 1, 2, 3, 4, 5]
const BLINK_MS = 600
/**
 * How long a complete code stays visible; input is ignored for the same time.
 */
const CLEAR_MS = 1000

/** Takes a one-time code of six digits, as it is typed, pasted or offered by the keyboard. */
export const VerificationCodeBoxes = observer(function VerificationCodeBoxes({ style, callbakc }: Props) {
  const input = useRef<TextInput>(null)
  // Read from the context directly, as it is just undefined outside a navigator. The boxes then
  // take the focus back as if their screen were in front.
  const navigation = useContext(NavigationContext)
  const [code, setCode] = useState('')
  const [isBright, setBright] = useState(true)
  const isComplete = code.length === POSITIONS.length

  useEffect(() => {
    const blink = setInterval(() => setBright((bright) => !bright), BLINK_MS)
    // Without this the interval would go on setting state after the boxes are gone.
    return () => clearInterval(blink)
  }, [])

  // It depends on `isComplete` and not on `code`, so it starts once when the sixth digit arrives
  // and not at each key.
  useEffect(() => {
    if (!isComplete) return
    const clear = setTimeout(() => {
      setCode('')
      // The code may have opened the next screen, whose keyboard this is not.
      if (navigation?.isFocused() ?? true) input.current?.focus()
    }, CLEAR_MS)
    // Leaving before the second is over cancels the clearing, and with it the attempt to take the
    // focus.
    return () => clearTimeout(clear)
  }, [isComplete, navigation])

  const type = (typed: string) => {
    // Further changes are dropped until the boxes have been emptied, so one code is not handed
    // over twice.
    if (isComplete) return
    // Some messages write it as "123 456".
    const text = digitsIn(typed).slice(0, POSITIONS.length)
    // The cut comes after the digits are picked out: "123 4567" becomes "1234567" and then
    // "123456".
    setCode(text)
    if (text.length < POSITIONS.length) return
    // The keyboard is dismissed before the callback, which may open another screen.
    input.current?.blur()
    callbakc?.(text)
  }
  return (
    <View style={[styles.row, style]}>
      {POSITIONS.map((position) => (
        <View key={position} style={[styles.box, position === code.length && styles.next]} aria-hidden>
          {position === code.length && isBright ? (
            <View style={styles.cursor} />
          ) : (
            <Text style={styles.character}>{code[position]}</Text>
          )}
        </View>
      ))}
      <TextInput
        ref={input}
        value={code}
        onChangeText={type}
        accessibilityLabel={translate('login_enter_otp_code')}
        autoFocus
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        caretHidden
        selectionColor={AppColors.transparent}
        underlineColorAndroid={AppColors.transparent}
        style={styles.input}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: AppDimens.space_4 },
  box: {
    width: MySize(44),
    height: MySize(50),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: AppColors.line,
    borderRadius: 8,
    backgroundColor: AppColors.background,
  },
  next: { borderColor: AppColors.baseColor },
  cursor: { width: 2, height: 24, backgroundColor: AppColors.baseColor },
  character: { fontSize: MySize(24), fontWeight: AppDimens.weight_500, color: AppColors.textBlack },
  input: {
    ...StyleSheet.absoluteFill,
    color: AppColors.transparent,
    backgroundColor: AppColors.transparent,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
