import type { ColorValue, ImageStyle, StyleProp } from 'react-native'
import Animated, { useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated'
import { Picture, type PictureSource } from '@/components/look/Picture'

export interface RotatingImageProps {
  source: PictureSource
  style?: StyleProp<ImageStyle>
  tintColor?: ColorValue
  /** The angle while `rotate` is false, and the one while it is true. */
  startDeg?: string
  endDeg?: string
  rotate?: boolean
}

/** An arrow that turns, as where something opens and closes. */
export function RotatingImage({
  startDeg = '0deg',
  endDeg = '180deg',
  rotate,
  ...picture
}: RotatingImageProps) {
  const target = Number.parseFloat(rotate ? endDeg : startDeg)
  const angle = useDerivedValue(() => withTiming(target, { duration: 200 }), [target])
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }))
  return (
    <Animated.View style={turned}>
      <Picture {...picture} />
    </Animated.View>
  )
}
