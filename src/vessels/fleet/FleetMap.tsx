import { observer } from 'mobx-react-lite'
import { type Ref, useImperativeHandle, useMemo, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import type { Position } from '@/platform/mapParts'
import { VesselDetailsSheet, type VesselDetailsSheetHandle } from '../details/VesselDetailsSheet'
import { sectorOnMap } from '../map/constants'
import { type MapLayerHandle, MapLayerView, type PanelOverMap } from '../map/MapLayerView'
import type { VesselFeature, VesselFeatures } from '../records'
import type { FleetShip } from './CharteringFleetApi'
import { RippleAnimation } from './RippleAnimation'

export interface FleetMapHandle {
  setCenterCoordinate(at: Position): void
  flyToCoordinate(at: Position): void
  setSelectPort(at: Position): void
  /** Shows that ships are looked for around the port. */
  startScan(): void
  stopScan(): void
  /** The ship stays marked, without its name. */
  hidePopUp(): void
  clearSelectedVessel(): void
}

export interface FleetMapProps {
  ref?: Ref<FleetMapHandle>
  navigation: ScreenNavigation
  /** Those without a position are left out. */
  curVessel?: readonly FleetShip[]
  /** In which fields of a ship its owner and its port stand. */
  shipownerKey?: string
  portKey?: string
  port?: { lon?: number; lat?: number }
  /** The way by sea, for a cargo whose ports are known. */
  route?: readonly Position[]
  hiddenLocationButton?: boolean
  vesselPress?(ship: FleetShip): void
  /** A press beside the ships. */
  mapPress?(): void
}

const CLOSE = 6

const placeOf = ({ lon, lat }: { lon?: number; lat?: number } = {}): Position | undefined =>
  lon === undefined || lat === undefined ? undefined : [lon, lat]

const featuresOf = (ships: readonly FleetShip[]): VesselFeatures => ({
  type: 'FeatureCollection',
  features: ships.flatMap((ship): VesselFeature[] => {
    const coordinates = placeOf(ship)
    const properties = { ...ship, vesselType: sectorOnMap(ship.vesselType) }
    return coordinates ? [{ type: 'Feature', geometry: { type: 'Point', coordinates }, properties }] : []
  }),
})

const PortMark = ({ isScanning }: { isScanning: boolean }) => (
  <View pointerEvents="none" style={styles.port}>
    {isScanning && <RippleAnimation />}
    <Picture source={images.icon.port} size={24} />
  </View>
)

/** Ships of a fleet, or those that match a cargo. One that is pressed is shown with what is known of it. */
export const FleetMap = observer(function FleetMap({
  ref,
  navigation,
  curVessel = [],
  shipownerKey = 'shipOwnerName',
  portKey = 'destinationPort',
  port,
  route,
  hiddenLocationButton,
  vesselPress,
  mapPress,
}: FleetMapProps) {
  const map = useRef<MapLayerHandle>(null)
  const sheet = useRef<VesselDetailsSheetHandle>(null)
  const [panel, setPanel] = useState<PanelOverMap>()
  const [selected, select] = useState<FleetShip>()
  const [isNamed, setNamed] = useState(true)
  const [searched, setSearched] = useState<Position>()
  const [isScanning, setScanning] = useState(false)

  const clear = () => {
    select(undefined)
    sheet.current?.hide()
  }
  const fly = (at: Position) => map.current?.flyToPositionMarker(at, CLOSE)
  useImperativeHandle(ref, () => ({
    setCenterCoordinate: fly,
    flyToCoordinate: fly,
    setSelectPort: setSearched,
    startScan: () => setScanning(true),
    stopScan() {
      setScanning(false)
      setSearched(undefined)
    },
    hidePopUp: () => setNamed(false),
    clearSelectedVessel: clear,
  }))

  const features = useMemo(() => featuresOf(curVessel), [curVessel])
  const press = ({ properties }: VesselFeature) => {
    const ship = curVessel.find(({ vesselId }) => vesselId === properties.vesselId)
    if (!ship) return
    select(ship)
    setNamed(true)
    sheet.current?.show(ship)
    vesselPress?.(ship)
  }
  const fields = selected as Record<string, unknown> | undefined
  const notes = [fields?.[shipownerKey], fields?.[portKey] && `→ ${fields[portKey]}`].filter(Boolean)
  const portAt = searched ?? placeOf(port)
  return (
    <View style={styles.page}>
      <MapLayerView
        ref={map}
        vesselFeatures={features}
        vesselInfo={
          selected && {
            vesselName: isNamed ? selected.vesselName : undefined,
            notes: notes.map(String),
            hdg: selected.hdg,
            at: placeOf(selected),
          }
        }
        route={route}
        marks={portAt && [{ id: 'port', at: portAt, view: <PortMark isScanning={isScanning} /> }]}
        panel={panel}
        hiddenLocationButton={hiddenLocationButton}
        onVesselSelect={press}
        onMapPress={() => {
          clear()
          mapPress?.()
        }}
      />
      <VesselDetailsSheet ref={sheet} navigation={navigation} hiddenActionButtons onMove={setPanel} />
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  port: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
})
