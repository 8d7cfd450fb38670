/*
 * Shows `content` in the normal size and text colour; `style` is applied after these defaults and
 * can override them, and without `content` the text is empty.
 */
import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

export interface CommonTextProps
  extends Pick<TextProps, 'numberOfLines' | 'ellipsizeMode' | 'adjustsFontSizeToFit'> {
  content?: string | number
  style?: StyleProp<TextStyle>
}

export const CommonText = ({ content, style, ...rest }: CommonTextProps) => (
  <Text {...rest} style={[styles.text, style]}>
    {content}
  </Text>
)

const styles = StyleSheet.create({
  text: { fontSize: AppDimens.font_size_normal, color: AppColors.textColor },
})
