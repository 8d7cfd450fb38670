import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import * as AppColors from '@/components/look/AppColors'
import { useAppearance } from './overlays'

interface BackdropProps {
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

/** Darkens the screen behind an overlay. Screen readers leave it out: they close with the back key or gesture. */
export function Backdrop({ onPress, style }: BackdropProps) {
  const appearance = useAppearance()
  const fade = useAnimatedStyle(() => ({ opacity: appearance?.value ?? 1 }))
  const press = () => {
    // Until it is all there, a press is the second half of a double tap on what opened it.
    if ((appearance?.value ?? 1) === 1) onPress?.()
  }
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, style, fade]}>
      <Pressable testID="backdrop" accessible={false} tabIndex={-1} style={styles.press} onPress={press} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: AppColors.modalBackdrop },
  press: { flex: 1, outlineStyle: 'solid', outlineWidth: 0 },
})
