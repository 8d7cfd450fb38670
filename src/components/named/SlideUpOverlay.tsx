/*
 * Lets a parent raise and lower its children through a ref. One shared value running from 0 to 1
 * drives the fade, the rise and the growth together, while a separate state decides whether
 * anything is drawn at all. Opening draws first and then animates; closing animates first and
 * stops drawing afterwards.
 */
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'

export interface SlideUpOverlayHandle {
  open(): void
  close(): void
  openOrClose(): void
}

export interface SlideUpOverlayProps {
  ref?: Ref<SlideUpOverlayHandle>
  children: ReactNode
  /** Of the darkened layer behind the children. */
  style?: StyleProp<ViewStyle>
}

const DURATION = 400
/** The children grow only in the second half of their way up. */
const GROWS_FROM = 0.55

/** Its children rise over the darkened parent. It belongs to the screen that draws it. */
export function SlideUpOverlay({ ref, children, style }: SlideUpOverlayProps) {
  const { height } = useWindowDimensions()
  const [isVisible, setIsVisible] = useState(false)
  const shown = useSharedValue(0)

  const fade = useAnimatedStyle(() => ({ opacity: shown.value }))
  // At 0.5 the children are half a window down and still at scale 0; at 0.775 the scale is 0.225 /
  // 0.45 = 0.5. Without the lower bound, values under 0.55 would give a negative scale and mirror
  // the children.
  const rise = useAnimatedStyle(() => ({
    transform: [
      { translateY: (1 - shown.value) * height },
      { scale: Math.max(0, (shown.value - GROWS_FROM) / (1 - GROWS_FROM)) },
    ],
  }))

  // There is no dependency list, so the handle is rebuilt on each render and its methods see the
  // current visibility.
  useImperativeHandle(ref, () => {
    const open = () => {
      if (isVisible) return
      setIsVisible(true)
      shown.value = withTiming(1, { duration: DURATION, easing: Easing.inOut(Easing.ease) })
    }
    const close = () => {
      if (!isVisible) return
      shown.value = withTiming(0, { duration: DURATION, easing: Easing.linear }, (finished) => {
        // The animation's callback runs on the UI thread, so the state change has to be scheduled
        // on the React Native one. An interrupted animation reports false and leaves the children
        // drawn.
        if (finished) scheduleOnRN(setIsVisible, false)
      })
    }
    return { open, close, openOrClose: () => (isVisible ? close() : open()) }
  })

  if (!isVisible) return null
  return (
    <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, style, fade]}>
      <Animated.View style={[StyleSheet.absoluteFill, rise]}>{children}</Animated.View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({ backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.6)' } })
