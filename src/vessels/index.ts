import { lazy } from 'react'
import { patiently } from '@/common/patiently'

// For the tools that draw a route.
export { ARROW_ICON, MapboxLayerStyle } from './map/constants'
export { SeaMap } from './map/SeaMap'

/** For the pages of a company's fleet. It loads when it is first drawn. */
export const FleetMapView = lazy(patiently(() => import('./fleet/FleetMapView')))
