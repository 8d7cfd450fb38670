import type { PortAgencyTabArray } from '@/core/status/tabs'

interface AccountParams {
  rfqId: string
  quotationId: string
}

/** Others lead here already. Whatever gets its screen moves to `routes.ts`. */
declare module '@/core/navigation/awaitedRoutes' {
  interface AwaitedRoutes {
    PortAgencyNavigator: { selectedTab?: keyof typeof PortAgencyTabArray } | undefined

    // The owner asks agencies.
    PDARequestScreen: { rfqId?: string } | undefined
    ContactDetailScreen: undefined

    // And chooses one, pays, and takes the final account.
    SOOfferListScreen: { rfqId: string }
    PDADetailsScreen: AccountParams
    SOConfirmFDAScreen: AccountParams
    FDADetailsScreen: AccountParams
    SOJobEnquirySearch: undefined

    // The agency estimates, and says what it has cost.
    PDASubmissionScreen: { rfqId: string }
    FDASubmissionScreen: AccountParams
    PDAJobSearch: undefined

    PANegotiateScreen: AccountParams

    MeBuyOrSellOrderScreen: Record<string, unknown> | undefined
  }
}
