/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    CharteringNavigator: { selectedTab?: string; defaultVesselId?: string } | undefined
    PostCargoScreen: undefined
    FindCargoDetail: { enquiryId: string }
    FindVesselDetail: { id: string }
    MakeOfferScreen: Record<string, unknown>
    CharteringShipownerOffersScreen: { item: Record<string, unknown>; title?: string }
    EnquiryManagementScreen: undefined
    QuotationManagementScreen: undefined
    FleetManagementScreen: undefined
  }
}

export {}
