import { type Insets, type StyleProp, Text, type TextStyle, type ViewStyle } from 'react-native'
import { AppColors } from '../look/AppColors'
import { Touchable } from './Touchable'

export interface TextButtonProps {
  buttonText: string
  onPress?: () => void
  enabled?: boolean
  fontSize?: number
  color?: string
  textAlign?: TextStyle['textAlign']
  fontFamily?: string
  textStyle?: StyleProp<TextStyle>
  numberOfLines?: number
  style?: StyleProp<ViewStyle>
  hitSlop?: Insets | number
}

/** A bare text that can be pressed. */
export function TextButton({
  buttonText,
  onPress,
  enabled = true,
  fontSize,
  color = AppColors.white,
  textAlign = 'center',
  fontFamily,
  textStyle,
  numberOfLines,
  style,
  hitSlop = 12,
}: TextButtonProps) {
  const look = enabled
    ? [{ fontSize: fontSize ?? 16, color, textAlign, fontFamily }, textStyle]
    : { fontSize, color: '#CCCCCC' }
  return (
    <Touchable disabled={!enabled} activeOpacity={0.8} hitSlop={hitSlop} style={style} onPress={onPress}>
      <Text style={look} numberOfLines={numberOfLines}>
        {buttonText}
      </Text>
    </Touchable>
  )
}
