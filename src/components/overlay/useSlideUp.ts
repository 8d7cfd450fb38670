import { type LayoutChangeEvent, useWindowDimensions } from 'react-native'
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { useAppearance } from './overlays'

/** Moves a panel in from below as its overlay appears; `dragged` is how far a finger holds it down. */
export function useSlideUp() {
  const appearance = useAppearance()
  const panelHeight = useSharedValue(useWindowDimensions().height)
  const dragged = useSharedValue(0)

  const style = useAnimatedStyle(() => {
    const shown = appearance?.value ?? 1
    return { transform: [{ translateY: (1 - shown) * panelHeight.value + shown * dragged.value }] }
  })

  return {
    style,
    dragged,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
      panelHeight.value = nativeEvent.layout.height
    },
  }
}
