import type { ColorValue, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { Text } from 'react-native'
import { textNormalGrey } from '@/components/look/CommonStyles'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { FieldRow } from '../inputs/FieldRow'

export interface FormRowProps {
  /** The title of the field. Alone, it heads what stands under the row. */
  label?: string
  labelStyle?: StyleProp<TextStyle>
  /** Marks the field as required. */
  labelMark?: boolean
  text?: string
  textStyle?: StyleProp<TextStyle>
  placeholder?: string
  placeholderColor?: ColorValue
  /** At the right end, such as a value beside its caption. */
  extra?: string
  extraStyle?: StyleProp<TextStyle>
  multipleLine?: boolean
  icon?: PictureSource
  iconStyle?: StyleProp<ImageStyle>
  rightImg?: PictureSource
  rightStyle?: StyleProp<ImageStyle>
  /** A row that can be pressed points forward, unless this says otherwise. */
  arrow?: 'empty' | 'down'
  disabled?: boolean
  /** The line under a disabled row. */
  disColor?: ColorValue
  borderColor?: ColorValue
  style?: StyleProp<ViewStyle>
  onPress?: () => void
}

/** The row of forms, menus and detail pages: it shows a value and can be pressed. */
export function FormRow({
  text,
  placeholder,
  icon,
  rightImg,
  arrow,
  disabled,
  borderColor,
  ...props
}: FormRowProps) {
  const isTitle = !text && !placeholder && !props.onPress
  const line = disabled ? (props.disColor ?? borderColor) : borderColor
  return (
    <FieldRow
      layout="above"
      frame={isTitle && !borderColor ? 'none' : 'line'}
      label={props.label}
      labelStyle={props.labelStyle}
      required={props.labelMark}
      value={text}
      valueStyle={props.textStyle}
      placeholder={placeholder}
      placeholderStyle={props.placeholderColor && { color: props.placeholderColor }}
      lines={props.multipleLine ? undefined : 3}
      extra={
        props.extra && (
          <Text style={[textNormalGrey, { flexShrink: 1 }, props.extraStyle]}>{props.extra}</Text>
        )
      }
      icon={icon && <Picture source={icon} size={24} style={props.iconStyle} />}
      end={
        rightImg ? (
          <Picture source={rightImg} size={20} style={props.rightStyle} />
        ) : arrow === 'empty' ? (
          'none'
        ) : (
          arrow
        )
      }
      disabled={disabled}
      style={[line && { borderBottomColor: line }, props.style]}
      onPress={props.onPress}
    />
  )
}
