interface OrderParams {
  rfqId: string
}

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    // Requests.
    CustomServiceSupport: undefined
    EmergencyForm: { serviceCode?: string } | undefined
    CashToMasterScreen: undefined
    CTMForm: undefined
    PanamaHome: undefined
    PanamaForm: { rfqId?: string } | undefined

    // One page for all orders, whichever route leads there.
    MsCustomServiceDetailsInScreen: OrderParams
    EmergencyOrderDetails: OrderParams
    CTMDetails: OrderParams
    CEAOrderDetailScreen: OrderParams

    // The same request once more.
    EmergencyOrderEdit: OrderParams
  }
}
