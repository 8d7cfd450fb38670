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
  'aria-selected': isSelected,
  ...rest
}: TouchableProps) {
  // One that is given as undefined means none.
  const { accessibilityRole } = { accessibilityRole: 'button', ...rest }
  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={Boolean(disabled)}
      {...selection(accessibilityRole, isSelected)}
      {...rest}
      // Android breaks off at a number, and some servers write flags so.
      disabled={Boolean(disabled)}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    />
  )
}
