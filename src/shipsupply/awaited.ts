/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    ShipSupplyNavigator: undefined
    SSHomeScreen: undefined
    ShipSupplyFilterScreen: Record<string, unknown>
    ShipSupplyProductDetailScreen: { item: Record<string, unknown> }
    productDetailNew: { product_id: string }
    /** The store, as `storeId` of a product names it. */
    SupplierStoreDetailScreen: { storeId: string }
    StandardAndLogisticTermsScreen: { title: string; urls: Record<string, string> }
    SupplySubmitRFQScreen: undefined
    RFQDetailsScreen: { item: { id?: string } }
    RequestForQuotationScreen: { item: { id?: string } }
    OrderDetailScreen: { orderId?: string }
    MyOrderDetails: { id?: string; role?: string; roleType?: string; roleParams?: object }
  }
}

export {}
