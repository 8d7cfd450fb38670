/*
 * Draws one ship as a marker on a map, under a panel with its details. The screen makes the store
 * and lends it to the panel, so both read one record. Opening calls show on the panel, the panel
 * loads the store, and the record that comes back is turned into the marker and the place the map
 * flies to. In the other direction, the panel reports its position, which is handed on to the map.
 */
import { observer } from 'mobx-react-lite'
import { useEffect, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import type { Position } from '@/platform/mapParts'
import { ZOOM_TO_SHIP } from '../map/constants'
import { type MapLayerHandle, MapLayerView, type PanelOverMap } from '../map/MapLayerView'
import type { VesselFeatures } from '../records'
import { featureOf } from '../search/VesselSearchStore'
import { VesselDetailsSheet, type VesselDetailsSheetHandle } from './VesselDetailsSheet'
import { VesselDetailsStore } from './VesselDetailsStore'

/** One ship on the map. */
export default observer(function MapVesselDetailsScreen({
  navigation,
  route,
}: ScreenProps<{ vesselId?: string }>) {
  const vesselId = route.params?.vesselId
  const [store] = useState(() => new VesselDetailsStore())
  const [panel, setPanel] = useState<PanelOverMap>()
  const map = useRef<MapLayerHandle>(null)
  const sheet = useRef<VesselDetailsSheetHandle>(null)
  // Goes through the panel and not straight to the store, because the panel's show also sets where
  // it comes up and loads what the fleet knows. Without an ID nothing is loaded.
  useRefresh(() => {
    if (vesselId) sheet.current?.show({ vesselId })
  }, onOpen)

  const record = store.details.data
  // Rebuilt when the record changes, so the map gets the same object while the panel moves and
  // this screen is drawn again.
  const features = useMemo((): VesselFeatures | undefined => {
    const found = featureOf(record)
    return found && { type: 'FeatureCollection', features: [found] }
  }, [record])
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, though a press on the ship loads it again
  useEffect(() => {
    // Before the record has come there is no feature, and the map stays where it is.
    const [ship] = features?.features ?? []
    if (ship) map.current?.flyToPositionMarker(ship.geometry.coordinates as Position, ZOOM_TO_SHIP)
  }, [record?.vessel_id])

  return (
    <>
      <HeaderBar title={translate('TL_Vessel_Details')} navigation={navigation} />
      <View style={styles.page}>
        <MapLayerView
          ref={map}
          vesselFeatures={features}
          panel={panel}
          onVesselSelect={({ properties }) => sheet.current?.show(properties)}
        />
        <VesselDetailsSheet ref={sheet} store={store} navigation={navigation} onMove={setPanel} />
      </View>
    </>
  )
})

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } })
