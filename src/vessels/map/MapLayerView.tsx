import type { Feature } from 'geojson'
import { observer } from 'mobx-react-lite'
import { type ReactNode, type Ref, useEffect, useImperativeHandle, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useEvent } from '@/common/useEvent'
import { ImageButton } from '@/components/buttons/ImageButton'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { ShadowStyle } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { translate } from '@/i18n/translate'
import {
  type MapFeature,
  type MapHandle,
  type MapLayer,
  type MapMark,
  type MapSource,
  type Position,
  unbroken,
} from '@/platform/mapParts'
import type { VesselFeature, VesselFeatures } from '../records'
import { MAPBOX_ANIMATION_DURATION, MAPBOX_DEFAULT_CENTER_COORDINATE, MapboxLayerStyle } from './constants'
import { SeaMap } from './SeaMap'
import { VesselMark } from './VesselMark'

export interface MapLayerHandle {
  flyToPositionMarker(at: Position, zoom?: number): void
}

/** The ship that was chosen. */
export interface VesselInfo {
  vesselName?: string
  /** Below the name. */
  notes?: readonly string[]
  hdg?: number | string
  cog?: number
  /** When its position was reported. */
  ts_pos_utc?: string | number
  at?: Position
}

/** The panel above which the buttons stay, up to its middle position. */
export interface PanelOverMap {
  position: SharedValue<number>
  middle: number
}

export interface MapLayerViewProps {
  ref?: Ref<MapLayerHandle>
  vesselFeatures?: VesselFeatures
  /** Gets a mark. */
  vesselInfo?: VesselInfo
  onVesselSelect?(vessel: VesselFeature): void
  onMarkerViewSelect?(): void
  /** A press beside the ships. */
  onMapPress?(): void
  /** In place of the dot in the mark of the chosen ship. */
  renderMarkerSubView?(): ReactNode
  rightButtons?: ReactNode
  /** All of them. */
  hiddenButtons?: boolean
  hiddenLocationButton?: boolean
  /** Below the ships, from place to place. */
  route?: readonly Position[]
  /** What else is marked. */
  marks?: readonly MapMark[]
  panel?: PanelOverMap
  /** Comes into sight above the panel. */
  focus?: Position
  defaultCenterCoordinate?: Position
}

export const VESSEL_LAYERS: MapLayer[] = [{ id: 'vessels', ...MapboxLayerStyle.VESSEL_SYMBOL }]
const NOTHING: VesselFeatures = { type: 'FeatureCollection', features: [] }

const ROUTE_LAYERS: MapLayer[] = [{ id: 'route', ...MapboxLayerStyle.DASHED_LINE }]

function routeSources(route: readonly Position[] = []): MapSource[] {
  if (route.length < 2) return []
  const line: Feature = {
    type: 'Feature',
    properties: {},
    geometry: { type: 'LineString', coordinates: unbroken(route) },
  }
  return [{ id: 'route', data: { type: 'FeatureCollection', features: [line] }, layers: ROUTE_LAYERS }]
}

/** Keeps what stands at the foot of the map above the panel. */
function useAbovePanel(panel?: PanelOverMap) {
  const height = useSharedValue(0)
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: panel ? Math.max(panel.position.value, panel.middle) - height.value : 0 }],
  }))
  return { height, style }
}

/** Ships on the map, and the buttons at its foot. */
export const MapLayerView = observer(function MapLayerView({
  ref,
  vesselFeatures = NOTHING,
  vesselInfo,
  onVesselSelect,
  onMarkerViewSelect,
  onMapPress,
  renderMarkerSubView,
  rightButtons,
  hiddenButtons,
  hiddenLocationButton,
  route,
  marks = [],
  panel,
  focus,
  defaultCenterCoordinate,
}: MapLayerViewProps) {
  const map = useRef<MapHandle>(null)
  const { bottom } = useSafeAreaInsets()
  const { height, style } = useAbovePanel(panel)
  const fly = (at: Position, zoom?: number) =>
    map.current?.flyTo(at, { zoom, duration: MAPBOX_ANIMATION_DURATION })
  useImperativeHandle(ref, () => ({ flyToPositionMarker: fly }))

  const select = useEvent((vessel: MapFeature) => onVesselSelect?.(vessel as unknown as VesselFeature))
  const sources = useMemo(
    (): MapSource[] => [
      ...routeSources(route),
      { id: 'vessels', data: vesselFeatures, layers: VESSEL_LAYERS, idKey: 'vesselId', onPress: select },
    ],
    [vesselFeatures, route],
  )
  const { at, vesselName, notes, hdg } = vesselInfo ?? {}
  const { features } = vesselFeatures
  // On a map of a single ship it is that one, though nobody has chosen it.
  const only = features.length === 1 ? (features[0]?.geometry.coordinates as Position) : undefined
  const shipAt = at ?? only
  // What the panel covers now: the user may have pulled it down to see more of the map.
  const zoom = (steps: number) => map.current?.zoomBy(steps, shipAt, panel?.position.value)
  // The panel rises over the lower part of the map.
  const room = panel?.middle
  useEffect(() => {
    if (at && room) map.current?.reveal(at, room)
  }, [at, room])
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another place moves the map, and not the panel
  useEffect(() => {
    if (focus && room) map.current?.reveal(focus, room)
  }, [focus?.join()])
  const chosen = at && {
    id: 'chosen',
    at,
    view: (
      <VesselMark name={vesselName} notes={notes} hdg={hdg} onPress={onMarkerViewSelect}>
        {renderMarkerSubView?.()}
      </VesselMark>
    ),
  }
  const isFlat = Boolean(rightButtons && room && room < COLUMN)
  return (
    <View
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent }) => (height.value = nativeEvent.layout.height)}
    >
      <SeaMap
        ref={map}
        center={defaultCenterCoordinate}
        sources={sources}
        marks={chosen ? [...marks, chosen] : marks}
        onPress={onMapPress}
      />
      {!hiddenButtons && (
        <Animated.View
          pointerEvents="box-none"
          style={[styles.buttons, { paddingBottom: Math.max(bottom, AppDimens.margin) }, style]}
        >
          {hiddenLocationButton ? (
            <View />
          ) : (
            <ImageButton
              icon={images.tools.tools_update_position()}
              accessibilityLabel={translate('lang_Location')}
              style={[styles.button, styles.alone]}
              imageStyle={styles.icon}
              onPress={() => fly(shipAt ?? defaultCenterCoordinate ?? MAPBOX_DEFAULT_CENTER_COORDINATE)}
            />
          )}
          <View style={[styles.right, isFlat && styles.flat]}>
            {rightButtons}
            <View style={[styles.zoom, isFlat && styles.flatZoom]}>
              <ImageButton
                icon={images.tools.map_zoom_in}
                accessibilityLabel={translate('lang_zoom_in')}
                style={[styles.button, isFlat ? styles.left : styles.upper]}
                imageStyle={styles.icon}
                onPress={() => zoom(1)}
              />
              <ImageButton
                icon={images.tools.map_zoom_out}
                accessibilityLabel={translate('lang_zoom_out')}
                style={[styles.button, isFlat ? styles.rightEnd : styles.lower]}
                imageStyle={styles.icon}
                onPress={() => zoom(-1)}
              />
            </View>
          </View>
        </Animated.View>
      )}
    </View>
  )
})

const CORNER = MySize(6)
/** What the buttons at the right need above each other, below those that stand at the top of a map. */
const COLUMN = MySize(245)

const styles = StyleSheet.create({
  buttons: {
    position: 'absolute',
    bottom: 0,
    left: AppDimens.margin,
    right: AppDimens.margin,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  right: { gap: AppDimens.space_least },
  flat: { flexDirection: 'row' },
  zoom: { gap: 1, borderRadius: CORNER, ...ShadowStyle },
  flatZoom: { flexDirection: 'row' },
  button: { width: MySize(35), height: MySize(35), backgroundColor: AppColors.white },
  alone: { borderRadius: CORNER, ...ShadowStyle },
  upper: { borderTopLeftRadius: CORNER, borderTopRightRadius: CORNER },
  lower: { borderBottomLeftRadius: CORNER, borderBottomRightRadius: CORNER },
  left: { borderTopLeftRadius: CORNER, borderBottomLeftRadius: CORNER },
  rightEnd: { borderTopRightRadius: CORNER, borderBottomRightRadius: CORNER },
  icon: { width: MySize(20), height: MySize(20) },
})
