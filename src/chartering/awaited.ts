type Fields = Record<string, unknown>

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    CharteringNavigator: { selectedTab?: string; defaultVesselId?: string } | undefined
    PostCargoScreen: undefined
    FindCargoDetail: { enquiryId: string }
    FindVesselDetail: { id: string }
    MakeOfferScreen: Fields
    CharteringShipownerOffersScreen: { item: Fields; title?: string }
    EnquiryManagementScreen: undefined
    QuotationManagementScreen: undefined
    FleetManagementScreen: undefined
  }
}

export {}
