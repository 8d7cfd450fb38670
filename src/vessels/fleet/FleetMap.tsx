import { observer } from 'mobx-react-lite'
import { type Ref, useEffect, useImperativeHandle, useMemo, useRef, useState } from 'react'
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
import { RippleAnimation, type RippleHandle } from './RippleAnimation'

export interface FleetMapHandle {
  setCenterCoordinate(at: Position): void
  /** With ships that are to be in sight, only as close as they allow. */
  flyToCoordinate(at: Position, ships?: readonly FleetShip[]): void
  setSelectPort(at: Position): void
  /** Shows that ships are looked for around the port. */
  startScan(): void
  stopScan(): void
  /** The ship stays marked, without its name. */
  hidePopUp(): void
  clearSelectedVessel(): void
  /** As if it had been pressed. */
  showVessel(vesselId: string): void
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
  /** What else lies over the map, while no ship does. */
  panel?: PanelOverMap
  vesselPress?(ship: FleetShip): void
  /** What was shown of it has been closed, or dragged away. */
  onVesselClose?(): void
  /** A press beside the ships. */
  mapPress?(): void
}

const CLOSE = 6
/** Of a phone, in degrees, if the map were as far out as it can be. */
const HALF_WIDTH = 110

const placeOf = ({ lon, lat }: { lon?: number; lat?: number } = {}): Position | undefined =>
  lon === undefined || lat === undefined ? undefined : [lon, lat]

/** How close the map can be around a place with these ships in sight. */
function closeTo([lon, lat]: Position, ships: readonly FleetShip[]) {
  const degrees = ships.flatMap((ship) => {
    const [east, north] = placeOf(ship) ?? [lon, lat]
    const across = Math.abs(east - lon)
    // A phone shows more to the north and the south.
    return [Math.min(across, 360 - across), Math.abs(north - lat) / 1.5]
  })
  return Math.min(CLOSE, Math.log2(HALF_WIDTH / Math.max(...degrees, 1)))
}

const featuresOf = (ships: readonly FleetShip[]): VesselFeatures => ({
  type: 'FeatureCollection',
  features: ships.flatMap((ship): VesselFeature[] => {
    const coordinates = placeOf(ship)
    const properties = { ...ship, vesselType: sectorOnMap(ship.vesselType) }
    return coordinates ? [{ type: 'Feature', geometry: { type: 'Point', coordinates }, properties }] : []
  }),
})

const PORT = 24

function PortMark({ isScanning }: { isScanning: boolean }) {
  const ripple = useRef<RippleHandle>(undefined)
  useEffect(() => {
    if (!isScanning) return
    ripple.current?.startAnimation()
    return () => ripple.current?.stopAnimation()
  }, [isScanning])
  return (
    <View pointerEvents="none" style={styles.port}>
      {isScanning && (
        <RippleAnimation
          initialPosition={{ top: PORT / 2, left: PORT / 2 }}
          onRef={(one) => {
            ripple.current = one
          }}
        />
      )}
      <Picture source={images.icon.port} size={PORT} />
    </View>
  )
}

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
  panel: given,
  vesselPress,
  onVesselClose,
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
  const fly = (at: Position, around: readonly FleetShip[] = []) =>
    map.current?.flyToPositionMarker(at, closeTo(at, around))
  const show = (ship: FleetShip) => {
    select(ship)
    setNamed(true)
    if (ship.isNameless || !ship.vesselId) return sheet.current?.hide()
    sheet.current?.show(ship)
    vesselPress?.(ship)
  }
  const known = (vesselId?: string) => curVessel.find((one) => vesselId && one.vesselId === vesselId)
  useImperativeHandle(ref, () => ({
    setCenterCoordinate: (at) => fly(at),
    flyToCoordinate: fly,
    setSelectPort: setSearched,
    startScan: () => setScanning(true),
    stopScan() {
      setScanning(false)
      setSearched(undefined)
    },
    hidePopUp: () => setNamed(false),
    clearSelectedVessel: clear,
    showVessel(vesselId) {
      const ship = known(vesselId)
      if (ship) show(ship)
    },
  }))

  const features = useMemo(() => featuresOf(curVessel), [curVessel])
  const move = (next?: PanelOverMap) => {
    setPanel(next)
    if (!next) onVesselClose?.()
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
            notes: isNamed ? notes.map(String) : [],
            hdg: selected.hdg,
            at: placeOf(selected),
          }
        }
        route={route}
        marks={portAt && [{ id: 'port', at: portAt, view: <PortMark isScanning={isScanning} /> }]}
        panel={panel ?? given}
        focus={placeOf(port)}
        hiddenLocationButton={hiddenLocationButton}
        onVesselSelect={({ properties }) => show(known(properties.vesselId) ?? properties)}
        onMapPress={() => {
          clear()
          mapPress?.()
        }}
      />
      <VesselDetailsSheet ref={sheet} navigation={navigation} hiddenActionButtons onMove={move} />
    </View>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  port: { width: PORT, height: PORT, alignItems: 'center', justifyContent: 'center' },
})
