import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { Picture, type PictureSource } from '../look/Picture'
import { Touchable } from './Touchable'

export interface IconTextButtonProps {
  text: string
  icon?: PictureSource
  /** false: the icon comes first. */
  textFirst?: boolean
  textStyle?: StyleProp<TextStyle>
  iconStyle?: StyleProp<ImageStyle>
  /** A column puts one above the other. */
  style?: StyleProp<ViewStyle>
  onPress?: () => void
  disabled?: boolean
}

/** A caption with an icon, without a frame of its own. */
export function IconTextButton({
  text,
  icon,
  textFirst = true,
  textStyle,
  iconStyle,
  style,
  ...press
}: IconTextButtonProps) {
  const picture = icon && <Picture source={icon} style={[styles.icon, iconStyle]} />
  return (
    <Touchable {...press} style={[styles.button, style]}>
      {!textFirst && picture}
      <Text style={[styles.text, textStyle]}>{text}</Text>
      {textFirst && picture}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: AppDimens.space_6 },
  text: { textAlign: 'center', fontSize: 13, color: AppColors.baseColor },
  icon: { width: 15, height: 15 },
})
