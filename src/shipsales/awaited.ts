/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    SNPVessselDetailScreenNew: { id: string; preview?: boolean }
    AllPictures: { id: string }

    // Who wants one asks for it.
    /** About a vessel, or with what the filters of a list have named. */
    AddEnquriyScreen:
      | { id?: string; vesselType?: string; dwt?: string; age?: string; builtCountry?: string }
      | undefined
    MyEnquriyDetailScreen: { id: string }
    NewBuildingEnquiry: undefined

    // Their own records, as the shared form has them.
    SNPScreen: undefined
    SNPSellDetailScreen: { id: string }
    SNPPurchaseDetailScreen: { id: string }
    AddSaleScreen: { id?: string } | undefined
    AddPurchaseScreen: { id?: string } | undefined
  }
}

export {}
