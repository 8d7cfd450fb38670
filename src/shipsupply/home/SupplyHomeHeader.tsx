import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import Animated, { interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { Spinner } from '@/components/display/Spinner'
import { HeaderBar } from '@/components/header/HeaderBar'
import { SearchBar } from '@/components/header/SearchBar'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, width } from '@/components/look/AppDimens'
import { textNormalWhite } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { SEARCH_BAR_HEIGHT } from '@/components/named/CollapsibleHeader'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { changeDeliveryPort } from '../common/changeDeliveryPort'

interface SupplyHomeHeaderProps {
  navigation: ScreenNavigation
  /** How far the page below has been scrolled. */
  scrollY: SharedValue<number>
}

/** So far the page is scrolled until the search has its place in the toolbar. */
const WAY = [0, 200]
const SIDE = AppDimens.space_small
/** After the arrow back. */
const BESIDE_BACK = 40
const PORT = 120
// Of the band and the search, at its beginning and its end.
const HEIGHTS = [SEARCH_BAR_HEIGHT, 0]
const BOTTOMS = [6, (AppDimens.bar_height - 32) / 2]
const LEFTS = [SIDE, BESIDE_BACK]
const WIDTHS = [width - 2 * SIDE, width - BESIDE_BACK - PORT - SIDE]

/** The delivery port, and below it the search, which moves up beside it. It lies over the beginning of the page. */
export const SupplyHomeHeader = observer(function SupplyHomeHeader({
  navigation,
  scrollY,
}: SupplyHomeHeaderProps) {
  const { display, countryCode } = deliveryPort.port
  const band = useAnimatedStyle(() => ({ height: interpolate(scrollY.value, WAY, HEIGHTS, 'clamp') }))
  const label = useAnimatedStyle(() => ({ opacity: interpolate(scrollY.value, WAY, [1, 0], 'clamp') }))
  const search = useAnimatedStyle(() => ({
    bottom: interpolate(scrollY.value, WAY, BOTTOMS, 'clamp'),
    left: interpolate(scrollY.value, WAY, LEFTS, 'clamp'),
    width: interpolate(scrollY.value, WAY, WIDTHS, 'clamp'),
  }))
  return (
    <View style={styles.header}>
      <HeaderBar
        navigation={navigation}
        alignCenter={false}
        renderTitle={() => (
          <Touchable style={styles.port} onPress={() => void changeDeliveryPort()}>
            <Animated.Text style={[styles.text, label]}>
              {labelled(translate('SS_Delivery_Port'))}
            </Animated.Text>
            <View style={styles.place}>
              <CountryFlag code={countryCode} style={styles.flag} />
              <Text numberOfLines={1} style={styles.name}>
                {display}
              </Text>
              {deliveryPort.isChanging ? (
                <Spinner size="small" color={AppColors.white} />
              ) : (
                <Picture
                  source={images.shipSupply.supply_category_btn_down()}
                  size={20}
                  tintColor={AppColors.white}
                />
              )}
            </View>
          </Touchable>
        )}
      />
      <Animated.View style={[styles.band, band]} />
      <Animated.View style={[styles.search, search]}>
        <SearchBar
          hint={translate('SS_home_search_text')}
          onPress={() => navigation.navigate('ShipSupplySearchScreen')}
        />
      </Animated.View>
    </View>
  )
})

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  port: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', minHeight: 44 },
  text: { ...textNormalWhite, flexShrink: 1 },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: AppDimens.space_4,
    maxWidth: PORT,
  },
  flag: { width: 20, height: 14 },
  name: { ...textNormalWhite, flexShrink: 1, fontWeight: AppDimens.weight_600 },
  band: { backgroundColor: AppColors.darkBlue },
  search: { position: 'absolute' },
})
