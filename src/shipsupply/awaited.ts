/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    // Carts and direct orders.
    ShoppingCartSuccess: undefined

    // Requests, and their quotations.
    SupplySubmitRFQScreen: undefined
    ShipSupplyRFQScreen: undefined
    RequestForQuotationScreen: { id: string }
    RFQDetailsScreen: { id: string }

    // Orders.
    MyOrderScreen: { currentTab?: string } | undefined
    OrderDetailScreen: { orderId: string }
    OrderReviewScreen: { orderId: string }
    AddressListScreen: { isChoice?: boolean } | undefined
    AddressEditor: { addressId?: string } | undefined
    StandardAndLogisticTermsScreen: { title: string; urls: Record<string, string> }
    /** From the catalogue of a company. */
    MyOrderDetails: { id?: string; role?: string; roleType?: string; roleParams?: object }

    // The platform finds the supplies.
    PremiumMatchScreen: undefined
    MariveSupplyListScreen: { tab?: number } | undefined
    SupplyDetailsOfferScreen: { id: string }
  }
}

export {}
