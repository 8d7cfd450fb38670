import type { ReactNode } from 'react'
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'

export const checkPictures = {
  box: [images.icon.checkboxNormal, images.icon.checkbox],
  radio: [images.icon.radio_unchecked, images.icon.radio],
  tick: [images.icon.icon_bunker_uncheck, images.icon.icon_bunker_check],
} as const

export interface CheckBoxProps {
  checked?: boolean
  onPress?: () => void
  /** `box` is ticked by itself; `radio` and `tick` are one of several. */
  kind?: keyof typeof checkPictures
  /** Several of the ticks can be set. */
  isMultiple?: boolean
  label?: string
  /** In place of the label. Say what it is about with `accessibilityLabel`. */
  children?: ReactNode
  /** The box stands at the right end. */
  atEnd?: boolean
  disabled?: boolean
  accessibilityLabel?: string
  style?: StyleProp<ViewStyle>
  pictureStyle?: StyleProp<ImageStyle>
  labelStyle?: StyleProp<TextStyle>
}

/** What is ticked, with what it is about: the whole of it can be pressed. It keeps no state. */
export function CheckBox({
  checked = false,
  kind = 'box',
  isMultiple = kind === 'box',
  label,
  children,
  atEnd,
  disabled,
  ...props
}: CheckBoxProps) {
  const picture = (
    <Picture
      source={checkPictures[kind][checked ? 1 : 0]}
      style={[checkStyles.picture, props.pictureStyle]}
    />
  )
  const content = label ? <Text style={[styles.label, props.labelStyle]}>{label}</Text> : children
  return (
    <Touchable
      accessibilityRole={isMultiple ? 'checkbox' : 'radio'}
      accessibilityLabel={props.accessibilityLabel ?? label}
      aria-checked={checked}
      disabled={disabled}
      hitSlop={content ? undefined : 11}
      onPress={props.onPress}
      style={[
        checkStyles.row,
        Boolean(content) && checkStyles.touchable,
        disabled && checkStyles.disabled,
        props.style,
      ]}
    >
      {!atEnd && picture}
      {content}
      {atEnd && picture}
    </Touchable>
  )
}

/** Also for what is drawn otherwise, beside such rows. */
export const checkStyles = StyleSheet.create({
  picture: { width: 22, height: 22 },
  row: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_least },
  touchable: { minHeight: 44 },
  disabled: { opacity: 0.5 },
})

const styles = StyleSheet.create({ label: { ...textNormalBlack, flexShrink: 1 } })
