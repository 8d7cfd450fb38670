/*
 * Lays a panel with three resting places over a map, and keeps a bar of actions at the foot of the
 * screen. The room, the header and the foot are measured or added up first, and the resting places
 * follow from them. The panel hands out its moving position as a shared value, which drives the
 * foot and the hint and is also reported to the parent. When the panel goes away, the parent is
 * told with an empty report.
 */
import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useEvent } from '@/common/useEvent'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import {
  BottomSheet,
  type BottomSheetHandle,
  type BottomSheetProps,
  INDICATOR_SPACE_TRANSPARENT,
  INDICATOR_THEME_TRANSPARENT,
} from '@/components/overlay/BottomSheet'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { FleetVessel } from '../fleet/FleetVessel'
import type { PanelOverMap } from '../map/MapLayerView'
import { useHeight } from '../map/useHeight'
import { VesselActions } from './ActionBar'
import type { VesselDetailsStore } from './VesselDetailsStore'

/** Just below the buttons at the top of the map. */
const TOP = MySize(46)
/**
 * The second number is the height of the hint, the same 18 as in HINT. Change both together.
 */
const ACTIONS = MySize(62 + 18)
/** So near to its lowest position, the panel shows that there is more. */
const NEAR = 50
const HINT = MySize(18)
/** Until it is measured. */
const HEADER = MySize(190)

/** Where the panel can rest. */
export const POSITION = { top: 0, middle: 1, lowest: 2 } as const

/**
 * The two scroll properties are collected by the rest parameter and go to BottomSheet untouched.
 */
export interface VesselSheetProps extends Pick<BottomSheetProps, 'scrollViewRef' | 'onScroll'> {
  ref?: Ref<BottomSheetHandle>
  store: VesselDetailsStore
  fleet: FleetVessel
  navigation: ScreenNavigation
  /** Stays in sight, also when the panel is at its lowest. */
  header: ReactNode
  /** Without what can be done with the ship. */
  hiddenActionButtons?: boolean
  /** The panel can be dragged away. */
  onDraggedAway?(): void
  onMove?(panel?: PanelOverMap): void
  children: ReactNode
}

/** A panel over a map with one ship: in short at its lowest position, and all of it when it is pulled up. */
export const VesselSheet = observer(function VesselSheet({
  ref,
  store,
  fleet,
  navigation,
  header,
  hiddenActionButtons,
  onDraggedAway,
  onMove,
  children,
  ...scroll
}: VesselSheetProps) {
  const { height } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  // Starts from an estimate. Once the header is laid out, the resting places and the space above
  // the content follow its real height.
  const [headerHeight, measureHeader] = useHeight(HEADER)
  // Empty until the panel first hands over its position. Meanwhile the foot stays in place and the
  // hint is unseen.
  const [position, setPosition] = useState<SharedValue<number>>()
  // Below the map there may be tabs too.
  const [room, measureRoom] = useHeight(height - AppDimens.HEADER_HEIGHT)
  // The height kept free at the bottom: the inset of the device, plus the actions or, without
  // them, a small margin.
  const foot = bottom + (hiddenActionButtons ? AppDimens.space_least : ACTIONS)
  // Positions count down from the top of the room. In a room of 700, with indicator, header and
  // foot taking 300 together, the lowest is 400, which leaves just those in sight. A tall header
  // in a small room cannot push it above twice TOP.
  const lowest = Math.max(TOP * 2, room - INDICATOR_SPACE_TRANSPARENT - headerHeight - foot)
  // The order must match POSITION, whose values are indexes into this list.
  const snapPoints = [TOP, Math.max(TOP, lowest / 2), lowest]
  // A fourth place, at the full height of the room, puts the panel out of sight. It is added last
  // so that the other indexes stay the same, and without it the end of the list is the lowest
  // position.
  if (onDraggedAway) snapPoints.push(room)

  const report = useEvent((panel?: PanelOverMap) => onMove?.(panel))
  // Reports nothing when the panel is unmounted. React also runs this cleanup when an Activity
  // around the panel hides it.
  useEffect(() => () => report(), [])

  // The foot stays put until the panel goes below its lowest position, and then sinks with it.
  // With a lowest of 400, a panel at 450 moves the foot down by 50, and one at 250 leaves it
  // alone.
  const follow = useAnimatedStyle(() => ({
    transform: [{ translateY: position ? Math.max(0, position.value - lowest) : 0 }],
  }))
  // With a lowest of 400 the hint shows beyond 350 and is gone at 350 itself. It does not fade in
  // between.
  const hint = useAnimatedStyle(() => ({
    opacity: position && position.value > lowest - NEAR ? 1 : 0,
  }))
  // The outer view fills the map but takes no touches itself, so the map can still be moved beside
  // the panel. Its layout gives the room.
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none" onLayout={measureRoom}>
      <BottomSheet
        {...scroll}
        ref={ref}
        snapPonits={snapPoints}
        transparent
        transparentSnapPointIndex={POSITION.lowest}
        indicatorTheme={INDICATOR_THEME_TRANSPARENT}
        borderRadius={20}
        absoluteHeader={
          <View style={styles.header} onLayout={measureHeader}>
            {header}
          </View>
        }
        bottomSheetDidDrag={onDraggedAway}
        onInterpolateTranslateY={(value, [, middle = 0]) => {
          // Kept in state, so that the two animated styles are made again with the shared value in
          // hand.
          setPosition(value)
          report({ position: value, middle })
        }}
      >
        <View style={[styles.content, { paddingTop: headerHeight, paddingBottom: foot + AppDimens.space }]}>
          {children}
        </View>
      </BottomSheet>
      <Animated.View style={[styles.foot, { minHeight: foot, paddingBottom: bottom }, follow]}>
        {!hiddenActionButtons && (
          <>
            <VesselActions store={store} fleet={fleet} navigation={navigation} />
            <Animated.View pointerEvents="none" style={[styles.hint, hint]}>
              <Picture source={images.icon.swipe_up} size={HINT} />
            </Animated.View>
          </>
        )}
      </Animated.View>
    </View>
  )
})

const styles = StyleSheet.create({
  header: {
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderTopLeftRadius: MySize(20),
    borderTopRightRadius: MySize(20),
    backgroundColor: AppColors.white,
  },
  content: {
    gap: AppDimens.space_least,
    padding: AppDimens.space_least,
    backgroundColor: AppColors.background,
  },
  hint: { alignItems: 'center' },
  foot: { position: 'absolute', bottom: 0, left: 0, right: 0, backgroundColor: AppColors.white },
})
