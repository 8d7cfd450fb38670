import type { ScreenNavigation } from './NavigationService'

type Fields = Record<string, unknown>

interface ToolParams {
  /** The tool's own name. */
  action?: string
}

interface PaymentParams {
  source: string
  quotationId: string
  feeAmount: number
  currency?: string
  ownerId?: string
  orderNo?: string
  /** For the button of the page that says it is paid. */
  afterPayment(page: ScreenNavigation): void
}

/** A request, by the side that looks at it. */
/**
 * Routes that are led to already, and open "ComingSoonScreen" until a business brings them. It then takes them out
 * of here, into its own `routes.ts`.
 */
export interface AwaitedRoutes {
  // The first screen of each line of business.
  BunkerNavigator: undefined
  CharteringNavigator: undefined
  CrewingNavigator: undefined
  InsuranceHome: undefined
  MarineServiceNavigator: undefined
  PortAgencyNavigator: undefined
  ShipSupplyNavigator: undefined
  SNPNavigator: undefined
  SSHomeScreen: undefined

  // Tools.
  BalticDryIndexScreen: ToolParams | undefined
  BalticTankerIndexScreen: ToolParams | undefined
  BunkerPriceScreen: ToolParams | undefined
  DistanceTableScreen: ToolParams | undefined
  PastTransactions: ToolParams | undefined
  PDAEstimationScreen: ToolParams | undefined
  TCE: ToolParams | undefined
  VESSEL_PORT_SEARCH: ToolParams | undefined
  VesselSearchDrawerNavigator: ToolParams | undefined
  VesselValuation: ToolParams | undefined

  // What forms lead to.
  BunkerPortSelectList: { selectCallBack(port: never): void }
  StandardAndLogisticTermsScreen: { title: string; urls: Record<string, string> }
  SupplySubmitRFQScreen: undefined

  // Requests, quotations and orders.
  BunkerPaymentSelectScreen: PaymentParams
  BunkeringOrderDeliveryRecordScreen: { status: string; pageType: number; item: Fields }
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
  SupplierOffersScreen: { status: string; item: Fields }
  RFQDetailsScreen: { item: { id?: string } }
  /** Pays from the company's accounts. */
  TransactionRFQDetailScreen: { id: string; type?: number }
}
