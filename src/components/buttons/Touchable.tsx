import type { Ref } from 'react'
import { Pressable, type PressableProps, type StyleProp, type View, type ViewStyle } from 'react-native'
import { selection } from '@/platform/selection'
import { AppDimens } from '../look/AppDimens'

export interface TouchableProps extends Omit<PressableProps, 'style'> {
  ref?: Ref<View>
  style?: StyleProp<ViewStyle>
  /** Its opacity while pressed. */
  activeOpacity?: number
}

/** What every button is made of: it dims while pressed, and screen readers announce it as a button. */
export function Touchable({
  style,
  activeOpacity = AppDimens.opacity,
  disabled,
  accessibilityRole = 'button',
  'aria-selected': isSelected,
  ...rest
}: TouchableProps) {
  return (
    <Pressable
      accessibilityRole={accessibilityRole}
      aria-disabled={Boolean(disabled)}
      {...selection(accessibilityRole, isSelected)}
      {...rest}
      disabled={disabled}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  )
}
