import type { FeatureCollection } from 'geojson'
import type { MapFeature, MapSource } from '@/platform/mapParts'
import { type LayerLook, SymbolLayout } from './constants'

interface GeoLayerProps {
  /** Without it nothing is drawn. */
  id?: string
  /** An address that the map loads, such as `portSource`, or the features themselves. */
  url?: string
  source?: FeatureCollection
  handlePress?(feature: MapFeature): void
  /** The feature that it has selected stands on a circle. */
  store?: { selected?: Pick<MapFeature, 'properties'> }
  /** One of `SymbolLayout`. */
  symbolLayout: LayerLook
}

/** Features for `SeaMap`, which draws them anew with each answer: keep it until one of these changes. */
export function GeoLayer({ id, url, source, handlePress, store, symbolLayout }: GeoLayerProps): MapSource[] {
  const data = url ?? source
  if (!id || !data) return []
  const { properties } = store?.selected ?? {}
  const idKey = properties?.mmsi ? 'mmsi' : 'id'
  const isSelected = ['==', ['to-string', ['get', idKey]], String(properties?.[idKey] ?? '')]
  return [
    {
      id,
      data,
      onPress: handlePress,
      layers: [
        // A feature without an id is not the one that nobody has selected.
        { id: `hover-${id}`, ...SymbolLayout.circle, filter: ['all', ['has', idKey], isSelected] },
        { id: `${id}-symbol`, ...symbolLayout },
      ],
    },
  ]
}
