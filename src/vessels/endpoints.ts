// Ships, where they are and where they call. These services know a ship by its MMSI.

import { get, named, post } from '@/core/settings/operations'

/**
 * One table for the requests about ships and ports: the key is what the rest of the code refers
 * to, so a path can change here without touching its users. The function gives the HTTP method,
 * the first argument the service and the second the path within it. Keys and services are separate
 * names, even where both read portCalls. Parts in braces differ from request to request, and their
 * names count: terminals are found by portId, but berths by terminalId, so a port's berths need
 * the ID of a terminal first.
 */
export const paths = named({
  vesselList: post('portCalls', 'vessel/vesselList'),
  latestPosition: get('portCalls', 'vessel/lvi/{mmsi}'),
  onRouteStatus: post('portCalls', 'vessel/onroutestatusbymmsi'),
  portCalls: post('portCalls', 'vessel/vesselportcalls'),
  futurePortCalls: post('portCalls', 'vessel/futureportcallsonport'),
  vesselValuation: post('base', 'vessel_valuation/vessel/valuation/{subtype}'),
  weather: post('map', 'weather/list'),

  // The searches of the map.
  mapVesselFind: post('vessels', 'vessel/searchfilter'),
  graph: post('vessels', 'v1/graphql'),
  mapPortFind: post('data', 'hrbdata/ports/page/search'),
  mapVesselSearch: post('data', 'hrbdata/vessel/search'),
  portSearch: post('data', 'hrbdata/port/search'),
  vesselDetail: post('data', 'data/vesselDetal'),
  terminals: get('data', 'hrbdata/port/terminals/{environment}/{portId}'),
  berths: get('data', 'hrbdata/port/berth/{environment}/{terminalId}'),
  agencies: post('data', 'company/entity/search'),

  // The company's own ships.
  getFleetList: post('chartering', 'fleet/list'),
  charteringGetMyFleet: post('chartering', 'fleet/mine'),
  updateVessel: post('chartering', 'fleet/update'),
  fleetDetails: get('chartering', 'fleet/details'),
  fixVessel: post('chartering', 'fleet/fix'),
  fleetPositions: get('chartering', 'fleet/ais'),

  // Nothing asks for these yet.
  vesselTrack: get('portCalls', 'vessel/hvt/{mmsi}/{period}'),
  queryVesselsByCondition: post('map', '/vessel/seamap/queryVesselsByCondition'),
  portDistanceRouter: post('vessels', 'port/getPortDistanceRouter'),
  vesselDetailGql: get('data', 'hrbdata/vessel/details/{environment}/{vesselId}'),
  vesselDetailForMap: get('data', 'hrbdata/vessel/detail/{environment}/{vesselId}'),
})
