/*
 * Declares the routes of the tools in two halves that must agree: `ToolRoutes` gives the
 * parameters of each screen to the type checker, and `defineRoutes` gives each its module and its
 * links. Merging `ToolRoutes` into `AppRoutes` makes these routes part of the app's own. The
 * screens are imported inside functions, so a module loads only when its function is called. The
 * type imports at the top vanish on building and load nothing.
 */
import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { PortEstimation } from './portcost/PortEstimationScreen'
import type { BunkerPriceParams } from './prices/BunkerPriceScreen'
import type { Valuation } from './valuation/VVStore'

interface ToolParams {
  /** The tool's own name. */
  action?: string
}

/** The market tools: prices, indices and calculators. */
interface ToolRoutes {
  /**
   * With `undefined` allowed, the screen can also be opened without parameters.
   */
  BunkerPriceScreen: (ToolParams & BunkerPriceParams) | undefined
  BalticDryIndexScreen: ToolParams | undefined
  BalticTankerIndexScreen: ToolParams | undefined
  DistanceTableScreen: ToolParams | undefined
  PDAEstimationScreen: ToolParams | undefined
  PortCostCalculatorScreen: undefined
  /**
   * No `undefined` here: the screen shows a finished estimation and must be given one. The same
   * holds for `VesselValuationResultScreen`.
   */
  portEstimationScreen: PortEstimation
  TCE: ToolParams | undefined
  TcePortListNav: undefined
  ValuationContactScreen: undefined
  ValuationEnquiryScreen: undefined
  VesselValuation: ToolParams | undefined
  VesselValuationResultScreen: Valuation
}

declare module '@/core/navigation/AppRoutes' {
  // This has to be an interface, because interfaces of the same name merge across modules and type
  // aliases do not.
  interface AppRoutes extends Owned<ToolRoutes> {}
}

/**
 * The two screens whose links are 'closed' are the ones that require a whole object as their
 * parameters.
 */
export const ToolRouters = defineRoutes<ToolRoutes>(
  {
    BunkerPriceScreen: () => import('./prices/BunkerPriceScreen'),
    BalticDryIndexScreen: () => import('./indices/BalticDryIndexScreen'),
    BalticTankerIndexScreen: () => import('./indices/BalticTankerIndexScreen'),
    DistanceTableScreen: () => import('./distance/DistanceTableScreen'),
    PDAEstimationScreen: () => import('./portcost/PDAEstimationScreen'),
    PortCostCalculatorScreen: () => import('./portcost/PortCostCalculatorScreen'),
    portEstimationScreen: () => import('./portcost/PortEstimationScreen'),
    TCE: () => import('./voyage/TceNavigator'),
    TcePortListNav: () => import('./voyage/TcePortListScreen'),
    ValuationContactScreen: () => import('./valuation/ValuationContactScreen'),
    ValuationEnquiryScreen: () => import('./valuation/ValuationEnquiryScreen'),
    VesselValuation: () => import('./valuation/VesselValuationScreen'),
    VesselValuationResultScreen: () => import('./valuation/VesselValuationResultScreen'),
  },
  {
    links: {
      BunkerPriceScreen: ['initialPage'],
      BalticDryIndexScreen: [],
      BalticTankerIndexScreen: [],
      DistanceTableScreen: [],
      PDAEstimationScreen: [],
      portEstimationScreen: 'closed',
      TCE: [],
      VesselValuation: [],
      VesselValuationResultScreen: 'closed',
    },
  },
)
