/*
 * Puts a label and a text box side by side in a boxed `FieldRow`, passing the remaining props to
 * the text box.
 */
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'
import { FieldRow } from '../inputs/FieldRow'
import type { TextBoxProps } from '../inputs/TextBox'

export interface LabeledInputItemProps extends Omit<TextBoxProps, 'onChange' | 'style'> {
  label?: string
  /**
   * True unless the caller says otherwise, so optional fields must pass false.
   */
  required?: boolean
  /**
   * Gets the text, not the event: it is passed on as `onChangeText`. An `onChangeText` among the
   * other props is spread later and replaces it.
   */
  onChange?(text: string): void
  style?: StyleProp<ViewStyle>
  labelContainerStyle?: StyleProp<TextStyle>
}

/** A label and a text to type, in one frame. */
export function LabeledInputItem({
  label,
  required = true,
  onChange,
  style,
  labelContainerStyle,
  ...input
}: LabeledInputItemProps) {
  return (
    <FieldRow
      layout="beside"
      frame="box"
      label={label}
      labelStyle={labelContainerStyle}
      required={required}
      disabled={input.editable === false}
      input={{ clear: true, onChangeText: onChange, ...input }}
      style={style}
    />
  )
}
