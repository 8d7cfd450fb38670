interface AccountParams {
  rfqId: string
  quotationId: string
}

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    // The owner chooses an agency, pays, and takes the final account.
    SOOfferListScreen: { rfqId: string }
    PDADetailsScreen: AccountParams
    SOConfirmFDAScreen: AccountParams
    FDADetailsScreen: AccountParams
    SOJobEnquirySearch: undefined

    PANegotiateScreen: AccountParams

    MeBuyOrSellOrderScreen: Record<string, unknown> | undefined
  }
}
