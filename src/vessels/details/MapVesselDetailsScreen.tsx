import { observer } from 'mobx-react-lite'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import type { Position } from '@/platform/mapParts'
import { onOpen, useRefresh } from '@/rfq'
import { type MapLayerHandle, MapLayerView, type PanelOverMap } from '../map/MapLayerView'
import type { VesselFeatures } from '../records'
import { featureOf } from '../search/VesselSearchStore'
import { VesselDetailsSheet, type VesselDetailsSheetHandle } from './VesselDetailsSheet'
import { loadVessel } from './VesselDetailsStore'

/** One ship on the map. */
export default observer(function MapVesselDetailsScreen({
  navigation,
  route,
}: ScreenProps<{ vesselId?: string }>) {
  const vesselId = route.params?.vesselId
  const [vessel] = useState(() => new Loaded(loadVessel))
  const [features, setFeatures] = useState<VesselFeatures>()
  const [panel, setPanel] = useState<PanelOverMap>()
  const map = useRef<MapLayerHandle>(null)
  const sheet = useRef<VesselDetailsSheetHandle>(null)

  useRefresh(async () => {
    if (!vesselId) return
    sheet.current?.show({ vesselId })
    const found = featureOf(await vessel.load(vesselId))
    if (!found) return
    setFeatures({ type: 'FeatureCollection', features: [found] })
    map.current?.flyToPositionMarker(found.geometry.coordinates as Position)
  }, onOpen)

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
        <VesselDetailsSheet ref={sheet} navigation={navigation} onMove={setPanel} />
      </View>
    </>
  )
})

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } })
