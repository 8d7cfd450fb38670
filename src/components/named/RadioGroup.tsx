/*
 * Draws one radio CheckBox for each choice and marks those whose value equals the caller's.
 * Nothing is stored here: a press just reports the value, and the mark moves when the caller
 * passes it back.
 */
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { translate } from '@/i18n/translate'
import { CheckBox } from '../inputs/CheckBox'

export const RadioValue = { YES: 'YES', NO: 'NO' } as const

export interface RadioChoice<Value> {
  name: string
  value: Value
}

/**
 * A function rather than a constant, so the texts are translated at each call and follow the
 * language of that moment.
 */
export const getBooleanData = (): RadioChoice<string>[] => [
  { name: translate('lang_Yes'), value: RadioValue.YES },
  { name: translate('lang_No'), value: RadioValue.NO },
]

export interface RadioGroupProps<Value> {
  data: readonly RadioChoice<Value>[]
  /**
   * Compared with ===, so an object must be the very one in the data. While it is undefined,
   * choices with a defined value stay unmarked.
   */
  value?: Value
  /**
   * Called on a press without a comparison to the held value.
   */
  onCheck?(value: Value): void
  style?: StyleProp<ViewStyle>
  itemStyle?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
}

/** A few choices beside each other, of which the caller holds one. */
export function RadioGroup<Value>({
  data,
  value,
  onCheck,
  style,
  itemStyle,
  textStyle,
}: RadioGroupProps<Value>) {
  return (
    <View accessibilityRole="radiogroup" style={[styles.group, style]}>
      {data.map((choice, index) => (
        <CheckBox
          // biome-ignore lint/suspicious/noArrayIndexKey: shown texts may repeat
          key={index}
          kind="radio"
          label={choice.name}
          checked={choice.value === value}
          onPress={() => onCheck?.(choice.value)}
          style={[styles.choice, itemStyle]}
          labelStyle={[styles.name, textStyle]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { flexDirection: 'row', gap: AppDimens.space_min },
  choice: { flex: 1 },
  name: { fontSize: AppDimens.font_size_small, color: AppColors.grey6 },
})
