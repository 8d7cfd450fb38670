/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    /** From the catalogue of a company. */
    MyOrderDetails: { id?: string; role?: string; roleType?: string; roleParams?: object }
  }
}

export {}
