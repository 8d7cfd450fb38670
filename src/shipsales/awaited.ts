/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    SNPNavigator: undefined
    /** Only of these sectors, as ship sales name them. */
    VesselOnSale: { vesselTypes: string[] }
    SNPVessselDetailScreenNew: { item: Record<string, unknown>; page?: string }
    PastTransactions: { action?: string } | undefined
  }
}

export {}
