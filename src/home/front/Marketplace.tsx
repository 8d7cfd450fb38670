/*
 * Shows a row of list shortcuts that scrolls sideways and, below it, cards for the programmes.
 * Both are drawn from constant tables, so a new entry needs a row in a table and no new markup. A
 * press on a shortcut hands the rest of its row to the list screen as parameters, while a card
 * passes a route alone. Nothing is loaded or kept here.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { RouteFor } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { listTypeConfig } from '../lists/listTypes'

/**
 * Taken out under a short name for the table below, where the field id of each row holds one of
 * its values.
 */
const { id } = listTypeConfig

/** Titles are keys of texts. */
const LISTS = [
  { title: 'ME_mybusiness_biz_OpenCargo_title', id: id.CHARTERING_CARGO },
  { title: 'CH_common_openves', id: id.CHARTERING_VESSEL },
  { title: 'HM_list_suppliers', id: id.SHIP_SUPPLY_SUPPLIER, type: 'shipSupplier', initialPageNo: 1 },
  { title: 'HM_marine_services', id: id.SERVICE_MORE },
  { title: 'HM_bunkering', id: id.BUNKERING_SELLING },
  { title: 'HM_port_agency', id: id.SUPPLIER_LOCAL },
  { title: 'CW_Crew_CV', id: id.CREW_CV },
  { title: 'HM_ships_for_sale', id: id.SHIP },
]

/**
 * Without the annotation each route would widen to a plain string. The route is also the React
 * key, so it may stand here only once.
 */
const PROGRAMMES: { title: string; route: RouteFor }[] = [
  { title: 'asp_title', route: 'ServiceProviderProgrammeScreen' },
  { title: 'ktr_keltrow', route: 'AllianceProgrammeScreen' },
]

/** What is on offer in all lines of business, and the programmes that a company can join. */
export default observer(function Marketplace() {
  // The title is split off as label and key, and what remains becomes the parameters: suppliers
  // send their id, type "shipSupplier" and initialPageNo 1, and cargoes just an id. Any field
  // added to a row of LISTS therefore reaches the list screen too. Titles must differ from each
  // other, as they are the keys.
  return (
    <View style={styles.market}>
      <Text style={styles.heading} accessibilityRole="header">
        {translate('HM_marketplace')}
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.lists}>
        {LISTS.map(({ title, ...list }) => (
          <Touchable
            key={title}
            style={styles.list}
            onPress={() => NavigationService.navigate('HomeListScreenNew', list)}
          >
            <Text style={styles.listText}>{translate(title)}</Text>
          </Touchable>
        ))}
      </ScrollView>
      <View style={styles.programmes}>
        {PROGRAMMES.map(({ title, route }) => (
          <Touchable key={route} style={styles.programme} onPress={() => NavigationService.navigate(route)}>
            <Text style={styles.programmeText}>{translate(title)}</Text>
            <Picture source={images.icon.arrow_right_grey} size={18} tintColor={AppColors.baseColor} />
          </Touchable>
        ))}
      </View>
    </View>
  )
})

/**
 * One margin for the heading, the shortcuts and the cards keeps their left edges in line. It has
 * to be declared before the styles, which read it as soon as the module loads.
 */
const SIDE = MySize(10)

/**
 * The side padding of the shortcuts belongs to the scrolled content, so they can move right up to
 * the edge of the screen. Minimum heights instead of fixed ones let long translations grow. The
 * cards share the width equally through flex, and a font size of 14 would give their text a line
 * height of 18.9.
 */
const styles = StyleSheet.create({
  market: { gap: SIDE },
  heading: {
    paddingHorizontal: SIDE,
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_600,
    color: AppColors.textBlack,
  },
  lists: { gap: MySize(8), paddingHorizontal: SIDE },
  list: {
    justifyContent: 'center',
    minHeight: 40,
    paddingHorizontal: MySize(14),
    borderRadius: 20,
    backgroundColor: AppColors.white,
  },
  listText: { fontSize: AppDimens.font_size_normal, color: AppColors.baseColor },
  programmes: { flexDirection: 'row', gap: SIDE, paddingHorizontal: SIDE },
  programme: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 60,
    padding: MySize(12),
    borderRadius: MySize(10),
    backgroundColor: AppColors.white,
    ...ShadowStyle,
  },
  programmeText: {
    flex: 1,
    fontSize: AppDimens.font_size_normal,
    lineHeight: AppDimens.font_size_normal * 1.35,
    color: AppColors.textBlack,
  },
})
