/*
 * Maps a flat set of props onto `FieldRow`, with the label beside the input and a line as its
 * frame. Text props pass through to the input, and only an `editable` of exactly false disables
 * the row. A single-line input gets the "done" key, a multiline one keeps the default.
 */
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native'
import { MySize } from '@/components/look/AppDimens'
import { FieldRow } from '../inputs/FieldRow'
import type { TextBoxProps } from '../inputs/TextBox'

export interface FieldInputRowProps
  extends Pick<
    TextBoxProps,
    | 'value'
    | 'defaultValue'
    | 'placeholder'
    | 'keyboardType'
    | 'onChangeText'
    | 'editable'
    | 'multiline'
    | 'maxLength'
  > {
  label?: string
  isRequired?: boolean
  /** Its `minWidth` is that of the label. */
  style?: StyleProp<ViewStyle>
  labelStyle?: StyleProp<TextStyle>
  textInputStyle?: StyleProp<TextStyle>
}

/** A label with a text to type beside it, one of several rows. */
export function FieldInputRow({
  label,
  isRequired,
  style,
  labelStyle,
  textInputStyle,
  ...input
}: FieldInputRowProps) {
  // Taken out of the style so that it sizes the label and does not also widen the row.
  const { minWidth = MySize(160), ...rowStyle } = StyleSheet.flatten(style) ?? {}
  return (
    <FieldRow
      layout="beside"
      frame="line"
      label={label}
      labelWidth={Number(minWidth)}
      labelStyle={labelStyle}
      required={isRequired}
      disabled={input.editable === false}
      input={{ returnKeyType: input.multiline ? undefined : 'done', ...input, style: textInputStyle }}
      style={rowStyle}
    />
  )
}
