import { type ReactNode, useEffect } from 'react'
import { StyleSheet } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

const FADE = 800
const RISE = 400

interface RisingProps {
  /** How far it rises: half of it up to its place, and half beyond. */
  by: number
  children: ReactNode
}

/** Comes into sight from below. */
export function Rising({ by, children }: RisingProps) {
  const opacity = useSharedValue(0)
  const offset = useSharedValue(by / 2)
  useEffect(() => {
    opacity.value = withTiming(1, { duration: FADE })
    offset.value = withTiming(-by / 2, { duration: RISE })
  }, [by, opacity, offset])
  const appear = useAnimatedStyle(() => ({
    opacity: opacity.value,
    transform: [{ translateY: offset.value }],
  }))
  return <Animated.View style={[styles.room, appear]}>{children}</Animated.View>
}

const styles = StyleSheet.create({ room: { flexGrow: 1 } })
