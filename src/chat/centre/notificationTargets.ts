import type { PushMessage } from '@/core/api/notifications'
import { NavigationService } from '@/core/navigation/NavigationService'
import { RoleType, roleTypeInLine, userRole } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { NotificationTypeEnum as Kind } from '../notifications/NotificationStore'

/** The fields by which a notification leads to what it tells of. */
export interface NotificationExtras {
  categoryCode?: string
  subCategoryCode?: string
  rfqNo?: string
  rfqId?: string
  quotationId?: string
  quotationCount?: number
  orderStatus?: string
  quotationStatus?: string
  orderId?: string
  id?: string
  orderType?: string
  application?: string
}

export interface Notification extends PushMessage {
  bizType?: string
  extras?: NotificationExtras
  isRead?: boolean
}

type Route = readonly [name: string, params?: object]

const VIEW_DETAILS = 'notification_NotificationDetailScreen_ViewDetails_label'
const HOME = 'notification_NotificationDetailScreen_Home_label'

/** The side on which the user trades in a line of business. */
const sideIn = (line = '') => roleTypeInLine(currentUser.userInformation, line)

const requestOf = (extras: NotificationExtras) => ({
  role: extras.categoryCode,
  roleType: sideIn(extras.categoryCode),
  rfqNo: extras.rfqNo,
  rfqId: extras.rfqId,
  quotationId: extras.quotationId,
  subCategory: extras.subCategoryCode,
  orderStatus: extras.orderStatus,
  quotationStatus: extras.quotationStatus,
})

const details =
  (tab: 'RFQ' | 'Quotation' | 'Timeline') =>
  (extras: NotificationExtras): Route => [
    'orderManagementDetails',
    { PARAMS_DATA: requestOf(extras), PARAMS_TAB_SELECTED: tab },
  ]

const quotation = (extras: NotificationExtras): Route => [
  'quotation',
  { QuotationId: extras.quotationId, Data: requestOf(extras) },
]

const quotations = (extras: NotificationExtras): Route => [
  'quotationList',
  { RfqNo: extras.rfqNo, QuotationCount: extras.quotationCount ?? 0, Data: requestOf(extras) },
]

const orders = ({ categoryCode }: NotificationExtras): Route => [
  'orderManagement',
  { Role: categoryCode, RoleType: sideIn(categoryCode) },
]

function order({ categoryCode: role, orderId: id }: NotificationExtras): Route {
  const roleType = userRole(currentUser.userInformation)?.RoleType ?? RoleType.Buyer
  return ['MyOrderDetails', { role, id, roleParams: { role, roleType }, roleType }]
}

function supply({ application, orderType, quotationId: id, orderId }: NotificationExtras): Route | undefined {
  if (application !== 'ERP') return undefined
  const routes: Record<string, Route> = {
    quotation: ['RFQDetailsScreen', { item: { id } }],
    order: ['OrderDetailScreen', { orderId }],
    enquiry: ['RequestForQuotationScreen', { item: { id } }],
  }
  return routes[orderType ?? '']
}

const service = ({ id }: NotificationExtras): Route => ['OrderDetails', { item: { rfqId: id } }]
const registration = (): Route => ['SelectBusinessType', { param: 'fromNotification' }]
const supplyHome = (): Route => ['SSHomeScreen']

type Target = (extras: NotificationExtras) => Route | undefined

const targets: Record<string, Target> = {
  [Kind.RFQ_New_Public]: details('RFQ'),
  [Kind.RFQ_New_Private]: details('RFQ'),
  'business.quotation.updated': details('RFQ'),
  [Kind.Quotation_Appointed]: details('Quotation'),
  [Kind.Quotation_Replied]: details('Quotation'),
  [Kind.Timeline_Attachment_Updated]: details('Timeline'),
  [Kind.Timeline_New_Comment]: details('Timeline'),
  [Kind.Timeline_New_Attachment]: details('Timeline'),
  [Kind.Timeline_New_Attachmen]: details('Timeline'),
  [Kind.Quotation_Countered]: orders,
  [Kind.Quotation_Sent]: quotation,
  [Kind.Quotation_Updated]: quotation,
  [Kind.Quotation_Savefee]: quotation,
  [Kind.RFQ_Interested]: quotations,
  [Kind.Order_Confirmed]: order,
  [Kind.Order_Updated]: order,
  [Kind.Order_Checkout]: order,
  [Kind.Company_Registration_Failed]: registration,
  [Kind.Supplier_Registration_Verified]: supplyHome,
  [Kind.Buyer_Registration_Verified]: supplyHome,
  [Kind.Ship_Supply_Accept_Quotation_Verified]: supply,
  [Kind.Ship_Supply_Enquiry_Verified]: supply,
  [Kind.Ship_Supply_Quotation_Verified]: supply,
  [Kind.Ship_Supply_start_order]: supply,
  [Kind.MS_Site_ms_enquiry_paid]: service,
  [Kind.MS_Site_ms_enquiry_quoted]: service,
  [Kind.MS_Site_ms_enquiry_closed]: service,
  [Kind.MS_Site_ms_enquiry_completed]: service,
}

const texts: Record<string, string> = {
  [Kind.Quotation_Appointed]: 'notification_NotificationDetailScreen_ViewNow_label',
  [Kind.Quotation_Countered]: 'notification_NotificationDetailScreen_ViewOrder_label',
  [Kind.RFQ_Interested]: 'notification_NotificationDetailScreen_ViewQuotation_label',
}

/** What the button under a notification says and opens; nothing for one that only tells. */
export function targetOf({ bizType = '', extras }: Pick<Notification, 'bizType' | 'extras'>) {
  if (!extras) return undefined
  if (bizType === Kind.Quotation_Closed) return { text: HOME, open: NavigationService.popToTop }
  const route = targets[bizType]?.(extras)
  return (
    route && {
      text: texts[bizType] ?? VIEW_DETAILS,
      open: () => NavigationService.navigate(...(route as [string, object?])),
    }
  )
}
