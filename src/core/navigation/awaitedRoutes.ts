type Fields = Record<string, unknown>

interface ToolParams {
  /** The tool's own name. */
  action?: string
}

/**
 * Routes that are led to already, and open "ComingSoonScreen" until a business brings them. It then takes them out
 * of here, into its own `routes.ts`.
 */
export interface AwaitedRoutes {
  // The first screen of each line of business.
  CharteringNavigator: undefined
  CrewingNavigator: { id?: number } | undefined
  InsuranceHome: undefined
  MarineServiceNavigator: undefined
  PortAgencyNavigator: undefined
  ShipSupplyNavigator: undefined
  SNPNavigator: undefined
  SSHomeScreen: undefined

  // Tools.
  BalticDryIndexScreen: ToolParams | undefined
  BalticTankerIndexScreen: ToolParams | undefined
  BunkerPriceScreen: (ToolParams & { initialPage?: number }) | undefined
  DistanceTableScreen: ToolParams | undefined
  PastTransactions: ToolParams | undefined
  PDAEstimationScreen: ToolParams | undefined
  TCE: ToolParams | undefined
  VESSEL_PORT_SEARCH: ToolParams | undefined
  VesselSearchDrawerNavigator: ToolParams | undefined
  VesselValuation: ToolParams | undefined

  // What forms lead to.
  StandardAndLogisticTermsScreen: { title: string; urls: Record<string, string> }
  SupplySubmitRFQScreen: undefined

  // Search, and what it and links from outside find.
  HomeSearchScreen: undefined
  productDetailNew: { product_id: string }
  ShipSupplyFilterScreen: Fields
  ShipSupplyProductDetailScreen: { item: Fields }
  SNPVessselDetailScreenNew: { item: Fields }

  // Requests, quotations and orders.
  CharteringShipownerOffersScreen: { item: Fields; title?: string }
  EnquiryManagementScreen: undefined
  FleetManagementScreen: undefined
  MakeOfferScreen: Fields
  MarineOrderDetailScreen: { item: Fields }
  MeBuyOrSellOrderScreen: Fields | undefined
  MyOrderDetails: { id?: string; role?: string; roleType?: string; roleParams?: object }
  OrderDetailScreen: { orderId?: string }
  OrderDetails: { item: Fields }
  QuotationManagementScreen: undefined
  RequestForQuotationScreen: { item: { id?: string } }
  SOConfirmFDAScreen: { editable?: boolean; isPayMow?: boolean; item: Fields }
  SOOfferListScreen: { status: string; item: Fields }
  RFQDetailsScreen: { item: { id?: string } }

  // The credit line.
  AccountOverviewScreen: { data?: { titleKey?: string; currency: string; Balances: string }[] } | undefined
  CreditActiveContactScreen: undefined
  CreditAdditionalInfoScreen: undefined
  CreditApplicationScreen: undefined
  CreditBasicInfoScreen: undefined
  CreditLimitResultScreen: {
    title?: string
    route: 'CreditApplicationScreen' | 'TemporaryCreditIncreaseScreen'
  }
  CreditRepaymentConfirmScreen: { type?: number; title?: string } | undefined
  CreditRepaymentInfoScreen: undefined
  CreditSubmissionSuccessScreen: undefined
  CreditTransactionHistoryScreen: undefined
  CreditUploadAttachmentsScreen: undefined
  LedraScreen: undefined
  Ledras: { Store: object }
  MyLedraScreen: undefined
  MyWalletScreen: undefined
  RepaymentConfirmationPreparationScreen: undefined
  RepaymentDetailsScreen: undefined
  RepaymentListScreen: undefined
  SendingEmailSuccessScreen: {
    email: string
    hint?: string
    title?: string
    routeNameForGoBack?: 'LedraScreen'
  }
  TemporaryCreditIncreaseScreen: undefined
  TransactionsScreen: undefined

  // Cash and finance accounts.
  AllCurrenciesScreen: undefined
  CashExchangeScreen: undefined
  FinanceApplicationDetailsScreen: { id: string }
  FinanceApplicationScreen: undefined
  FinanceManagementScreen: { type?: number } | undefined
  FinanceRepaymentScreen: undefined
  SettlementListScreen: undefined
}
