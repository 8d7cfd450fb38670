/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    CharteringNavigator: { selectedTab?: string; defaultVesselId?: string } | undefined

    // A cargo is posted, and owners are invited.
    PostCargoScreen: undefined
    MatchedVesselsScreen: { vesselType?: string } | undefined

    // Vessels of the company.
    MyFleetScreen: undefined
    FleetManagementScreen: undefined
    PostVesselScreen: undefined
    CharteringOpenCargoScreen: { vesselType?: string } | undefined

    // The market.
    FindVessel: undefined
    FindVesselDetail: { id: string }
    FindCargo: undefined
    FindCargoDetail: { enquiryId: string; hiddenMakeOffer?: boolean }
    FindCargoAndVessel: undefined
    YachtCharteringScreen: undefined

    // An owner offers.
    EnquiryManagementScreen: undefined
    EnquiryManagementGuestScreen: undefined
    MakeOfferScreen: { enquiryId: string; offerId?: string }
    QuotationManagementScreen: { tab?: number } | undefined
    QuotationDetailsScreen: { offerId: string; enquiryId: string }

    // From the offers for a cargo to the fixed deal.
    MyCargoScreen: undefined
    MyCargoSearchScreen: { isOrder?: boolean } | undefined
    CharteringShipownerOffersScreen: { enquiryId: string; title?: string }
    CharteringShipownerOfferTermsScreen: { offerId: string; enquiryId: string; title?: string }
    CharteringUploadRecapScreen: { offerId: string; enquiryId: string }
    CharteringOnSubScreen: { offerId: string; enquiryId: string }
    LiftSubScreen: { offerId: string; enquiryId: string }
    MyOrderFixedScreen: { offerId: string; enquiryId: string; isOrder?: boolean; title?: string }
    NegotiateAndChatScreen: { offerId: string; enquiryId: string }
  }
}

export {}
