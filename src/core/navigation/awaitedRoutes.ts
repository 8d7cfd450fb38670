import type { ScreenNavigation } from './NavigationService'

type Fields = Record<string, unknown>

interface ToolParams {
  /** The tool's own name. */
  action?: string
}

/** Chooses a record for a form. */
interface ChoiceParams {
  preValue?: Fields
  hint?: string
  searches?: 'vessel' | 'port'
  isSSVessel?: boolean
  role?: string
  subRole?: string
  naviCbfun(record: Fields): void
  /** Text typed in place of a choice. */
  onLeftPress?(text?: string): void
}

interface SupplierParams {
  role?: string
  subRole?: string
  naviTitle?: string
  matchParams?: Fields
  preSelects?: object
  naviCbFun?(suppliers: object[]): void
  naviCbfun?(suppliers: object[]): void
}

/** Writes a line of a form. */
interface LineParams {
  preValue: Fields | null
  alterFuel?: number
  isSSCargo?: boolean
  title?: string
  naviCbfun(line: Fields): void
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
interface RequestParams {
  role?: string
  roleType?: string | null
  rfqNo?: string
  rfqId?: string
  quotationId?: string
  subCategory?: string
  orderStatus?: string
  quotationStatus?: string
}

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
  AfterCreation: { bizType?: string; subCategory?: string; rfqData?: object }
  BunkerPortSelectList: { selectCallBack(port: never): void }
  CargoOperation: LineParams
  FuelRankAlter: LineParams
  PaymentMethodView: ChoiceParams
  StandardAndLogisticTermsScreen: { title: string; urls: Record<string, string> }
  SupplierSearching: SupplierParams
  SupplierSelecting: SupplierParams
  SupplySubmitRFQScreen: undefined
  VesselPortSearch: ChoiceParams

  // Requests, quotations and orders.
  BunkerPaymentSelectScreen: PaymentParams
  BunkeringOrderDeliveryRecordScreen: { status: string; pageType: number; item: Fields }
  CharteringShipownerOffersScreen: { item: Fields; title?: string }
  EnquiryManagementScreen: undefined
  MakeOfferScreen: Fields
  MarineOrderDetailScreen: { item: Fields }
  MeBuyOrSellOrderScreen: Fields | undefined
  MyOrderDetails: { id?: string; role?: string; roleType?: string; roleParams?: object }
  OrderDetailScreen: { orderId?: string }
  OrderDetails: { item: Fields }
  orderManagement: { Role?: string; RoleType?: string | null }
  orderManagementDetails: {
    PARAMS_DATA: RequestParams
    PARAMS_TAB_SELECTED?: 'RFQ' | 'Quotation' | 'Timeline'
  }
  quotation: { QuotationId?: string; Data: RequestParams }
  quotationList: { RfqNo?: string; QuotationCount: number; Data: RequestParams }
  RequestForQuotationScreen: { item: { id?: string } }
  SOConfirmFDAScreen: { editable?: boolean; isPayMow?: boolean; item: Fields }
  SOOfferListScreen: { status: string; item: Fields }
  SupplierOffersScreen: { status: string; item: Fields }
  RFQDetailsScreen: { item: { id?: string } }
}
