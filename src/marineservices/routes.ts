import { defineRoutes } from '@/core/navigation/defineRoutes'
import type { MarineServiceParams } from './home/MarineServiceNavigator'
import type { ServiceListParams } from './list/MarineServiceListScreen'
import type { MyOrderParams } from './orders/list/MSMyOrderScreen'
import type { QuotationParams } from './orders/page/OrderScreen'
import type { OrderParams } from './orders/records'
import type { ReviewParams } from './orders/review/MSOrderReviewScreen'
import type { AskedParams } from './request/askFor'
import type { ServiceParams } from './service/MarineProductDetailScreenNew'
import type { EmergencyParams } from './special/EmergencyFormScreen'

interface MarineServiceRoutes {
  // What is asked for.
  MarineRequestFormScreen: AskedParams | undefined
  NewAskForQuoteEdit: OrderParams

  // One page for all orders.
  OrderSupply: OrderParams
  NewCategoryDetails: QuotationParams
  NewOrderDetails: OrderParams
  EmergencyOrderDetails: OrderParams
  MsCustomServiceDetailsInScreen: OrderParams
  CTMDetails: OrderParams
  CEAOrderDetailScreen: OrderParams

  // Services with forms of their own.
  OtherMarineAndTechnicalServices: undefined
  /** `itemId`: what is wanted of the service already. */
  RequestForm: { serviceCode: string; itemId?: string }
  HeliServiceSupportForm: undefined
  TankCleaningSupport: undefined
  NewOrderDetailsEdit: OrderParams
  EmergencyForm: Pick<EmergencyParams, 'serviceCode'> | undefined
  EmergencyOrderEdit: OrderParams
  /** With an id it changes that request. */
  CustomServiceSupport: Partial<OrderParams> | undefined

  // Cash for a master, and the papers of seafarers.
  CashToMasterScreen: undefined
  CTMForm: undefined
  PanamaHome: undefined
  /** With an id it changes that application. */
  PanamaForm: Partial<OrderParams> | undefined

  MarineServiceNavigator: MarineServiceParams | undefined

  // What there is at a port.
  MarineServiceListScreen: ServiceListParams
  MarineServiceSearch: undefined
  StandardServicesScreen: undefined
  MarineProductDetailScreenNew: ServiceParams

  // What was ordered.
  MSMyOrderScreen: MyOrderParams | undefined
  MSEnquiryListScreen: undefined
  MarineServiceSearchScreen: undefined
  MSOrderReviewScreen: ReviewParams

  /** Orders of the first generation, and the way to all others. */
  OrderDetails: OrderParams
  MarineOrderDetailScreen: OrderParams
  OrderDetailsEdit: OrderParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<MarineServiceRoutes> {}
}

export const MarineServiceRouters = defineRoutes<MarineServiceRoutes>(
  {
    MarineRequestFormScreen: () => import('./request/MarineRequestFormScreen'),
    NewAskForQuoteEdit: () => import('./request/NewAskForQuoteEdit'),
    OrderSupply: () => import('./orders/page/OrderScreen'),
    NewCategoryDetails: () => import('./orders/page/OrderScreen'),
    NewOrderDetails: () => import('./orders/page/OrderScreen'),
    EmergencyOrderDetails: () => import('./orders/page/OrderScreen'),
    MsCustomServiceDetailsInScreen: () => import('./orders/page/OrderScreen'),
    CTMDetails: () => import('./orders/page/OrderScreen'),
    CEAOrderDetailScreen: () => import('./orders/page/OrderScreen'),
    OtherMarineAndTechnicalServices: () => import('./forms/OtherServicesScreen'),
    RequestForm: () => import('./forms/ServiceFormScreen'),
    HeliServiceSupportForm: () => import('./forms/ServiceFormScreen'),
    TankCleaningSupport: () => import('./forms/ServiceFormScreen'),
    NewOrderDetailsEdit: () => import('./forms/ServiceFormScreen'),
    EmergencyForm: () => import('./special/EmergencyFormScreen'),
    EmergencyOrderEdit: () => import('./special/EmergencyFormScreen'),
    CustomServiceSupport: () => import('./special/CustomFormScreen'),
    CashToMasterScreen: () => import('./cash/CashToMasterScreen'),
    CTMForm: () => import('./cash/CTMForm'),
    PanamaHome: () => import('./endorsement/PanamaHome'),
    PanamaForm: () => import('./endorsement/PanamaForm'),
    MarineServiceNavigator: () => import('./home/MarineServiceNavigator'),
    MarineServiceListScreen: () => import('./list/MarineServiceListScreen'),
    MarineServiceSearch: () => import('./list/MarineServiceSearch'),
    StandardServicesScreen: () => import('./list/StandardServicesScreen'),
    MarineProductDetailScreenNew: () => import('./service/MarineProductDetailScreenNew'),
    MSMyOrderScreen: () => import('./orders/list/MSMyOrderScreen'),
    MSEnquiryListScreen: () => import('./orders/list/MSEnquiryListScreen'),
    MarineServiceSearchScreen: () => import('./orders/list/MarineServiceSearchScreen'),
    MSOrderReviewScreen: () => import('./orders/review/MSOrderReviewScreen'),
    OrderDetails: () => import('./orders/first/OrderDetailsScreen'),
    MarineOrderDetailScreen: () => import('./orders/first/OrderDetailsScreen'),
    OrderDetailsEdit: () => import('./orders/first/OrderDetailsEdit'),
  },
  {
    links: {
      MarineRequestFormScreen: [],
      NewAskForQuoteEdit: ['rfqId'],
      OrderSupply: ['rfqId'],
      NewCategoryDetails: ['rfqId', 'supplierId'],
      NewOrderDetails: ['rfqId'],
      EmergencyOrderDetails: ['rfqId'],
      MsCustomServiceDetailsInScreen: ['rfqId'],
      CTMDetails: ['rfqId'],
      CEAOrderDetailScreen: ['rfqId'],
      PanamaForm: ['rfqId'],
      RequestForm: ['serviceCode', 'itemId'],
      NewOrderDetailsEdit: ['rfqId'],
      EmergencyForm: ['serviceCode'],
      EmergencyOrderEdit: ['rfqId'],
      CustomServiceSupport: ['rfqId'],
      MarineServiceNavigator: ['selectedTab'],
      MarineServiceListScreen: ['categoryId'],
      MarineProductDetailScreenNew: ['id'],
      MSMyOrderScreen: ['currentTab'],
      MSOrderReviewScreen: ['rfqId'],
      OrderDetails: ['rfqId'],
      MarineOrderDetailScreen: ['rfqId'],
      OrderDetailsEdit: ['rfqId'],
    },
    ids: {
      MarineRequestFormScreen: ({ services }) => services,
      NewAskForQuoteEdit: ({ rfqId }) => rfqId,
      OrderSupply: ({ rfqId }) => rfqId,
      NewCategoryDetails: ({ rfqId }) => rfqId,
      NewOrderDetails: ({ rfqId }) => rfqId,
      EmergencyOrderDetails: ({ rfqId }) => rfqId,
      MsCustomServiceDetailsInScreen: ({ rfqId }) => rfqId,
      CTMDetails: ({ rfqId }) => rfqId,
      CEAOrderDetailScreen: ({ rfqId }) => rfqId,
      PanamaForm: ({ rfqId }) => rfqId,
      RequestForm: ({ serviceCode, itemId }) => (itemId ? `${serviceCode} ${itemId}` : serviceCode),
      NewOrderDetailsEdit: ({ rfqId }) => rfqId,
      EmergencyForm: ({ serviceCode }) => serviceCode,
      EmergencyOrderEdit: ({ rfqId }) => rfqId,
      CustomServiceSupport: ({ rfqId }) => rfqId,
      MarineServiceListScreen: ({ categoryId }) => categoryId,
      // The same service may also be open at another port.
      MarineProductDetailScreenNew: ({ id, isStandard }) => (isStandard ? `${id} standard` : id),
      MSOrderReviewScreen: ({ rfqId }) => rfqId,
      OrderDetails: ({ rfqId }) => rfqId,
      MarineOrderDetailScreen: ({ rfqId }) => rfqId,
      OrderDetailsEdit: ({ rfqId }) => rfqId,
    },
  },
)
