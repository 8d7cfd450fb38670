import { type ReactNode, type Ref, useEffect, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import * as AppColors from '@/components/look/AppColors'
import * as AppDimens from '@/components/look/AppDimens'
import { BottomSheet, type BottomSheetHandle, type BottomSheetProps } from '@/components/overlay/BottomSheet'
import { behind } from '@/components/overlay/layers'
import { PageContainer } from '@/components/page/PageContainer'
import type { PanelOverMap } from '@/vessels'

interface MapPanelProps extends Pick<BottomSheetProps, 'startsAt' | 'titleComponent' | 'body'> {
  ref?: Ref<BottomSheetHandle>
  /** Otherwise it waits below the screen, with all that was typed, ticked and scrolled in it. */
  isShown: boolean
  /** Where it rests in a room that is so high, the highest first. */
  restsIn(room: number): number[]
  /** Stays below it. */
  foot: ReactNode
  /** For the buttons of the map, which stay above its rest with this index. */
  keepsFree: number
  /** It has come, or rests elsewhere. */
  onMove(panel: PanelOverMap): void
}

/** A panel that is pulled over a map. */
export function MapPanel({ isShown, restsIn, foot, keepsFree, onMove, ...sheet }: MapPanelProps) {
  const { height } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  // Until it is measured.
  const [room, setRoom] = useState(height - AppDimens.HEADER_HEIGHT - AppDimens.MySize(66))
  const [panel, setPanel] = useState<PanelOverMap>()
  useEffect(() => {
    if (isShown && panel) onMove(panel)
  }, [isShown, panel, onMove])
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: withTiming(isShown ? 0 : height) }] }))
  return (
    <Animated.View pointerEvents="box-none" style={[StyleSheet.absoluteFill, slide]} {...behind(!isShown)}>
      <PageContainer safeArea={false} style={styles.page}>
        <View style={styles.room} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}>
          <BottomSheet
            {...sheet}
            snapPonits={restsIn(room)}
            onInterpolateTranslateY={(position, points) =>
              setPanel({ position, middle: points[keepsFree] ?? 0 })
            }
          />
        </View>
        <View style={[styles.foot, { paddingBottom: bottom }]}>{foot}</View>
      </PageContainer>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  page: { pointerEvents: 'box-none', backgroundColor: AppColors.transparent },
  room: { flex: 1, pointerEvents: 'box-none' },
  foot: {
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
})
