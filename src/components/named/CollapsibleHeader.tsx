import { observer } from 'mobx-react-lite'
import { type ReactNode, useState } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native'
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
} from 'react-native-reanimated'
import { initialWindowMetrics } from 'react-native-safe-area-context'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

export const STATUS_BAR_HEIGHT = initialWindowMetrics?.insets.top ?? 0
export const HEADER_MAX_HEIGHT = AppDimens.HEADER_HEIGHT
export const SEARCH_BAR_HEIGHT = MySize(40)

export interface CollapsibleHeaderProps {
  /** How far the page below has been scrolled. */
  scrollY: SharedValue<number>
  title?: string
  /** From the beginning, and not only once the page is scrolled. */
  isDark?: boolean
  /** Called before the screen is left. */
  goBack?(): void
  /** What it tells besides. It lies behind the page below, which moves over it, and fades on the way. */
  children?: ReactNode
  /** Gets the height of that: the page leaves it free at its top. */
  onRoom?(height: number): void
}

/**
 * For a list below such a header: `header` is for the one, `onScroll` and `room` are for the other. `height` is that of what it
 * tells, as far as is known before it is drawn.
 */
export function useCollapsibleHeader(height = 0) {
  const scrollY = useSharedValue(0)
  const [room, onRoom] = useState(height)
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    scrollY.value = nativeEvent.contentOffset.y
  }
  return { header: { scrollY, onRoom }, onScroll, room: <View style={{ height: room }} /> }
}

const way = [0, HEADER_MAX_HEIGHT]
// Lists of their own: what an animation reads is copied, and the colour table contains itself.
const backgrounds = [AppColors.white, AppColors.darkBlue]
const texts = [AppColors.black, AppColors.white]

/** A header that turns from white to the dark blue of all others while its page is scrolled. */
export const CollapsibleHeader = observer(function CollapsibleHeader({
  scrollY,
  title,
  isDark,
  goBack,
  children,
  onRoom,
}: CollapsibleHeaderProps) {
  const darkness = useDerivedValue(() => (isDark ? HEADER_MAX_HEIGHT : scrollY.value))
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(darkness.value, way, backgrounds),
  }))
  const text = useAnimatedStyle(() => ({
    color: interpolateColor(darkness.value, way, texts),
  }))
  const fading = useAnimatedStyle(() => ({ opacity: interpolate(scrollY.value, way, [1, 0], 'clamp') }))
  const whiteArrow = useAnimatedStyle(() => ({ opacity: interpolate(darkness.value, way, [0, 1], 'clamp') }))
  return (
    <View style={styles.header}>
      {children && (
        <Animated.View
          style={[styles.info, background, fading]}
          onLayout={({ nativeEvent }) => onRoom?.(nativeEvent.layout.height)}
        >
          {children}
        </Animated.View>
      )}
      <Animated.View style={[styles.bar, background]}>
        <Touchable
          accessibilityLabel={translate('lang_Review_Back')}
          style={styles.back}
          onPress={() => {
            goBack?.()
            NavigationService.goBack()
          }}
        >
          <Picture source={images.icon.back} size={MySize(18)} tintColor={AppColors.black} />
          <Animated.View style={[styles.whiteArrow, whiteArrow]}>
            <Picture source={images.icon.back} size={MySize(18)} tintColor={AppColors.white} />
          </Animated.View>
        </Touchable>
        <Animated.Text accessibilityRole="header" numberOfLines={1} style={[styles.title, text]}>
          {title}
        </Animated.Text>
      </Animated.View>
    </View>
  )
})

const styles = StyleSheet.create({
  // The phone writes its time in white.
  header: { height: HEADER_MAX_HEIGHT, paddingTop: STATUS_BAR_HEIGHT, backgroundColor: AppColors.darkBlue },
  info: { position: 'absolute', top: '100%', left: 0, right: 0 },
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', paddingRight: 44 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  whiteArrow: { position: 'absolute' },
  title: {
    flex: 1,
    textAlign: 'center',
    fontSize: AppDimens.font_size_big,
    fontWeight: AppDimens.weight_600,
  },
})
