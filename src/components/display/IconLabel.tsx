/*
 * Draws a short grey text with an optional icon after it. The caller's styles come last in each
 * list and so override the defaults.
 */
import {
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import { AppDimens } from '../look/AppDimens'
import { textSmallGrey } from '../look/CommonStyles'
import { Picture, type PictureSource } from '../look/Picture'

export interface IconLabelProps {
  text: string
  /**
   * Without it no room is kept, and the text itself ends the row.
   */
  icon?: PictureSource
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  imageStyle?: StyleProp<ImageStyle>
}

/** A small note at the right end of its row, with its icon behind it. */
export const IconLabel = ({ text, icon, style, textStyle, imageStyle }: IconLabelProps) => (
  <View style={[styles.label, style]}>
    <Text style={[textSmallGrey, textStyle]}>{text}</Text>
    {icon && <Picture source={icon} style={[styles.icon, imageStyle]} />}
  </View>
)

/**
 * `flex-end` has an effect only where the label is wider than its contents.
 */
const styles = StyleSheet.create({
  label: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: AppDimens.space_4 },
  icon: { width: 16, height: 16 },
})
