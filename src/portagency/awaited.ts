type Fields = Record<string, unknown>

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    PortAgencyNavigator: undefined
    SOOfferListScreen: { status: string; item: Fields }
    SOConfirmFDAScreen: { editable?: boolean; isPayMow?: boolean; item: Fields }
    MeBuyOrSellOrderScreen: Fields | undefined
  }
}

export {}
