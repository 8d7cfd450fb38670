import { observer } from 'mobx-react-lite'
import { lazy, Suspense } from 'react'
import { Animated, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { whenDrawn } from '@/common/afterDrawing'
import { patiently } from '@/common/patiently'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { icon } from '@/components/look/images/firstScreen'
import { Picture } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'

// Updates are looked for after the first screen.
const DownloadProgressView = lazy(
  whenDrawn(
    patiently(async () => ({
      default: (await import('@/components/updates/DownloadProgressView')).DownloadProgressView,
    })),
  ),
)

interface Props {
  navigation: ScreenNavigation
  searchWidth: Animated.AnimatedInterpolation<string>
}

/** The name of the application, and the way to the search, which grows as the page scrolls. */
export const HomeHeader = observer(function HomeHeader({ navigation, searchWidth }: Props) {
  const { top } = useSafeAreaInsets()
  return (
    <View style={[styles.header, { paddingTop: top, height: top + HEADER_HEIGHT }]}>
      <Picture source={icon.home_logo} style={styles.logo} alt="Harborly" />
      <Suspense>
        <DownloadProgressView style={styles.update} />
      </Suspense>
      <Animated.View style={{ width: searchWidth }}>
        <Touchable
          accessibilityLabel={translate('HM_Search')}
          style={styles.search}
          hitSlop={6}
          onPress={() => navigation.navigate('HomeSearchScreen')}
        >
          <Picture source={icon.search} size={MySize(18)} tintColor={AppColors.white} />
          <Text style={styles.searchText} numberOfLines={1}>
            {translate('HM_Search')}
          </Text>
        </Touchable>
      </Animated.View>
    </View>
  )
})

/** Below the status bar. */
export const HEADER_HEIGHT = MySize(50)

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: MySize(12),
    backgroundColor: AppColors.darkBlue,
  },
  logo: { height: MySize(24), width: MySize(90) },
  update: { flex: 1, marginLeft: 8 },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: MySize(34),
    paddingHorizontal: MySize(12),
    borderRadius: MySize(17),
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  searchText: { flexShrink: 1, fontSize: AppDimens.font_size_normal, color: AppColors.white },
})
