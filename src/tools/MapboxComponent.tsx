import type { Feature } from 'geojson'
import { useEffect, useMemo, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import {
  type MapHandle,
  type MapLayer,
  type MapSource,
  nearestCopy,
  type Position,
  unbroken,
} from '@/platform/mapParts'
import { ARROW_ICON, MapboxLayerStyle, SeaMap } from '@/vessels'

const ROUTE_LAYERS: MapLayer[] = [
  { id: 'line-symbol-layer', ...MapboxLayerStyle.LINE_SYMBOL },
  { id: 'arrow-symbol-layer', ...MapboxLayerStyle.ARROW_SYMBOL },
]

const WORLD: { center: Position; zoom: number } = { center: [104, 40], zoom: 0.5 }

/** Points of a map as wide as the world, at zoom 0. */
const WORLD_WIDTH = 512

/** So that all of the route can be seen. */
function viewOf(places: readonly Position[], width: number) {
  if (places.length === 0) return WORLD
  const [lons, lats] = [places.map(([lon]) => lon), places.map(([, lat]) => lat)]
  const [west, east, south, north] = [
    Math.min(...lons),
    Math.max(...lons),
    Math.min(...lats),
    Math.max(...lats),
  ]
  // Away from the equator, the map is stretched from north to south.
  const span = Math.max(east - west, 2 * (north - south), 4)
  const zoom = Math.log2((width * 360) / (WORLD_WIDTH * span)) - 0.6
  return { center: [(west + east) / 2, (south + north) / 2] as Position, zoom: Math.max(0, zoom) }
}

interface Props {
  /** The ports. */
  annotation: readonly Position[]
  /** Where the voyage leads. */
  waypoints?: readonly Position[]
}

/** A voyage on the map of the world. */
export function MapboxComponent({ annotation, waypoints }: Props) {
  const map = useRef<MapHandle>(null)
  const width = useRef(360)
  const way = useMemo(() => unbroken(waypoints?.length ? waypoints : annotation), [waypoints, annotation])
  const sources = useMemo((): MapSource[] => {
    if (!waypoints || waypoints.length < 2) return []
    const line: Feature = {
      type: 'Feature',
      properties: { imageType: ARROW_ICON },
      geometry: { type: 'LineString', coordinates: way },
    }
    return [
      {
        id: 'line-shap-source',
        data: { type: 'FeatureCollection', features: [line] },
        layers: ROUTE_LAYERS,
      },
    ]
  }, [waypoints, way])

  const [middle] = viewOf(way, 1).center
  useEffect(() => {
    const { center, zoom } = viewOf(way, width.current)
    map.current?.flyTo(center, { zoom })
  }, [way])

  return (
    <View
      style={StyleSheet.absoluteFill}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width
      }}
    >
      <SeaMap
        ref={map}
        {...WORLD}
        minZoom={0}
        sources={sources}
        marks={annotation.map((at, index) => ({
          id: `pointAnnotation${index}`,
          at: nearestCopy(at, middle),
          view: (
            <View style={styles.mark}>
              <View style={styles.dot} />
            </View>
          ),
        }))}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  mark: {
    width: 30,
    height: 30,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: AppColors.textBlack,
    borderRadius: 15,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  dot: { width: 10, height: 10, borderRadius: 5, backgroundColor: AppColors.baseColor },
})
