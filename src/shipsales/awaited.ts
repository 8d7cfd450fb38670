/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    // Their own records, as the shared form has them.
    SNPScreen: undefined
    SNPSellDetailScreen: { id: string }
    SNPPurchaseDetailScreen: { id: string }
    AddSaleScreen: { id?: string } | undefined
    AddPurchaseScreen: { id?: string } | undefined
  }
}

export {}
