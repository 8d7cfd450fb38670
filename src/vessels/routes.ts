/*
 * Gives the vessel and port screens their parameter types and registers them through defineRoutes.
 * VesselRoutes is the list the rest hangs on: it is merged into the app-wide AppRoutes and typed
 * into the call at the end. A screen's module is imported when its loader is called, and the two
 * loaders wrapped in withMap start fetching the map at the same moment. Each screen has its entry
 * in the types, the loaders and the links alike.
 */
import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { UpdateVesselParams } from './fleet/UpdateVesselScreen'
import { WorldMap } from './map/WorldMap'
import type { MapSearchParams } from './places/MapSearchScreen'
import type { PortCallsParams } from './portcalls/PortCallsScreen'
import type { VesselRecord } from './records'
import type { SearchableAllVesselParams } from './search/SearchableAllVesselList'

interface ToolParams {
  /** The tool's own name. */
  action?: string
}

export interface VesselSearchParams {
  /** The ship goes to whoever has opened the search. */
  onSearchResultVesselSelect?(vessel: VesselRecord): void
  /** Whoever keeps earlier searches of its own names them. */
  historyKey?: string
}

/** Vessels and ports on the map. */
interface VesselRoutes {
  VesselSearchDrawerNavigator: ToolParams | undefined
  VesselSearchSinglePageScreen: VesselSearchParams | undefined
  SearchableAllVesselList: SearchableAllVesselParams | undefined
  MapVesselDetailsScreen: { vesselId?: string }
  MapVesselDetailsNewScreen: { item: { vesselId: string; vesselType?: string } }
  PortCallsScreen: PortCallsParams | undefined
  VESSEL_PORT_SEARCH: MapSearchParams | undefined
  UpdateVesselScreen: UpdateVesselParams | undefined
}

/**
 * Interface merging adds these names to the shared AppRoutes, so that this folder can own its
 * routes without the core importing from it.
 */
declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<VesselRoutes> {}
}

/** The map is large: it loads together with the screen that it stands on, and not after it. */
const withMap =
  <Screen>(load: () => Promise<Screen>) =>
  () => {
    // The map itself says when it does not come, and asks again.
    WorldMap.fetch().catch(() => {})
    // The fetch above is not awaited, so map and screen load side by side. Only the screen's
    // promise is returned: a map that fails does not keep the screen from opening.
    return load()
  }

export const VesselRouters = defineRoutes<VesselRoutes>(
  {
    VesselSearchDrawerNavigator: withMap(() => import('./search/VesselSearchScreen')),
    VesselSearchSinglePageScreen: () => import('./search/VesselSearchSinglePageScreen'),
    SearchableAllVesselList: () => import('./search/SearchableAllVesselList'),
    MapVesselDetailsScreen: () => import('./details/MapVesselDetailsScreen'),
    MapVesselDetailsNewScreen: () => import('./details/MapVesselDetailsNewScreen'),
    PortCallsScreen: () => import('./portcalls/PortCallsScreen'),
    VESSEL_PORT_SEARCH: withMap(() => import('./places/MapSearchScreen')),
    UpdateVesselScreen: () => import('./fleet/UpdateVesselScreen'),
  },
  {
    links: {
      VesselSearchDrawerNavigator: [],
      VesselSearchSinglePageScreen: 'closed',
      SearchableAllVesselList: 'closed',
      MapVesselDetailsScreen: ['vesselId'],
      MapVesselDetailsNewScreen: ['item.vesselId', 'item.vesselType'],
      PortCallsScreen: ['tabIndex', 'item.vessel_id', 'item.mmsi', 'item.vesselType'],
      VESSEL_PORT_SEARCH: ['vesselId', 'query', 'hidesSearch', 'intent'],
      UpdateVesselScreen: ['intent', 'item.vesselId'],
    },
    secondNames: {
      // Whatever was given with this name is dropped, while the two below pass it on.
      VesselSearchScreen: () => ['VesselSearchDrawerNavigator'],
      SearchVesselListAddMyVessls: (given) => ['SearchableAllVesselList', given],
      VesselDetailsScreen: (given) => ['MapVesselDetailsScreen', given],
    },
    ids: {
      // The first value that is neither null nor undefined wins: a vesselId goes before a query,
      // and a place before an action. String turns a numeric place id such as 12 into '12'.
      VESSEL_PORT_SEARCH: ({ action, vesselId, query, place }) =>
        vesselId ?? query ?? String(place?.id ?? action),
      PortCallsScreen: ({ item }) => item?.vessel_id,
      MapVesselDetailsScreen: ({ vesselId }) => vesselId,
      // The intent is part of the id, so one ship opened for two intents has two ids. A missing
      // part joins as empty text, and the space stays.
      UpdateVesselScreen: ({ intent, item }) => [intent, item?.vesselId].join(' '),
      MapVesselDetailsNewScreen: ({ item }) => item?.vesselId,
    },
  },
)
