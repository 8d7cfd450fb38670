import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import Animated, {
  interpolate,
  interpolateColor,
  type SharedValue,
  useAnimatedStyle,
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
  /** Called before the screen is left. */
  goBack?(): void
}

const way = [0, HEADER_MAX_HEIGHT]
// Lists of their own: what an animation reads is copied, and the colour table contains itself.
const backgrounds = [AppColors.white, AppColors.darkBlue]
const texts = [AppColors.black, AppColors.white]

/** A header that turns from white to the dark blue of all others while its page is scrolled. */
export const CollapsibleHeader = observer(function CollapsibleHeader({
  scrollY,
  title,
  goBack,
}: CollapsibleHeaderProps) {
  const background = useAnimatedStyle(() => ({
    backgroundColor: interpolateColor(scrollY.value, way, backgrounds),
  }))
  const text = useAnimatedStyle(() => ({
    color: interpolateColor(scrollY.value, way, texts),
  }))
  const whiteArrow = useAnimatedStyle(() => ({ opacity: interpolate(scrollY.value, way, [0, 1], 'clamp') }))
  return (
    <Animated.View style={[styles.header, background]}>
      <View style={styles.bar}>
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
      </View>
    </Animated.View>
  )
})

const styles = StyleSheet.create({
  header: { height: HEADER_MAX_HEIGHT, paddingTop: STATUS_BAR_HEIGHT },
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
