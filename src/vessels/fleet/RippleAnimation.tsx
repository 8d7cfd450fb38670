import { useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import { AppColors } from '@/components/look/AppColors'

const CIRCLES = [0, 1, 2]
/** In milliseconds: from one circle to the next, and until one has spread. */
const INTERVAL = 500
const SPREAD = 2000
const ROUND = (CIRCLES.length - 1) * INTERVAL + SPREAD

const START = 20
const END = 250
const OPACITY = 0.3

function Circle({ index, time }: { index: number; time: SharedValue<number> }) {
  const look = useAnimatedStyle(() => {
    const progress = Math.min(1, Math.max(0, (time.value - index * INTERVAL) / SPREAD))
    return {
      opacity: OPACITY * (1 - progress),
      transform: [{ scale: (START + (END - START) * progress) / END }],
    }
  })
  return <Animated.View style={[styles.circle, look]} />
}

/** Circles that spread around the middle of what they are in, for as long as they are drawn. */
export function RippleAnimation() {
  const time = useSharedValue(0)
  useEffect(() => {
    time.value = withRepeat(withTiming(ROUND, { duration: ROUND, easing: Easing.linear }), -1)
    return () => cancelAnimation(time)
  }, [time])
  return CIRCLES.map((index) => <Circle key={index} index={index} time={time} />)
}

const styles = StyleSheet.create({
  circle: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: END,
    height: END,
    marginTop: -END / 2,
    marginLeft: -END / 2,
    borderRadius: END / 2,
    backgroundColor: AppColors.darkBlue,
  },
})
