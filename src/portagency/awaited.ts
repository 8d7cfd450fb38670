/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    PortAgencyNavigator: undefined
    SOOfferListScreen: { status: string; item: Record<string, unknown> }
    SOConfirmFDAScreen: { editable?: boolean; isPayMow?: boolean; item: Record<string, unknown> }
    MeBuyOrSellOrderScreen: Record<string, unknown> | undefined
  }
}

export {}
