type Fields = Record<string, unknown>

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    MarineServiceNavigator: undefined
    MarineProductDetailScreenNew: { item: Fields }
    RequestForm: { service: Fields; selectedList?: unknown[] }
    HeliServiceSupportForm: undefined
    TankCleaningSupport: undefined
    MarineOrderDetailScreen: { item: Fields }
    OrderDetails: { item: Fields }
  }
}

export {}
