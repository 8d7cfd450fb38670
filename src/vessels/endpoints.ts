// Ships, where they are and where they call. These services know a ship by its MMSI.
export const vesselList = 'vessel/vesselList'
export const latestPosition = 'vessel/lvi'
export const onRouteStatus = 'vessel/onroutestatusbymmsi'
export const portCalls = 'vessel/vesselportcalls'
export const futurePortCalls = 'vessel/futureportcallsonport'
export const valuation = 'vessel_valuation/vessel/valuation'
export const weather = 'weather/list'

// The searches of the map. Some paths go on with the environment and an id.
export const vesselFind = 'vessel/searchfilter'
export const graph = 'v1/graphql'
export const portFind = 'hrbdata/ports/page/search'
export const vesselSearch = 'hrbdata/vessel/search'
export const portSearch = 'hrbdata/port/search'
export const vesselDetail = 'data/vesselDetal'
export const terminals = 'hrbdata/port/terminals'
export const berths = 'hrbdata/port/berth'
export const agencies = 'company/entity/search'

// The company's own ships.
export const fleetDetails = 'fleet/details'
export const fixVessel = 'fleet/fix'
export const fleetPositions = 'fleet/ais'

/** Which lines of business a screen recommends. */
export const guideList = 'home/guides'
