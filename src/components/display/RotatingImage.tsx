import { type ColorValue, type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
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
  source,
  style,
  startDeg = '0deg',
  endDeg = '180deg',
  rotate,
  ...props
}: RotatingImageProps) {
  const target = Number.parseFloat(rotate ? endDeg : startDeg)
  const angle = useDerivedValue(() => withTiming(target, { duration: 200 }), [target])
  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }))
  // What turns is as large as the picture: a wider one would swing it across its row.
  const { tintColor, ...box } = StyleSheet.flatten<ImageStyle>(style) ?? {}
  return (
    <Animated.View style={[box as ViewStyle, turned]}>
      <Picture source={source} tintColor={props.tintColor ?? tintColor} style={styles.picture} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({ picture: { width: '100%', height: '100%' } })
