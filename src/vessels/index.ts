import { lazy } from 'react'
import { patiently } from '@/common/patiently'

export { latitudeOf } from './ais/AISFormatters'
/** Whether a ship is in the company's fleet. */
export { CharteringFleetApi } from './fleet/CharteringFleetApi'
/** Where and when a ship is free: whatever shows a fleet hears that event afterwards. */
export { ON_ADD_OR_UPDATE_VESSEL_SUCCESS, tellFleetChange } from './fleet/FleetVessel'
export { openPositionForm } from './fleet/OpenPositionForm'
export { getFleetEntry, getOwnFleet } from './fleet/ownFleet'
export { entryOf } from './fleet/PositionForm'
/** For the tool that values ships. */
export { agenciesAt, MapDataApi } from './MapDataApi'
// For the tools that draw a route.
export { ARROW_ICON, MapboxLayerStyle } from './map/constants'
export { positionOf } from './map/positionOf'
export { SeaMap } from './map/SeaMap'
export { findPort, findVessel } from './places/findPlace'
export { matchExactVessel } from './places/matchExactVessel'
export type { MapPlace, VesselToValue } from './records'
export { AllVesselSearchStore } from './search/AllVesselSearchStore'
export { readValuation, type ValuationRequest, valuationRequest } from './valuation'

// These load when they are first drawn: until then, their handles are not there.

/** For the pages of a company's fleet. */
export const FleetMapView = lazy(patiently(() => import('./fleet/FleetMapView')))

export type { VesselDetailsSheetHandle } from './details/VesselDetailsSheet'
export type { FleetShip } from './fleet/CharteringFleetApi'
export type { FleetMapHandle } from './fleet/FleetMap'
export type { PanelOverMap } from './map/MapLayerView'
/** For ships that match a cargo. */
export const FleetMap = lazy(
  patiently(async () => ({ default: (await import('./fleet/FleetMap')).FleetMap })),
)
/** Beside that map, for a ship that was chosen in a list. */
export const VesselDetailsSheet = lazy(
  patiently(async () => ({ default: (await import('./details/VesselDetailsSheet')).VesselDetailsSheet })),
)
