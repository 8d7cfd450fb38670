/*
 * Turns one flat set of props into a `FieldRow`, for a text that is typed or a value that is
 * pressed to change. `type` decides which: `input` hands the row a text box, `press` leaves that
 * out and hands over `onPress`. No state is held here, so the owner keeps the text and gives it
 * back as `value`. The remaining props are passed on under the row's own names.
 */
import type { ReactElement } from 'react'
import type { ColorValue, ImageStyle, StyleProp, TextProps, TextStyle, ViewStyle } from 'react-native'
import { images } from '@/components/look/images'
import { Picture, type PictureProps, type PictureSource } from '@/components/look/Picture'
import { FieldRow } from '../inputs/FieldRow'
import type { TextBoxProps } from '../inputs/TextBox'

/** Blanks alone count as nothing here, unlike in the common function of this name. */
export const isEmpty = (text?: string | null) => !text?.trim()

export interface FormInputProps
  extends Pick<TextBoxProps, 'keyboardType' | 'maxLength' | 'onChange' | 'onChangeText'> {
  /** `press` shows the value and is pressed to change it. */
  type?: 'input' | 'press'
  /**
   * `box` holds only without an `inputComponent`. Otherwise `showLine` decides between a line and
   * no frame, so `line` alone draws nothing.
   */
  backgroundStyle?: 'box' | 'line'
  /**
   * Left out, it puts the label above, as `column` does.
   */
  layoutDirection?: 'column' | 'row'
  label?: string
  labelProps?: TextProps
  labelStyle?: StyleProp<TextStyle>
  must?: boolean
  mustStyle?: StyleProp<TextStyle>
  /** In place of the asterisk. */
  mustComponent?: ReactElement
  img?: PictureSource
  imgProps?: Partial<PictureProps>
  value?: string
  hint?: string
  password?: boolean
  inputStyle?: StyleProp<TextStyle>
  /**
   * Spread last into the text box's props, so what stands here wins. An `onBlur` given here
   * replaces the one that calls `onVerify`.
   */
  inputProps?: TextBoxProps
  /** Stands in place of the text. */
  inputComponent?: ReactElement
  /** Gets the text when the user leaves the field. */
  onVerify?: (value?: string) => void
  focusColor?: ColorValue
  icon?: PictureSource
  iconProps?: Partial<PictureProps>
  iconStyle?: StyleProp<ImageStyle>
  arrowDirection?: 'down'
  error?: string
  errorProps?: TextProps
  errorStyle?: StyleProp<TextStyle>
  /** Whether it says what is wrong. */
  showErrorBox?: boolean
  disable?: boolean
  disableColor?: ColorValue
  showLine?: boolean
  /**
   * Reaches the row only with type `press`.
   */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** A field with its label, a text that is typed or chosen, and what is wrong with it. */
export function FormInput({
  type = 'input',
  backgroundStyle = 'box',
  layoutDirection,
  showErrorBox = true,
  ...props
}: FormInputProps) {
  const {
    value,
    keyboardType,
    maxLength,
    onChange,
    onChangeText,
    password,
    inputStyle,
    imgProps,
    iconProps,
  } = props
  const image = props.img ?? imgProps?.source
  // The first source present wins: `icon`, then the one in `iconProps`, then the down arrow. With
  // none of them a typed field gets `none` at its end, while a pressed one leaves the end to
  // `FieldRow`.
  const icon =
    props.icon ??
    iconProps?.source ??
    (props.arrowDirection === 'down' ? images.icon.arrow_down_grey : undefined)
  const isPressed = type === 'press'
  return (
    <FieldRow
      layout={layoutDirection === 'row' ? 'beside' : 'above'}
      frame={backgroundStyle === 'box' && !props.inputComponent ? 'box' : props.showLine ? 'line' : 'none'}
      label={props.label}
      labelProps={props.labelProps}
      labelStyle={props.labelStyle}
      required={props.must}
      mark={props.mustComponent}
      markStyle={props.mustStyle}
      icon={image && <Picture size={24} {...imgProps} source={image} />}
      value={value}
      valueStyle={inputStyle}
      placeholder={props.hint}
      input={
        isPressed
          ? undefined
          : {
              value,
              keyboardType,
              maxLength,
              onChange,
              onChangeText,
              // Hands over the `value` of the last render, not the text in the blur event, so the
              // check sees what the owner holds.
              onBlur: () => props.onVerify?.(value),
              secureTextEntry: password,
              ...props.inputProps,
            }
      }
      end={
        icon ? (
          <Picture size={20} {...iconProps} source={icon} style={[iconProps?.style, props.iconStyle]} />
        ) : isPressed ? undefined : (
          'none'
        )
      }
      error={showErrorBox ? props.error : undefined}
      errorProps={props.errorProps}
      errorStyle={props.errorStyle}
      focusColor={props.focusColor}
      disabled={props.disable}
      disabledColor={props.disableColor}
      style={[props.style, props.containerStyle]}
      onPress={isPressed ? props.onPress : undefined}
    >
      {props.inputComponent}
    </FieldRow>
  )
}

/**
 * `props` comes after `type`, so a `type` from the caller wins. An explicit undefined does too,
 * and then the default `input` applies.
 */
export const PressField = (props: FormInputProps) => <FormInput type="press" {...props} />
