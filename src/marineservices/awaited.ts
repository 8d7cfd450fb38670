import type { MarineServiceTabArray } from '@/core/status/tabs'

interface OrderParams {
  rfqId: string
}

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    MarineServiceNavigator: { selectedTab?: keyof typeof MarineServiceTabArray } | undefined

    // The catalogue.
    MarineServiceListScreen: { categoryId: string }
    MarineServiceSearch: undefined
    MarineProductDetailScreenNew: { id: string }
    StandardServicesScreen: undefined

    // Requests.
    MarineRequestFormScreen: undefined
    RequestForm: { serviceCode: string }
    OtherMarineAndTechnicalServices: undefined
    HeliServiceSupportForm: undefined
    TankCleaningSupport: undefined
    CustomServiceSupport: undefined
    EmergencyForm: { serviceCode?: string } | undefined
    CashToMasterScreen: undefined
    CTMForm: undefined
    PanamaHome: undefined
    PanamaForm: { rfqId?: string } | undefined

    // One page for all orders, whichever route leads there.
    OrderSupply: OrderParams
    NewCategoryDetails: OrderParams & { supplierId?: string }
    NewOrderDetails: OrderParams
    OrderDetails: OrderParams
    MarineOrderDetailScreen: OrderParams
    MsCustomServiceDetailsInScreen: OrderParams
    EmergencyOrderDetails: OrderParams
    CTMDetails: OrderParams
    CEAOrderDetailScreen: OrderParams

    // The same request once more.
    NewAskForQuoteEdit: OrderParams
    NewOrderDetailsEdit: OrderParams
    OrderDetailsEdit: OrderParams
    EmergencyOrderEdit: OrderParams

    MSOrderReviewScreen: OrderParams
    MarineServiceSearchScreen: undefined
  }
}
