/*
 * Searches for a ship and offers the recently viewed ones beside the results. Both lists lead to
 * the same select, which remembers the keyword and the ship and then either hands the ship to the
 * opener and goes back, or opens its details. The opener decides through the route parameters
 * which of the two happens.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CountryFlag } from '@/components/display/CountryFlag'
import { GridLayout } from '@/components/display/GridLayout'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { ListSearchPage } from '@/kit/lists/ListSearchPage'
import { Section } from '@/kit/page/Section'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { VesselRecord } from '../records'
import type { VesselSearchParams } from '../routes'
import { VesselRow } from './VesselRow'
import { RecentVessels, vesselSearch } from './vesselSearch'

interface RecentlyViewedProps {
  vessels: VesselRecord[]
  onSelect(vessel: VesselRecord): void
}

const RecentlyViewed = ({ vessels, onSelect }: RecentlyViewedProps) => (
  <Section padded title={translate('TL_Recently_Viewed')}>
    <GridLayout
      flat={false}
      square={false}
      numColumns={2}
      data={vessels}
      renderItem={({ item }) => (
        <Touchable style={styles.recent} onPress={() => onSelect(item)}>
          <CountryFlag code={item.country_code} size={24} />
          <Text numberOfLines={1} style={styles.name}>
            {item.name_of_ship}
          </Text>
        </Touchable>
      )}
    />
  </Section>
)

/** Finds a ship by name, IMO number or MMSI, for whoever has opened it. */
export default observer(function VesselSearchSinglePageScreen({
  navigation,
  route,
}: ScreenProps<VesselSearchParams | undefined>) {
  // Read once, when the screen mounts. The fallback has to stay spelled as it is, since another
  // key would name another history.
  const [search] = useState(() => vesselSearch(route.params?.historyKey ?? 'KeyVesselSearchHitory'))
  const [recent] = useState(() => new RecentVessels())
  useRefresh(recent.load, onOpen)

  const select = (vessel: VesselRecord) => {
    // A recently viewed ship can be pressed with no text typed, and then there is no keyword to
    // remember.
    if (search.keyword) void search.history?.add(search.keyword)
    // Neither write is awaited, so the user does not wait for them before the screen changes.
    void recent.add(vessel)
    const { onSearchResultVesselSelect: take } = route.params ?? {}
    // Without a taker this page stays in the stack, and going back from the details returns to the
    // results.
    if (!take) return navigation.navigate('MapVesselDetailsScreen', { vesselId: vessel.vessel_id })
    // The ship is handed over before the page closes, the other way round than in
    // SearchableAllVesselList.
    take(vessel)
    navigation.goBack()
  }
  return (
    <ListSearchPage
      navigation={navigation}
      hint={translate('TL_Search_Vessel_Name_IMO_MMSI')}
      search={search}
      renderItem={(vessel) => <VesselRow vessel={vessel} onPress={select} />}
      more={recent.list.length > 0 && <RecentlyViewed vessels={recent.list} onSelect={select} />}
    />
  )
})

const styles = StyleSheet.create({
  recent: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_min, minHeight: 44 },
  name: { ...textNormalBlack, flex: 1 },
})
