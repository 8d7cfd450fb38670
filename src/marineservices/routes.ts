import { isPlainRecord } from '@/common/emptiness'
import { defineRoutes, NEW } from '@/core/navigation/defineRoutes'
import { itemOf } from '@/core/navigation/secondNames'
import type { ServicesTypeParams } from './forms/ServicesTypeScreen'
import type { MarineServiceParams } from './home/MarineServiceNavigator'
import type { ServiceListParams } from './list/MarineServiceListScreen'
import type { EnquiryListParams } from './orders/list/MSEnquiryListScreen'
import type { MyOrderParams } from './orders/list/OrderList'
import { ORDER_PAGES, type OrderRoute } from './orders/orderPages'
import type { QuotationParams } from './orders/page/OrderScreen'
import type { OrderParams, ServiceItem } from './orders/records'
import type { ReviewParams } from './orders/review/MSOrderReviewScreen'
import type { AskedParams } from './request/askFor'
import type { ServiceParams } from './service/MarineProductDetailScreenNew'
import type { EmergencyParams } from './special/EmergencyFormScreen'

/** Orders have one page, with a name for each kind. */
interface MarineServiceRoutes extends Record<OrderRoute, QuotationParams> {
  // What is asked for.
  MarineRequestFormScreen: AskedParams | undefined
  NewAskForQuoteEdit: OrderParams

  // Services with forms of their own.
  OtherMarineAndTechnicalServices: undefined
  /** With what is wanted of the service already: an item by its id, or several. */
  RequestForm: { serviceCode: string; itemId?: string; selectedList?: readonly ServiceItem[] }
  ServicesType: ServicesTypeParams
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
  MSEnquiryListScreen: EnquiryListParams | undefined
  MarineServiceSearchScreen: undefined
  MSOrderReviewScreen: ReviewParams
  /** Of the first generation. */
  OrderDetailsEdit: OrderParams
}

declare module '@/core/navigation/AppRoutes' {
  interface AppRoutes extends Owned<MarineServiceRoutes> {}
}

const onOrderPages = <Value>(valueFor: (route: OrderRoute) => Value) =>
  Object.fromEntries(ORDER_PAGES.map(({ route }) => [route, valueFor(route)])) as Record<OrderRoute, Value>

/** A field of a record that came along. */
const idIn = (record: unknown, field: string) =>
  isPlainRecord(record) && record[field] !== undefined ? String(record[field]) : undefined

const orderInfoIn = (order: unknown) =>
  isPlainRecord(order) && isPlainRecord(order.details) ? order.details.orderInfo : undefined

export const MarineServiceRouters = defineRoutes<MarineServiceRoutes>(
  {
    ...onOrderPages(() => () => import('./orders/page/OrderScreen')),
    MarineRequestFormScreen: () => import('./request/MarineRequestFormScreen'),
    NewAskForQuoteEdit: () => import('./request/NewAskForQuoteEdit'),
    OtherMarineAndTechnicalServices: () => import('./forms/OtherServicesScreen'),
    RequestForm: () => import('./forms/ServiceFormScreen'),
    ServicesType: () => import('./forms/ServicesTypeScreen'),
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
    OrderDetailsEdit: () => import('./orders/first/OrderDetailsEdit'),
  },
  {
    links: {
      ...onOrderPages(() => ['rfqId', 'type', 'supplierId'] as const),
      MarineRequestFormScreen: [],
      NewAskForQuoteEdit: ['rfqId'],
      PanamaForm: ['rfqId'],
      RequestForm: ['serviceCode', 'itemId'],
      ServicesType: 'closed',
      NewOrderDetailsEdit: ['rfqId'],
      EmergencyForm: ['serviceCode'],
      EmergencyOrderEdit: ['rfqId'],
      CustomServiceSupport: ['rfqId'],
      MarineServiceNavigator: ['selectedTab'],
      MarineServiceListScreen: ['categoryId'],
      MarineProductDetailScreenNew: ['id'],
      MSMyOrderScreen: ['currentTab'],
      MSEnquiryListScreen: ['isEnterFromMe'],
      MSOrderReviewScreen: ['rfqId'],
      OrderDetailsEdit: ['rfqId'],
    },
    onePage: ORDER_PAGES.map(({ route }) => route),
    secondNames: {
      ...onOrderPages((route) => (given) => [route, itemOf<QuotationParams>(given)]),
      OrderDetailsEdit: (given) => ['OrderDetailsEdit', itemOf<OrderParams>(given)],
      NewOrderDetailsEdit: (given) => ['NewOrderDetailsEdit', itemOf<OrderParams>(given)],
      EmergencyOrderEdit: (given) => ['EmergencyOrderEdit', itemOf<OrderParams>(given)],
      MSOrderReviewScreen: ({ params, ...given }) => [
        'MSOrderReviewScreen',
        { rfqId: idIn(params, 'orderId') ?? '', ...given },
      ],
      RequestForm: ({ service, ...given }) => [
        'RequestForm',
        { serviceCode: idIn(service, 'serviceCode') ?? '', ...given },
      ],
      PanamaForm: ({ detailData, ...given }) => [
        'PanamaForm',
        { rfqId: idIn(orderInfoIn(detailData), 'rfqId'), ...given },
      ],
      MarineProductDetailScreenNew: (given) => ['MarineProductDetailScreenNew', itemOf<ServiceParams>(given)],
      MarineServiceListScreen: ({ service, ...given }) => [
        'MarineServiceListScreen',
        { categoryId: isPlainRecord(service) ? String(service.id ?? service.name) : '', ...given },
      ],
    },
    ids: {
      ...onOrderPages(
        () =>
          ({ rfqId }: Partial<QuotationParams>) =>
            rfqId,
      ),
      MarineRequestFormScreen: ({ services }) => services,
      NewAskForQuoteEdit: ({ rfqId }) => rfqId,
      PanamaForm: ({ rfqId = NEW }) => rfqId,
      RequestForm: ({ serviceCode, itemId, selectedList = [] }) =>
        [serviceCode, itemId, ...selectedList.map(({ serviceName }) => serviceName)]
          .filter(Boolean)
          .join(' '),
      ServicesType: ({ serviceCode }) => serviceCode,
      NewOrderDetailsEdit: ({ rfqId }) => rfqId,
      EmergencyForm: ({ serviceCode }) => serviceCode,
      EmergencyOrderEdit: ({ rfqId }) => rfqId,
      CustomServiceSupport: ({ rfqId = NEW }) => rfqId,
      MarineServiceListScreen: ({ categoryId }) => categoryId,
      // The same service may also be open at another port.
      MarineProductDetailScreenNew: ({ id, isStandard }) => (isStandard ? `${id} standard` : id),
      MSOrderReviewScreen: ({ rfqId }) => rfqId,
      OrderDetailsEdit: ({ rfqId }) => rfqId,
    },
  },
)
