import { useEffect } from 'react'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { images } from '../look/images'
import { Picture, type PictureSource } from '../look/Picture'

export interface SpinningLoadingImageProps {
  size?: number
  image?: PictureSource
}

const TURNS = 3.5
const DURATION = 3500

/** Turns once it is there, and then stands still. What goes on for longer has a `Spinner`. */
export function SpinningLoadingImage({
  size = 30,
  image = images.icon.icon_loading_logo,
}: SpinningLoadingImageProps) {
  const angle = useSharedValue(0)
  useEffect(() => {
    angle.value = withTiming(TURNS * 360, { duration: DURATION, easing: Easing.linear })
  }, [angle])
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }))
  return (
    <Animated.View style={[{ width: size, height: size }, turned]}>
      <Picture source={image} size={size} />
    </Animated.View>
  )
}
