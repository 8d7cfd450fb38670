import type { SNPTabArray } from '@/core/status/tabs'

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    SNPNavigator: { page?: keyof typeof SNPTabArray } | undefined

    // Vessels for sale, and what others were sold for.
    /** Only of these sectors, as ship sales name them. */
    VesselOnSale: { vesselTypes?: string[] } | undefined
    VesselOnSaleSearch: undefined
    /** `action`: which tool has led there. */
    PastTransactions: { vesselType?: string; action?: string } | undefined
    SNPVessselDetailScreenNew: { id: string; preview?: boolean }
    AllPictures: { id: string }

    // Who wants one asks for it.
    AddEnquriyScreen: { id?: string } | undefined
    MyEnquriyDetailScreen: { id: string }
    NewBuildingEnquiry: undefined

    // Who sells one.
    VesselSaleForm: { id?: string } | undefined
    EditVesselSaleForm: { id: string }
    NewBuilding: { id?: string } | undefined

    // Their own records, as the shared form has them.
    SNPScreen: undefined
    SNPSellDetailScreen: { id: string }
    SNPPurchaseDetailScreen: { id: string }
    AddSaleScreen: { id?: string } | undefined
    AddPurchaseScreen: { id?: string } | undefined
  }
}
