import { useEffect, useEffectEvent } from 'react'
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

export interface RippleHandle {
  startAnimation(): void
  stopAnimation(): void
}

interface RippleLook {
  /** In points: as a circle starts, and as it has spread. */
  initialDiameter: number
  endDiameter: number
  /** The middle of all circles. */
  initialPosition: { top: number; left: number }
  rippleColor: string
  /** In milliseconds: from one circle to the next, and until one has spread. */
  intervals: number
  spreadSpeed: number
}

interface RippleAnimationProps extends Partial<RippleLook> {
  /** How many circles there are. */
  ripple?: number
  /** They rest until its owner starts them. */
  onRef?(ripple: RippleHandle): void
}

const OPACITY = 0.3

function Circle({ index, time, ...look }: RippleLook & { index: number; time: SharedValue<number> }) {
  const { initialDiameter, endDiameter, initialPosition, rippleColor, intervals, spreadSpeed } = look
  const spread = useAnimatedStyle(() => {
    const progress = Math.min(1, Math.max(0, (time.value - index * intervals) / spreadSpeed))
    return {
      opacity: OPACITY * (1 - progress),
      transform: [{ scale: (initialDiameter + (endDiameter - initialDiameter) * progress) / endDiameter }],
    }
  })
  const size = {
    top: initialPosition.top - endDiameter / 2,
    left: initialPosition.left - endDiameter / 2,
    width: endDiameter,
    height: endDiameter,
    borderRadius: endDiameter / 2,
    backgroundColor: rippleColor,
  }
  return <Animated.View style={[styles.circle, size, spread]} />
}

/** Circles that spread around a place, one after the other. */
export function RippleAnimation({
  ripple = 3,
  initialDiameter = 20,
  endDiameter = 250,
  initialPosition = { top: 10, left: 10 },
  rippleColor = AppColors.darkBlue,
  intervals = 500,
  spreadSpeed = 2000,
  onRef,
}: RippleAnimationProps) {
  const time = useSharedValue(0)
  const round = (ripple - 1) * intervals + spreadSpeed
  const stopAnimation = () => {
    cancelAnimation(time)
    time.value = 0
  }
  const startAnimation = () => {
    stopAnimation()
    time.value = withRepeat(withTiming(round, { duration: round, easing: Easing.linear }), -1)
  }
  const handOut = useEffectEvent(() => onRef?.({ startAnimation, stopAnimation }))
  useEffect(() => {
    handOut()
    return () => cancelAnimation(time)
  }, [time])
  const look = { initialDiameter, endDiameter, initialPosition, rippleColor, intervals, spreadSpeed }
  return Array.from({ length: ripple }, (_, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
    <Circle key={index} index={index} time={time} {...look} />
  ))
}

const styles = StyleSheet.create({ circle: { position: 'absolute' } })
