import { VESSEL_TYPES } from '@/common/VesselTypes'
import { AppColors } from '@/components/look/AppColors'
import { MySize } from '@/components/look/AppDimens'
import { MAP_ACCESS_TOKEN, MAPBOX_URL, PORT_LAYER_URL } from '@/core/settings/ApiEndpoints'
import type { MapLayer, Position } from '@/platform/mapParts'

// One set for all maps of ships and ports.
export { MAPBOX_URL }
export const MAPBOX_DEFAULT_CENTER_COORDINATE: Position = [103.7041646, 1.3139961]
export const MAPBOX_DEFAULT_ZOOM_LEVEL = 4
export const MAPBOX_MIN_ZOOM_LEVEL = 2
export const MAPBOX_MAX_ZOOM_LEVEL = 13
export const MAPBOX_ANIMATION_DURATION = 1000
/** From here a ship on the ocean is seen with a coast, and a port with its surroundings. */
export const ZOOM_TO_SHIP = 3
export const ZOOM_TO_PORT = 7

/** The option of a filter that leaves nothing out. */
export const FILTER_VALUE_ALL = 'ALL'

/** As the filters of ships offer them: what is sent, and what is shown. */
export const DWT_RANGES: readonly (readonly [value: string, text: string])[] = [
  ['10000-', '< 10,000'],
  ['10000-30000', '10,000 - 30,000'],
  ['30001-60000', '30,001 - 60,000'],
  ['60001-80000', '60,001 - 80,000'],
  ['80001-100000', '80,001 - 100,000'],
  ['100000+', '> 100,000'],
]

/** What is none of the sectors of the map. */
export const OTHER = 'OTHER'

export const sectorOnMap = (type?: string) =>
  VESSEL_TYPES.some((one) => one === type) ? (type ?? OTHER) : OTHER

export const PORT_ICON = 'Anchor'
export const ARROW_ICON = 'arrow'
const VESSEL_ICON = 'vessel-icon'

/** Layers name their pictures by the sector of a ship. */
export const MAP_IMAGES: Record<string, number> = {
  'APP_DRY BULK_LINE': require('@/resource/images/map/drybulk.png'),
  APP_TANKER_LINE: require('@/resource/images/map/tanker.png'),
  APP_CHEMICAL_LINE: require('@/resource/images/map/chemical.png'),
  APP_GAS_LINE: require('@/resource/images/map/gas.png'),
  APP_CONTAINER_LINE: require('@/resource/images/map/container.png'),
  APP_YACHT_LINE: require('@/resource/images/map/yacht.png'),
  APP_OTHER_LINE: require('@/resource/images/map/other.png'),
  APP_OTHERS_LINE: require('@/resource/images/map/other.png'),
  [PORT_ICON]: require('@/resource/images/map/port.png'),
  [VESSEL_ICON]: require('@/resource/images/map/other.png'),
  [ARROW_ICON]: require('@/resource/images/map/arrow.png'),
}

/** How a layer looks, whatever it draws. */
export type LayerLook = Pick<MapLayer, 'type' | 'layout' | 'paint'>

export const MapboxLayerStyle = {
  VESSEL_SYMBOL: {
    type: 'symbol',
    layout: {
      'icon-image': ['concat', 'APP_', ['get', 'vesselType'], '_LINE'],
      'icon-size': 1.3,
      // Some reports have the heading as a text.
      'icon-rotate': ['to-number', ['get', 'hdg'], 0],
      'icon-rotation-alignment': 'map',
      'symbol-spacing': 1,
      'icon-allow-overlap': false,
    },
  },
  /** Along a route. */
  ARROW_SYMBOL: {
    type: 'symbol',
    layout: {
      'icon-image': ['to-string', ['get', 'imageType']],
      'icon-size': 1,
      'symbol-placement': 'line',
      'symbol-spacing': 40,
    },
  },
  /** Where a voyage may lead. */
  DASHED_LINE: {
    type: 'line',
    layout: { 'line-cap': 'round' },
    paint: {
      'line-color': AppColors.baseColor,
      'line-width': 2,
      'line-opacity': 0.84,
      'line-dasharray': [1.5, 1.5],
    },
  },
  LINE_SYMBOL: {
    type: 'line',
    layout: { 'line-cap': 'round' },
    paint: { 'line-color': AppColors.baseColor, 'line-width': MySize(9), 'line-opacity': 0.84 },
  },
} satisfies Record<string, LayerLook>

const featuresOf = (type: string) =>
  `${PORT_LAYER_URL}geoserver/gis/ows?service=WFS&version=1.0.0&request=GetFeature&outputFormat=application%2Fjson&typeName=gis:${type}`

/** All ports and all ships, as the map loads them by itself. */
export const portSource = featuresOf('ports_v2')
export const vesselSource = featuresOf('vessels_v2')

const towardsHeading = { 'icon-rotate': ['to-number', ['get', 'hdg'], 0], 'icon-rotation-alignment': 'map' }
const alwaysDrawn = { 'icon-size': 1, 'symbol-spacing': 1, 'icon-allow-overlap': true }

/** For `GeoLayer`. */
export const SymbolLayout = {
  vessel: {
    type: 'symbol',
    layout: {
      // Not every style has a picture for each kind of ship.
      'icon-image': ['coalesce', ['image', ['to-string', ['get', 'ship_type']]], ['image', VESSEL_ICON]],
      'icon-size': 1,
      ...towardsHeading,
    },
  },
  port: { type: 'symbol', layout: { 'icon-image': PORT_ICON, 'icon-size': 1 } },
  circle: {
    type: 'circle',
    paint: { 'circle-radius': 15, 'circle-color': 'white', 'circle-opacity': 0.8 },
  },
  selectedVessel: {
    type: 'circle',
    paint: { 'circle-radius': 25, 'circle-color': '#FA7268', 'circle-opacity': 0.2 },
  },
  searchVessel: {
    type: 'symbol',
    layout: { 'icon-image': VESSEL_ICON, ...alwaysDrawn, ...towardsHeading },
  },
  searchPort: { type: 'symbol', layout: { 'icon-image': PORT_ICON, ...alwaysDrawn } },
} satisfies Record<string, LayerLook>

/** The same map, under the names of the fleet's. */
export const MAPBOX = {
  KEY: MAP_ACCESS_TOKEN,
  URL: MAPBOX_URL,
  CENTER: MAPBOX_DEFAULT_CENTER_COORDINATE,
  ZOOM: MAPBOX_DEFAULT_ZOOM_LEVEL,
  MINZOOM: MAPBOX_MIN_ZOOM_LEVEL,
  MAXZOOM: MAPBOX_MAX_ZOOM_LEVEL,
  ATTR: 'Map data &copy; <a href="https://www.openstreetmap.org/">OpenStreetMap</a> contributors, <a href="https://creativecommons.org/licenses/by-sa/2.0/">CC-BY-SA</a>, imagery &copy; the map service',
}
