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
  CharteringNavigator: { selectedTab?: string; defaultVesselId?: string } | undefined
  InsuranceHome: undefined
  MarineServiceNavigator: undefined
  PortAgencyNavigator: undefined
  ShipSupplyNavigator: undefined
  SNPNavigator: undefined
  SSHomeScreen: undefined

  // Tools.
  PastTransactions: ToolParams | undefined

  // What the page of a vessel leads to.
  PostCargoScreen: undefined
  /** Only of these sectors, as ship sales name them. */
  VesselOnSale: { vesselTypes: string[] }

  // What forms lead to.
  StandardAndLogisticTermsScreen: { title: string; urls: Record<string, string> }
  SupplySubmitRFQScreen: undefined

  // What the search, the home lists and links from outside find.
  CompanyDetailsNew: { companyId: string }
  FindCargoDetail: { enquiryId: string }
  FindVesselDetail: { id: string }
  HeliServiceSupportForm: undefined
  MarineProductDetailScreenNew: { item: Fields }
  productDetailNew: { product_id: string }
  RequestForm: { service: Fields; selectedList?: unknown[] }
  SendInviteScreen: { Role: string; subRole: string; selectedItem: Fields; callBack(): void }
  ShipSupplyFilterScreen: Fields
  ShipSupplyProductDetailScreen: { item: Fields }
  SNPVessselDetailScreenNew: { item: Fields; page?: string }
  /** The store, as `storeId` of a product names it. */
  SupplierStoreDetailScreen: { storeId: string }
  TankCleaningSupport: undefined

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

  // Cash and finance accounts.
}
