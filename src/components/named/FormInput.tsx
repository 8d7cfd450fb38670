import type { ReactElement } from 'react'
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native'
import { images } from '@/components/look/images'
import { Picture, type PictureSource } from '@/components/look/Picture'
import { FieldRow } from '../inputs/FieldRow'
import type { TextBoxProps } from '../inputs/TextBox'

/** Blanks alone count as nothing here, unlike in the common function of this name. */
export const isEmpty = (text?: string | null) => !text?.trim()

export interface FormInputProps extends Pick<TextBoxProps, 'keyboardType' | 'maxLength' | 'onChangeText'> {
  /** `press` shows the value and is pressed to change it. */
  type?: 'input' | 'press'
  backgroundStyle?: 'box' | 'line'
  layoutDirection?: 'column' | 'row'
  label?: string
  labelStyle?: StyleProp<TextStyle>
  must?: boolean
  mustStyle?: StyleProp<TextStyle>
  img?: PictureSource
  value?: string
  hint?: string
  password?: boolean
  inputStyle?: StyleProp<TextStyle>
  inputProps?: TextBoxProps
  /** Stands in place of the text. */
  inputComponent?: ReactElement
  icon?: PictureSource
  iconStyle?: StyleProp<ImageStyle>
  arrowDirection?: 'down'
  error?: string
  errorStyle?: StyleProp<TextStyle>
  disable?: boolean
  showLine?: boolean
  onPress?: () => void
  style?: StyleProp<ViewStyle>
  containerStyle?: StyleProp<ViewStyle>
}

/** A field with its label, a text that is typed or chosen, and what is wrong with it. */
export function FormInput({
  type = 'input',
  backgroundStyle = 'box',
  layoutDirection,
  ...props
}: FormInputProps) {
  const { value, keyboardType, maxLength, onChangeText, password, inputStyle } = props
  const icon = props.icon ?? (props.arrowDirection === 'down' ? images.icon.arrow_down_grey : undefined)
  const isPressed = type === 'press'
  return (
    <FieldRow
      layout={layoutDirection === 'row' ? 'beside' : 'above'}
      frame={backgroundStyle === 'box' && !props.inputComponent ? 'box' : props.showLine ? 'line' : 'none'}
      label={props.label}
      labelStyle={props.labelStyle}
      required={props.must}
      markStyle={props.mustStyle}
      icon={props.img}
      value={value}
      valueStyle={inputStyle}
      placeholder={props.hint}
      input={
        isPressed
          ? undefined
          : { value, keyboardType, maxLength, onChangeText, secureTextEntry: password, ...props.inputProps }
      }
      end={
        icon ? <Picture source={icon} size={20} style={props.iconStyle} /> : isPressed ? undefined : 'none'
      }
      error={props.error}
      errorStyle={props.errorStyle}
      disabled={props.disable}
      style={[props.style, props.containerStyle]}
      onPress={isPressed ? props.onPress : undefined}
    >
      {props.inputComponent}
    </FieldRow>
  )
}

export const PressField = (props: FormInputProps) => <FormInput type="press" {...props} />
