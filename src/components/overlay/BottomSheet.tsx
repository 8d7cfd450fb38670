import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated'
import { scheduleOnRN } from 'react-native-worklets'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'

export const INDICATOR_THEME_TRANSPARENT = 'INDICATOR_THEME_TRANSPARENT'
/** The height of the thin handle with the space around it. */
export const INDICATOR_SPACE_TRANSPARENT = AppDimens.MySize(26)

export interface BottomSheetHandle {
  snapToIndex(index: number): void
  snapToEnd(): void
  /** Makes room for the keyboard: up to the highest position. */
  keyboardShow(): void
}

/** What can be seen of the panel's body where the panel rests. */
export interface SheetRest {
  /** At the lowest position a drag pulls the panel up in place of scrolling. */
  scrolls: boolean
  /** So much of its end lies below the screen. */
  hidden: number
}

export interface BottomSheetProps {
  ref?: Ref<BottomSheetHandle>
  /** Where the panel rests, as distances from the top of the sheet's area, highest first. It starts at the last. */
  snapPonits?: number[]
  /** Which of them it starts at instead. */
  startsAt?: number
  /** The highest position; the other is half the window. Only without `snapPonits`. */
  top?: number
  /** Fades the content out as the panel comes down to `transparentSnapPointIndex`. */
  transparent?: boolean
  transparentSnapPointIndex?: number
  /** Of the content, in place of the fading. */
  opacity?: number
  /** `INDICATOR_THEME_TRANSPARENT` draws the thin handle in place of the bar with the arrow. */
  indicatorTheme?: string
  borderRadius?: number
  component?: ReactNode
  children?: ReactNode
  /** In place of both, what scrolls by itself: a long list, or the page of a form. */
  body?: (rest: SheetRest) => ReactNode
  titleComponent?: ReactNode
  absoluteBackground?: ReactNode
  absoluteHeader?: ReactNode
  style?: StyleProp<ViewStyle>
  scrollViewStyle?: StyleProp<ViewStyle>
  scrollViewRef?: Ref<Animated.ScrollView>
  scrollEnabled?: boolean
  onScroll?: (event: { nativeEvent: NativeScrollEvent }) => void
  /** The content was scrolled to its end. */
  onRequest?: () => void
  /** Hands out the panel's position, to animate other things along with it. */
  onInterpolateTranslateY?: (position: SharedValue<number>, snapPoints: number[]) => void
  bottomSheetDragValueChange?: (position: number) => void
  bottomSheetDidDrag?: () => void
}

/** How much of its speed, in points a second, a released panel keeps. */
const TOSS = 0.05
const NEAR_TOP = 100
const FADING = AppDimens.MySize(10)

export function nearestIndex(snapPoints: number[], position: number) {
  'worklet'
  const distances = snapPoints.map((point) => Math.abs(point - position))
  return distances.indexOf(Math.min(...distances))
}

/** A panel over the lower part of a screen. It is dragged between its snap points; at the highest, it scrolls. */
export const BottomSheet = observer(function BottomSheet({
  ref,
  snapPonits,
  startsAt,
  top = 0,
  transparent,
  transparentSnapPointIndex = 1,
  opacity,
  indicatorTheme,
  borderRadius = 8,
  component,
  children,
  body,
  titleComponent,
  absoluteBackground,
  absoluteHeader,
  style,
  scrollViewStyle,
  scrollViewRef,
  scrollEnabled = true,
  onScroll,
  onRequest,
  onInterpolateTranslateY,
  bottomSheetDragValueChange,
  bottomSheetDidDrag,
}: BottomSheetProps) {
  const { height } = useWindowDimensions()
  const given = snapPonits ?? [top, height / 2]
  // Callers write the list anew in every draw; only other points set the sheet up again.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  const snapPoints = useMemo(() => given, [given.join()])
  const first = snapPoints[0] ?? 0
  const last = snapPoints.at(-1) ?? 0
  const begin = snapPoints[startsAt ?? -1] ?? last

  const [restsAt, setRestsAt] = useState(begin)
  const isAtTop = restsAt <= first
  const position = useSharedValue(begin)
  const start = useSharedValue(0)
  const scrolled = useSharedValue(0)
  const scrolledAtStart = useSharedValue(0)
  const wasAtEnd = useRef(false)

  // Which of the points that is. Points may move in the same moment in which the panel is sent to another one.
  const place = useRef(-1)
  const count = useRef(0)
  const rest = (index: number) => {
    place.current = index
    setRestsAt(snapPoints[index] ?? last)
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: the position is handed out once for each list
  useEffect(() => {
    // Points that have moved, as with the height of what the sheet holds, take it along.
    if (count.current !== snapPoints.length) place.current = snapPoints.lastIndexOf(begin)
    count.current = snapPoints.length
    rest(place.current)
    position.value = snapPoints[place.current] ?? last
    onInterpolateTranslateY?.(position, snapPoints)
  }, [snapPoints])

  const moveTo = (index: number, duration = 300) => {
    const point = snapPoints[index]
    if (point === undefined) return
    position.value = withTiming(point, { duration })
    rest(index)
  }

  useImperativeHandle(ref, () => ({
    snapToIndex: (index) => moveTo(index),
    snapToEnd: () => moveTo(snapPoints.length - 1),
    keyboardShow: () => moveTo(0, 200),
  }))

  const report = (now: number, before: number | null) => {
    bottomSheetDragValueChange?.(now)
    if (before !== null && now > before && now >= last) bottomSheetDidDrag?.()
  }
  const isFollowed = Boolean(bottomSheetDragValueChange || bottomSheetDidDrag)
  useAnimatedReaction(
    () => position.value,
    (now, before) => {
      if (isFollowed && now !== before) scheduleOnRN(report, now, before)
    },
  )

  const dragOf = (isContent: boolean) =>
    Gesture.Pan()
      .shouldCancelWhenOutside(false)
      .activeOffsetY([-8, 8])
      .onStart(() => {
        start.value = position.value
        // Content that is scrolled down scrolls back first, and only then takes the panel along.
        scrolledAtStart.value = isContent && position.value <= first ? scrolled.value : 0
      })
      .onUpdate(({ translationY }) => {
        const dragged = start.value + translationY - scrolledAtStart.value
        position.value = Math.min(Math.max(dragged, first), last)
      })
      .onEnd(({ translationY, velocityY }) => {
        const projected = start.value + translationY - scrolledAtStart.value + TOSS * velocityY
        const index = nearestIndex(snapPoints, projected)
        const point = snapPoints[index] ?? last
        position.value = withSpring(point, { velocity: velocityY, stiffness: 120, overshootClamping: true })
        scheduleOnRN(rest, index)
      })

  const toggle = () => moveTo(isAtTop ? snapPoints.length - 1 : 0)
  const tap = Gesture.Tap().onEnd(() => scheduleOnRN(toggle))

  const followScroll = (event: NativeScrollEvent) => {
    const { contentOffset, contentSize, layoutMeasurement } = event
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - 1
    if (isAtEnd && !wasAtEnd.current) onRequest?.()
    wasAtEnd.current = isAtEnd
    onScroll?.({ nativeEvent: event })
  }
  const scrollHandler = useAnimatedScrollHandler((event) => {
    scrolled.value = event.contentOffset.y
    scheduleOnRN(followScroll, event)
  })

  const move = useAnimatedStyle(() => ({ transform: [{ translateY: position.value }] }))
  const fadeEnd = snapPoints[transparentSnapPointIndex] ?? last
  const fade = useAnimatedStyle(() => {
    if (opacity) return { opacity }
    if (!transparent) return { opacity: 1 }
    return { opacity: Math.min(Math.max((fadeEnd - position.value) / FADING, 0), 1) }
  })
  const turn = useAnimatedStyle(() => ({
    transform: [{ rotate: withTiming(restsAt < NEAR_TOP ? '0deg' : '180deg') }],
  }))

  const bodyScrolls = restsAt < last
  const isThin = indicatorTheme === INDICATOR_THEME_TRANSPARENT
  const radius = isThin ? AppDimens.MySize(borderRadius) : 0

  return (
    <View style={[styles.area, style]} pointerEvents="box-none">
      <Animated.View style={[StyleSheet.absoluteFill, move]} pointerEvents="box-none">
        {absoluteBackground}
        <GestureDetector gesture={dragOf(false)}>
          <View style={!isThin && styles.head}>
            <GestureDetector gesture={tap}>
              <View
                accessible
                accessibilityRole="button"
                accessibilityLabel={translate('lang_more')}
                aria-expanded={isAtTop}
                accessibilityActions={[{ name: 'activate' }]}
                onAccessibilityAction={toggle}
              >
                {isThin ? (
                  <View style={styles.thin} />
                ) : (
                  <View style={styles.bar}>
                    <Animated.View style={turn} pointerEvents="none">
                      <Picture source={images.icon.icon_show_more} size={AppDimens.MySize(21)} />
                    </Animated.View>
                  </View>
                )}
              </View>
            </GestureDetector>
            {titleComponent}
          </View>
        </GestureDetector>
        <Animated.View
          style={[
            styles.content,
            { marginBottom: first, borderTopLeftRadius: radius, borderTopRightRadius: radius },
            fade,
          ]}
        >
          {body ? (
            <GestureDetector
              gesture={dragOf(false).enabled(!bodyScrolls)}
              touchAction={bodyScrolls ? 'pan-y' : 'none'}
            >
              <View style={styles.body}>{body({ scrolls: bodyScrolls, hidden: restsAt - first })}</View>
            </GestureDetector>
          ) : (
            <GestureDetector
              gesture={Gesture.Simultaneous(dragOf(true), Gesture.Native())}
              touchAction={isAtTop ? 'pan-y' : 'none'}
            >
              <Animated.ScrollView
                ref={scrollViewRef}
                style={scrollViewStyle}
                bounces={false}
                overScrollMode="never"
                scrollEnabled={scrollEnabled && isAtTop}
                onScroll={scrollHandler}
              >
                {component ?? children}
              </Animated.ScrollView>
            </GestureDetector>
          )}
        </Animated.View>
        {absoluteHeader && (
          <GestureDetector gesture={dragOf(false)}>
            <View style={styles.header}>{absoluteHeader}</View>
          </GestureDetector>
        )}
      </Animated.View>
    </View>
  )
})

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  thin: {
    alignSelf: 'center',
    width: AppDimens.MySize(50),
    height: AppDimens.MySize(6),
    marginVertical: AppDimens.padding,
    borderRadius: 3,
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  bar: {
    height: AppDimens.MySize(40),
    alignItems: 'center',
    justifyContent: 'center',
  },
  head: {
    borderTopLeftRadius: AppDimens.MySize(16),
    borderTopRightRadius: AppDimens.MySize(16),
    backgroundColor: AppColors.white,
    boxShadow: '0 -4px 16px rgba(11, 34, 64, 0.1)',
  },
  content: { flex: 1, backgroundColor: AppColors.white, overflow: 'hidden' },
  body: { flex: 1 },
  header: { position: 'absolute', top: INDICATOR_SPACE_TRANSPARENT, left: 0, right: 0 },
})
