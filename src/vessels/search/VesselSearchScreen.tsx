/*
 * Puts the map, the filter, the name search, the service menu and the details sheet together on
 * one page. The store holds the ships that are drawn, while this screen holds the chosen one and
 * the confirmed filter. A pressed ship goes straight to show; one from the search page first
 * passes through the store, which looks up its position. Since answers may come late, a new choice
 * has to invalidate what is still under way for the former one.
 */
import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ImageButton } from '@/components/buttons/ImageButton'
import { Touchable } from '@/components/buttons/Touchable'
import { HeaderBar } from '@/components/header/HeaderBar'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { ShadowStyle, textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { isDone } from '@/core/request/ErrorCode'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import type { Position } from '@/platform/mapParts'
import { UTCOffsetStore } from '../ais/UTCOffsetStore'
import { openUtcOffsets } from '../ais/UtcOffsetPicker'
import { VesselDetailsSheetNew, type VesselSheetHandle } from '../details/VesselDetailsSheetNew'
import { POSITION } from '../details/VesselSheet'
import { MapDataApi } from '../MapDataApi'
import { MapLayerView, type PanelOverMap, type VesselInfo } from '../map/MapLayerView'
import type { VesselFeature, VesselRecord } from '../records'
import { ServiceMenu } from './ServiceMenu'
import { VesselFilterPanel } from './VesselFilterPanel'
import { type VesselFilter, VesselSearchStore } from './VesselSearchStore'

/** All ships on the map. One that is pressed, or found by its name, is shown with what is known of it. */
export default observer(function VesselSearchScreen({ navigation }: Pick<ScreenProps, 'navigation'>) {
  const [store] = useState(() => new VesselSearchStore())
  // What the map and the sheet know of the chosen ship; undefined when none is chosen.
  const [vesselInfo, setVesselInfo] = useState<VesselInfo>()
  // Reported by the sheet as it moves and passed on to the map, which lies beneath it.
  const [panel, setPanel] = useState<PanelOverMap>()
  const [isFiltering, setFiltering] = useState(false)
  const [filter, setFilter] = useState<VesselFilter>()
  const sheet = useRef<VesselSheetHandle>(null)

  const load = async (wanted = filter) => {
    // Before any filter is confirmed, wanted is undefined and all ships are asked for. A filter
    // whose three groups are undefined means that nothing is ticked, while a group set to "All" is
    // truthy and does lead to a request.
    const isNothingTicked = wanted && !Object.values(wanted).some(Boolean)
    // Emptying the map needs no request, and also cancels one still on its way that would fill it
    // again.
    if (isNothingTicked) store.clearVesselFeatures()
    else if (!(await store.getVessels(wanted))) Toast.fail(translate('lang_NETWORK_UNKNOWN_ERROR'))
  }
  // Without an argument, load takes the filter from state, so a refresh does not undo what the
  // user has confirmed.
  useRefresh(() => load(), onOpen, onReconnect)

  const apply = (chosen: VesselFilter) => {
    setFilter(chosen)
    // The new filter is passed along because the state changes only with the next render; load
    // would still read the former one.
    void load(chosen)
  }

  // Works in two steps: the sheet and the map get at once what the feature itself carries, and
  // course and time of position follow when the answer is there. If that request fails, the first
  // step simply stands.
  const show = async ({ properties, geometry }: VesselFeature) => {
    const { vesselId, vesselType, vesselName, hdg, mmsi } = properties
    sheet.current?.show({ vesselId, vesselType, vesselName })
    // This very object serves as the mark of the choice. It is compared by identity below, so even
    // a second press on the same ship makes the earlier answer void.
    const info = { vesselName, hdg, at: geometry.coordinates as Position }
    setVesselInfo(info)
    // The second request goes by MMSI, so a ship without one keeps to the first step.
    if (!mmsi) return
    const answer = await MapDataApi.getVesselLVI(mmsi)
    if (!isDone(answer) || !answer.data?.features?.[0]) return
    const { cog, ts_pos_utc } = answer.data.features[0].properties
    // Another ship may have been chosen since.
    setVesselInfo((now) => (now === info ? { ...info, cog, ts_pos_utc } : now))
  }
  const press = (vessel: VesselFeature) => {
    // A ship picked in the search may still be looked up. Without this, its late answer would
    // replace the ship just pressed.
    store.forgetSelected()
    void show(vessel)
  }
  // Serves a press on the empty map as well as the opening of the service menu. Clearing the info
  // also makes a late answer from show miss, since the state no longer holds its object.
  const hide = () => {
    store.forgetSelected()
    sheet.current?.hide()
    setVesselInfo(undefined)
  }

  const take = async (vessel: VesselRecord) => {
    const found = await store.onVesselSelect(vessel)
    // Nothing is found when the position is unknown, the lookup failed or another choice came
    // first. The store has already told the user of the first two, so the current ship just stays.
    if (found) await show(found)
  }

  return (
    <>
      <HeaderBar title={translate('TL_Vessel_Search')} navigation={navigation} />
      <View style={styles.page}>
        <MapLayerView
          vesselFeatures={store.vesselFeatures}
          vesselInfo={vesselInfo}
          panel={panel}
          onVesselSelect={press}
          onMarkerViewSelect={() => sheet.current?.snapToIndex(POSITION.lowest)}
          onMapPress={hide}
          rightButtons={
            <ImageButton
              icon={images.icon.icon_filter_blue()}
              accessibilityLabel={translate('lang_filter')}
              style={styles.filter}
              imageStyle={styles.icon}
              onPress={() => setFiltering(true)}
            />
          }
        />
        <View pointerEvents="box-none" style={styles.top}>
          <ImageButton
            icon={images.tools.ic_blue_search()}
            accessibilityLabel={translate('TL_Search_Vessel_Name_IMO_MMSI')}
            style={styles.search}
            imageStyle={styles.icon}
            onPress={() =>
              navigation.navigate('VesselSearchSinglePageScreen', {
                // The search page calls this before it goes back, so the lookup is already running
                // when the map comes into view again.
                onSearchResultVesselSelect: (vessel) => void take(vessel),
              })
            }
          />
          <Touchable style={styles.zone} onPress={() => void openUtcOffsets()}>
            <Picture source={images.tools.search_timezone()} size={18} />
            <Text style={textSmallBlack}>{UTCOffsetStore.name}</Text>
            <Picture source={images.tools.icon_arrow_down_grey()} size={14} />
          </Touchable>
        </View>
        <ServiceMenu style={styles.services} onOpen={hide} />
        <VesselDetailsSheetNew
          ref={sheet}
          vesselInfo={vesselInfo}
          navigation={navigation}
          onMove={setPanel}
        />
      </View>
      <VesselFilterPanel visible={isFiltering} onClose={() => setFiltering(false)} onConfirm={apply} />
    </>
  )
})

/**
 * Has to stand above styles, which spreads it while the module loads.
 */
const box = { backgroundColor: AppColors.white, ...ShadowStyle }

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  top: {
    position: 'absolute',
    top: MySize(15),
    right: MySize(15),
    flexDirection: 'row',
    alignItems: 'center',
    gap: MySize(12),
  },
  search: { ...box, width: MySize(36), height: MySize(36), borderRadius: MySize(18) },
  zone: {
    ...box,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: MySize(5),
    width: MySize(110),
    height: MySize(36),
    borderRadius: MySize(18),
  },
  services: { position: 'absolute', top: MySize(60), right: MySize(15) },
  filter: { ...box, width: MySize(35), height: MySize(35), borderRadius: MySize(6) },
  icon: { width: MySize(20), height: MySize(20) },
})
