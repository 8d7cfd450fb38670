/*
 * Shows the past port calls of one ship, or only a search button and a hint while none is chosen.
 * Search opens another screen and gives it store.show, through which the chosen ship comes back
 * into the store; the observed view then renders the ship's particulars and its calls. The filter
 * row is itself an entry of the list, marked by FILTER, so that it can stick to the top while
 * calls scroll beneath it. Indexes, sticky position and card corners all rest on that entry being
 * first.
 */
import { observer } from 'mobx-react-lite'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { PagesList } from '@/components/lists/PagesList'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textNormalGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { useLargeText } from '@/components/look/useLargeText'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { transLanguageFromKeywork, translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { InfoRows } from '@/kit/record/InfoRows'
import { AISInfoCard } from '../ais/AISInfoCard'
import { VesselHeading } from '../details/VesselHeading'
import { OTHER, sectorOnMap } from '../map/constants'
import { CallsFilterRow } from './CallsFilterRow'
import { PortCallRow } from './PortCallRow'
import { type CallingVessel, FILTER, type VesselCallsStore } from './VesselCallsStore'

const SearchButton = observer(function SearchButton({ onPress }: { onPress(): void }) {
  return (
    <Touchable style={styles.search} onPress={onPress}>
      <Picture source={images.icon.search} size={20} />
      <Text numberOfLines={1} style={textNormalGrey}>
        {translate('TL_Search_Vessel_Name_IMO_MMSI')}
      </Text>
    </Touchable>
  )
})

/**
 * The pointer is a triangle made of borders: no top border, clear sides, and a bottom in the
 * colour of the box. At 7 high and moved up by 7, it stands on the upper edge and points to the
 * search button.
 */
const SearchPrompt = observer(function SearchPrompt() {
  return (
    <View style={styles.tip}>
      <View style={styles.pointer} />
      <Picture source={images.icon.check} size={18} />
      <Text style={styles.tipText}>{translate('TL_PortCalls_Query_for')}</Text>
    </View>
  )
})

/** In all languages. */
const NOT_KNOWN = 'N/A'

interface VesselBlockProps {
  vessel: CallingVessel
  navigation: ScreenNavigation
}

/** Which ship it is, and where it is going now. */
const VesselBlock = observer(function VesselBlock({ vessel, navigation }: VesselBlockProps) {
  // The details screen gets vesselType as it is, while the heading and the check for a passage use
  // the sector that sectorOnMap makes of it.
  const { vessel_id = '', vesselType, imo, mmsi } = vessel
  // With large text the two blocks of particulars stand below each other. The flex of the columns
  // has to go as well, since it would then share out height instead of width.
  const isLarge = useLargeText()
  const column = !isLarge && styles.column
  // For a ship in the OTHER sector both the way to its details and the AIS card are left out; the
  // particulars below remain.
  const isOnPassage = sectorOnMap(vesselType) !== OTHER
  const open = () =>
    navigation.navigate('MapVesselDetailsNewScreen', { item: { vesselId: vessel_id, vesselType } })
  // A draught of 7.5 becomes "7.5 m". One that is missing or 0 is handed on untouched, without a
  // unit, and so is such a deadweight. The ship type is translated only where there is one and has
  // a placeholder of its own, not NOT_KNOWN.
  return (
    <Section padded>
      <VesselHeading vessel={vessel} type={sectorOnMap(vesselType)} time={vessel.ais?.pos_update_time} />
      {isOnPassage && (
        <View style={styles.passage}>
          <Touchable style={styles.underway} onPress={open}>
            <Text style={styles.title}>{translate('TL_PortCalls_Underway')}</Text>
            <Picture source={images.icon.arrow_right_grey} size={18} />
          </Touchable>
          <AISInfoCard mmsi={mmsi} />
        </View>
      )}
      <View style={[styles.particulars, !isLarge && styles.columns]}>
        <View style={column}>
          <InfoRows
            hiddenColon
            empty={NOT_KNOWN}
            rows={[
              { leftText: translate('TL_PortCalls_IMO'), rightText: imo },
              {
                leftText: translate('TL_PortCalls_Ship_Type'),
                rightText: vessel.ship_type ? transLanguageFromKeywork(vessel.ship_type) : EMPTY_PLACEHOLDER,
              },
              {
                leftText: translate('TL_PortCalls_Draft'),
                rightText: vessel.draught && `${vessel.draught} m`,
              },
            ]}
          />
        </View>
        <View style={column}>
          <InfoRows
            hiddenColon
            empty={NOT_KNOWN}
            rows={[
              { leftText: translate('TL_PortCalls_MMSI'), rightText: mmsi },
              { leftText: translate('TL_PortCalls_Built_Year'), rightText: vessel.year },
              {
                leftText: translate('TL_PortCalls_DWT'),
                rightText: vessel.deadweight && formatCurrency(vessel.deadweight, 0),
              },
            ]}
          />
        </View>
      </View>
    </Section>
  )
})

interface PortCallsByVesselViewProps {
  store: VesselCallsStore
  navigation: ScreenNavigation
}

/** Where a ship has called, the latest first. */
export const PortCallsByVesselView = observer(function PortCallsByVesselView({
  store,
  navigation,
}: PortCallsByVesselViewProps) {
  // These are read on every render, so a ship chosen on the search screen replaces the prompt
  // without any call from here.
  const { vessel, filter, calls } = store
  // store.show travels as a bare function and is called by another screen, so it has to work
  // without its store as `this`; setFilter below likewise.
  const search = () =>
    navigation.navigate('VesselSearchSinglePageScreen', {
      historyKey: 'PortCallsVesselSearchHistory',
      onSearchResultVesselSelect: store.show,
    })
  // Returns before the list is built. A hook added to this component has to stand above this line,
  // or the number of hooks would change once a ship is chosen.
  if (!vessel)
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <SearchButton onPress={search} />
        <SearchPrompt />
      </ScrollView>
    )
  // Counts the filter entry: with three calls the list has four entries, last is 3, and the calls
  // have the indexes 1 to 3. An empty list gives -1.
  const last = calls.list.length - 1
  // Used in one of two places. With entries it is drawn where FILTER stands; with none it moves
  // into the header, or a period without calls would leave no way to choose another. There it also
  // ends the card and gets the round lower corners.
  const filterRow = (
    <View style={styles.filter}>
      <View style={[styles.card, styles.boxes, last < 0 && styles.last]}>
        <CallsFilterRow filter={filter} onFilter={store.setFilter} />
      </View>
    </View>
  )
  // The header counts as child 0 of the scroll view, so the sticky index 1 is the first entry, the
  // filter. For the same reason the first call has the entry index 1 and not 0. The key mounts a
  // new list for a ship with another id, so it starts at the top and not where the last one was
  // scrolled to.
  return (
    <PagesList
      key={vessel.vessel_id}
      pages={calls}
      stickyHeaderIndices={[1]}
      ListHeaderComponent={
        <>
          <View style={styles.page}>
            <SearchButton onPress={search} />
            <VesselBlock vessel={vessel} navigation={navigation} />
          </View>
          <Text accessibilityRole="header" style={[styles.card, styles.calls]}>
            {translate('TL_PortCalls_Port_Call')}
          </Text>
          {last < 0 && filterRow}
        </>
      }
      renderItem={(row, index) =>
        row === FILTER ? (
          filterRow
        ) : (
          <View style={[styles.card, styles.call, index === last && styles.last]}>
            <PortCallRow call={row} isFirst={index === 1} isLast={index === last} />
          </View>
        )
      }
    />
  )
})

/**
 * The card is put together from separate list parts: the title rounds the upper corners, the last
 * call or a filter without calls the lower ones. Title, filter and calls all keep the same
 * distance from the sides, and a change to one of them would break the edge of the card.
 */
const styles = StyleSheet.create({
  page: { gap: AppDimens.space_least, padding: AppDimens.space_small },
  search: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 44,
    paddingHorizontal: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  tip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    padding: AppDimens.space_small,
    borderRadius: AppDimens.space_min,
    backgroundColor: AppColors.lightBlue,
  },
  tipText: { ...textNormalBlack, flex: 1 },
  pointer: {
    position: 'absolute',
    top: -7,
    left: AppDimens.space_large,
    borderWidth: 7,
    borderTopWidth: 0,
    borderColor: AppColors.transparent,
    borderBottomColor: AppColors.lightBlue,
  },
  passage: { marginTop: AppDimens.space_least },
  underway: { flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  title: { ...textNormalBlack, flex: 1, fontWeight: AppDimens.weight_600 },
  particulars: { marginTop: AppDimens.space_min },
  columns: { flexDirection: 'row', gap: AppDimens.space },
  column: { flex: 1 },
  // One card from the title to the last call.
  card: { paddingHorizontal: AppDimens.space_small, backgroundColor: AppColors.white },
  calls: {
    ...textNormalBlack,
    marginHorizontal: AppDimens.space_small,
    paddingTop: AppDimens.space_small,
    borderTopLeftRadius: AppDimens.space_small,
    borderTopRightRadius: AppDimens.space_small,
    fontWeight: AppDimens.weight_700,
  },
  // Calls that scroll under it do not show at its sides.
  filter: { paddingHorizontal: AppDimens.space_small, backgroundColor: AppColors.background },
  boxes: { paddingTop: AppDimens.space_min },
  call: { marginHorizontal: AppDimens.space_small },
  last: {
    marginBottom: AppDimens.space_small,
    borderBottomLeftRadius: AppDimens.space_small,
    borderBottomRightRadius: AppDimens.space_small,
  },
})
