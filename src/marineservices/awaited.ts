/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    MarineServiceNavigator: undefined
    MarineProductDetailScreenNew: { item: Record<string, unknown> }
    RequestForm: { service: Record<string, unknown>; selectedList?: unknown[] }
    HeliServiceSupportForm: undefined
    TankCleaningSupport: undefined
    MarineOrderDetailScreen: { item: Record<string, unknown> }
    OrderDetails: { item: Record<string, unknown> }
  }
}

export {}
