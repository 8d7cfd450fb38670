import { observer } from 'mobx-react-lite'
import { type Ref, useState } from 'react'
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { useEntered } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'

export interface TextBoxProps extends TextInputProps {
  ref?: Ref<TextInput>
  /** What the box shows: store each text that it reports. `defaultValue` is only the starting text. */
  value?: string
  /** It has to be filled in. */
  required?: boolean
  /** What is wrong with its text. It stands elsewhere; here screen readers get it. */
  error?: string
  /** A button that empties the box. */
  clear?: boolean
  /** How many characters it holds, and how many it takes. */
  counter?: boolean
  /** What the box takes of a typed text. `maxLength` counts that alone. */
  filter?: (typed: string) => string
  /** Gets the whole typed text, before `onChangeText` gets what the filter has left of it. */
  onTyped?: (typed: string) => void
}

export const TextBox = observer(function TextBox(props: TextBoxProps) {
  const {
    value,
    defaultValue = '',
    onChangeText,
    filter,
    onTyped,
    clear,
    counter,
    style,
    required,
    error,
    ...rest
  } = props
  const [typed, setTyped] = useState(defaultValue)
  const text = value ?? typed
  const noteEntered = useEntered()

  const take = (changed: string) => {
    if (!filter) return changed
    const taken = filter(changed)
    const { maxLength = taken.length } = rest
    if (taken.length <= Math.max(maxLength, text.length)) return taken
    return text.length < maxLength ? taken.slice(0, maxLength) : text
  }
  const type = (changed: string) => {
    const taken = take(changed)
    setTyped(taken)
    noteEntered()
    onTyped?.(changed)
    onChangeText?.(taken)
  }
  const input = (
    <TextInput
      placeholderTextColor={AppColors.placeholderColor}
      autoCapitalize={rest.keyboardType === 'email-address' ? 'none' : undefined}
      // Browsers know these two, phones the hint.
      aria-required={required}
      aria-invalid={Boolean(error)}
      accessibilityHint={error || (required ? translate('lang_required_field') : undefined)}
      {...rest}
      // Phones would cut off the end of a number that is pasted with its blanks and brackets.
      maxLength={filter ? undefined : rest.maxLength}
      value={text}
      onChangeText={type}
      style={[styles.input, rest.multiline && styles.multiline, (clear || counter) && styles.grows, style]}
    />
  )
  if (!clear && !counter) return input
  return (
    <View style={styles.grows}>
      <View style={[styles.line, rest.multiline && styles.atTop]}>
        {input}
        {clear && text !== '' && rest.editable !== false && (
          <Touchable accessibilityLabel={translate('CW_filter_clear')} hitSlop={14} onPress={() => type('')}>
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
