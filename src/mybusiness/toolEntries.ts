/*
 * Builds the lists of tools that menus offer, each tool with its title key, route and two icons.
 * Tools that stand in more than one list have a small factory, which keeps them the same
 * everywhere; the exported functions combine these with entries of their own. Each call makes new
 * entries.
 */
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import type { RouteFor } from '@/core/navigation/AppRoutes'

/** A tool is told its own name. */
type ToolRoute = RouteFor<{ action: string }>

export interface ToolEntry {
  /** Translation key. */
  title: string
  icon: PictureSource
  iconBlack: PictureSource
  /** The route that opens the tool. */
  router: ToolRoute
}

const { tools } = images

/**
 * Both icons have the same type, so the compiler does not notice when they are swapped: the plain
 * one comes first, the black one second.
 */
const entry = (
  title: string,
  router: ToolRoute,
  icon: PictureSource,
  iconBlack: PictureSource,
): ToolEntry => ({
  title,
  router,
  icon,
  iconBlack,
})

/**
 * The black icon comes from a call, which runs only when a list is asked for, not when this module
 * loads.
 */
const vesselSearch = () =>
  entry(
    'lang_vessel_search',
    'VesselSearchDrawerNavigator',
    tools.ic_vessel_search_new,
    tools.tools_vessel_search_black(),
  )

const valuation = () =>
  entry(
    'ME_Harborly_tools_vessel_val',
    'VesselValuation',
    tools.ic_vessel_valuator_new,
    tools.tools_vessel_valuator_black(),
  )

const voyageEstimator = () =>
  entry('ME_Harborly_tools_tce', 'TCE', tools.ic_voyage_estimator_new, tools.tools_voyage_estimator_black())

const portCosts = () =>
  entry(
    'ME_Harborly_tools_port_cost_cal',
    'PDAEstimationScreen',
    tools.ic_calculator_new,
    tools.tools_calculator_black(),
  )

/** Those that the "me" hub has at hand. */
export const GetToolsCfg = (withVesselSearch = true) => [
  ...(withVesselSearch ? [vesselSearch()] : []),
  voyageEstimator(),
  portCosts(),
  valuation(),
]

/**
 * `GetVesselTools` puts the vessel search before these two; with it switched off, both functions
 * give the same list.
 */
export const GetVesselToolsNew = () => [
  valuation(),
  entry(
    'SP_transactions',
    'PastTransactions',
    images.snp.snp_transactions,
    tools.tools_snp_transactions_black(),
  ),
]

/** The operator can switch the vessel search off. */
export const GetVesselTools = (withVesselSearch = true) =>
  withVesselSearch ? [vesselSearch(), ...GetVesselToolsNew()] : GetVesselToolsNew()

export const GetPortTools = () => [
  entry('lang_port_search', 'VESSEL_PORT_SEARCH', tools.port_search, tools.tools_port_search_black()),
  voyageEstimator(),
  portCosts(),
  entry(
    'lang_distance_table',
    'DistanceTableScreen',
    tools.distance_table,
    tools.tools_distance_table_black(),
  ),
]

/**
 * The bunker price gets its plain icon from a call too, while the two indexes take theirs as it
 * stands.
 */
export const getNewsAndIndex = () => [
  entry(
    'HM_tool_bunker_price',
    'BunkerPriceScreen',
    tools.tools_bunker_price(),
    tools.tools_bunker_price_black(),
  ),
  entry(
    'HM_tools_baltic_dry_index',
    'BalticDryIndexScreen',
    tools.tools_baltic_dry_index,
    tools.tools_baltic_dry_index_black(),
  ),
  entry(
    'HM_tools_baltic_tanker_index',
    'BalticTankerIndexScreen',
    tools.tools_baltic_tanker_index,
    tools.tools_baltic_tanker_index_black(),
  ),
]
