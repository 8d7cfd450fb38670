import { observer } from 'mobx-react-lite'
import { type Ref, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { useDelayedText } from '@/components/header/useDelayedText'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

export interface TextBoxProps extends TextInputProps {
  ref?: Ref<TextInput>
  /** A button that empties the box. */
  clear?: boolean
  /** How many characters it holds, and how many it takes. */
  counter?: boolean
  /** What the box takes of a typed text. */
  filter?: (typed: string) => string
  /** Report the text once typing has paused for so many milliseconds. */
  delay?: number
  /** false: `value` is only the starting text. */
  follow?: boolean
}

type TypedText = Pick<TextBoxProps, 'value' | 'defaultValue' | 'onChangeText' | 'delay' | 'follow'>

/**
 * What is typed stays when the caller draws again with the old `value`; only a new one replaces it. But a caller
 * that stores each keystroke refuses one by keeping its value.
 */
function useTypedText({ value, defaultValue, onChangeText, delay, follow = true }: TypedText) {
  const [first] = useState(value ?? defaultValue)
  const keystroke = useRef<{ typed: string; before?: string }>(undefined)
  const isStored = useRef(false)

  const { text, setText, type } = useDelayedText(follow ? (value ?? defaultValue) : first, delay, (typed) => {
    if (follow && !delay) keystroke.current = { typed, before: value }
    onChangeText?.(typed)
  })

  useLayoutEffect(() => {
    if (!keystroke.current) return
    const { typed, before } = keystroke.current
    keystroke.current = undefined
    if (value === typed && value !== before) isStored.current = true
    else if (isStored.current && value === before && value !== typed) setText(value ?? '')
  })
  return { text, type }
}

export const TextBox = observer(function TextBox(props: TextBoxProps) {
  const { value, defaultValue, onChangeText, filter, delay, follow, clear, counter, style, ...rest } = props
  const { text, type } = useTypedText({ value, defaultValue, onChangeText, delay, follow })
  const input = (
    <TextInput
      placeholderTextColor={AppColors.placeholderColor}
      {...rest}
      value={text}
      onChangeText={(typed) => type(filter ? filter(typed) : typed)}
      style={[styles.input, rest.multiline && styles.multiline, (clear || counter) && styles.grows, style]}
    />
  )
  if (!clear && !counter) return input
  return (
    <View style={styles.grows}>
      <View style={[styles.line, rest.multiline && styles.atTop]}>
        {input}
        {clear && text !== '' && rest.editable !== false && (
          <Touchable
            accessibilityLabel={translate('CW_filter_clear')}
            hitSlop={14}
            onPress={() => type('', 0)}
          >
            <Picture source={images.icon.close_gw} size={AppDimens.space} />
          </Touchable>
        )}
      </View>
      {counter && (
        <Text style={styles.counter}>
          {text.length}/{rest.maxLength}
        </Text>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  input: { ...textNormalBlack, minWidth: 0, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  multiline: { textAlignVertical: 'top' },
  grows: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min },
  atTop: { alignItems: 'flex-start' },
  counter: { ...textSmallGrey, alignSelf: 'flex-end', marginTop: AppDimens.space_min },
})
