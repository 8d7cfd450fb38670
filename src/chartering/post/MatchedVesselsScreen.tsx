import { observer } from 'mobx-react-lite'
import { Suspense, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEvent } from '@/common/useEvent'
import { getVesselTypeNameByCode, NEW_VESSEL_TYPE } from '@/common/VesselTypes'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { AppDimens } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { openChoice } from '@/components/overlay/openChoice'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useAskToLeave, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { onOpen, onReconnect, useRefresh } from '@/kit/page/useRefresh'
import { useWayBack } from '@/kit/page/useWayBack'
import { FleetMap, type FleetMapHandle, type PanelOverMap } from '@/vessels'
import { MatchCargoFormPanel } from './MatchCargoFormPanel'
import { MatchedVesselsPanel } from './MatchedVesselsPanel'
import { MatchProcessingPanel } from './MatchProcessingPanel'
import { MatchVesselsStore } from './MatchVesselsStore'

export interface MatchedVesselsParams {
  /** The sector that is offered first; without one, that of the market. */
  vesselType?: string
}

/** So many of the vessels that match are in sight. */
const NEAREST = 5

/** The vessels on the map, and the form, belong to one sector. */
const VesselTypePickerRow = observer(function VesselTypePickerRow({ store }: { store: MatchVesselsStore }) {
  const { selectedVesselType } = store.cargo
  const title = translate('CH_tools_vessel_type')
  const choose = async () => {
    const selected = NEW_VESSEL_TYPE.findIndex(({ value }) => value === selectedVesselType)
    const options = NEW_VESSEL_TYPE.map(({ labelKey }) => translate(labelKey))
    const chosen = await openChoice({ title, options, selected })
    const { value } = NEW_VESSEL_TYPE[chosen ?? -1] ?? {}
    if (value) store.setVesselType(value)
  }
  return (
    <FieldRow
      layout="beside"
      label={title}
      value={getVesselTypeNameByCode(selectedVesselType)}
      valueStyle={styles.sectorName}
      style={styles.sector}
      onPress={() => void choose()}
    />
  )
})

/** A charterer describes a cargo, sees on the map who could carry it, and asks the chosen owners for an offer. */
export default observer(function MatchedVesselsScreen({
  navigation,
  route,
}: ScreenProps<MatchedVesselsParams | undefined>) {
  const store = useWritten(() => new MatchVesselsStore(route.params?.vesselType), { isKept: true })
  const { activeModal, isInside, isScanning, cargo } = store
  useAskToLeave(!isInside)
  useWayBack(isInside, () => {
    map.current?.clearSelectedVessel()
    store.back()
  })
  useRefresh(store.open, onOpen, onReconnect)
  useEffect(() => store.close, [store])

  const map = useRef<FleetMapHandle>(null)
  const [panel, setPanel] = useState<PanelOverMap>()
  const { lon, lat } = cargo.port ?? {}
  useEffect(() => {
    if (!isScanning || lon === undefined || lat === undefined) return
    map.current?.flyToCoordinate([lon, lat])
    map.current?.setSelectPort([lon, lat])
    map.current?.startScan()
    return () => map.current?.stopScan()
  }, [isScanning, lon, lat])
  const lookRound = useEvent(() => {
    if (lon !== undefined && lat !== undefined)
      map.current?.flyToCoordinate([lon, lat], store.shipsOnMap.slice(0, NEAREST))
  })
  const hasScanned = activeModal === 'MATCH_PROCESSING' && !isScanning
  useEffect(() => {
    if (hasScanned) lookRound()
  }, [hasScanned])

  return (
    <>
      <HeaderBar title={translate('CH_post_cargo')} navigation={navigation} />
      <View style={styles.page}>
        <Suspense>
          <FleetMap
            ref={map}
            navigation={navigation}
            curVessel={store.shipsOnMap}
            port={cargo.port}
            route={store.route}
            panel={panel}
            vesselPress={store.showVessel}
            onVesselClose={() => {
              map.current?.clearSelectedVessel()
              store.leaveVessel()
            }}
          />
        </Suspense>
        {activeModal === 'SELECT_TC_VC' && <VesselTypePickerRow store={store} />}
        <MatchCargoFormPanel store={store} onMove={setPanel} />
        {store.matched !== '' && (
          <MatchedVesselsPanel
            // Another match begins at its first row.
            key={store.matched}
            store={store}
            navigation={navigation}
            onVessel={(vesselId) => map.current?.showVessel(vesselId)}
            onMove={setPanel}
          />
        )}
        {activeModal === 'MATCH_PROCESSING' && <MatchProcessingPanel onCancel={store.cancel} />}
      </View>
    </>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  sector: {
    position: 'absolute',
    top: AppDimens.space_min,
    left: AppDimens.space_small,
    right: AppDimens.space_small,
    borderRadius: AppDimens.space_small,
    ...ShadowStyle,
  },
  sectorName: { fontSize: AppDimens.font_size_middle, fontWeight: AppDimens.weight_700 },
})
