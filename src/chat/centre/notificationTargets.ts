import type { PushMessage } from '@/core/api/notifications'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { NavigationService } from '@/core/navigation/NavigationService'
import { RoleType, roleTypeInLine } from '@/core/roles/roles'
import { currentUser } from '@/core/user/currentUser'
import { type NotificationTarget, targetInLine } from '../lines'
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
  /** The reader's side of the deal. */
  roleType?: RoleType
}

export interface Notification extends PushMessage {
  bizType?: string
  extras?: NotificationExtras
  isRead?: boolean
}

const VIEW_DETAILS = 'notification_NotificationDetailScreen_ViewDetails_label'
const HOME = 'notification_NotificationDetailScreen_Home_label'

/** Only one side of a deal gets these: a company may buy today and sell tomorrow. */
const readers: Partial<Record<string, RoleType>> = {
  [Kind.RFQ_New_Public]: RoleType.Seller,
  [Kind.RFQ_New_Private]: RoleType.Seller,
  [Kind.Quotation_Appointed]: RoleType.Seller,
  [Kind.Order_Checkout]: RoleType.Seller,
  [Kind.Order_Confirmed]: RoleType.Seller,
  [Kind.RFQ_Interested]: RoleType.Buyer,
  [Kind.RFQ_Expired]: RoleType.Buyer,
  [Kind.Quotation_Sent]: RoleType.Buyer,
  [Kind.Quotation_Updated]: RoleType.Buyer,
}

/** Where a notification leaves the side open, the kind of company decides. Who has none only buys. */
const sideOf = ({ roleType, categoryCode = '' }: NotificationExtras) =>
  roleType ?? roleTypeInLine(currentUser.userInformation, categoryCode) ?? RoleType.Buyer

const requestOf = (extras: NotificationExtras) => ({
  role: extras.categoryCode,
  roleType: sideOf(extras),
  rfqNo: extras.rfqNo,
  rfqId: extras.rfqId,
  quotationId: extras.quotationId,
  subCategory: extras.subCategoryCode,
  orderStatus: extras.orderStatus,
  quotationStatus: extras.quotationStatus,
})

export const details =
  (tab: 'RFQ' | 'Quotation' | 'Timeline') =>
  (extras: NotificationExtras): RouteLink => [
    'orderManagementDetails',
    { PARAMS_DATA: requestOf(extras), PARAMS_TAB_SELECTED: tab },
  ]

export const quotation = (extras: NotificationExtras): RouteLink => [
  'quotation',
  { QuotationId: extras.quotationId, Data: requestOf(extras) },
]

const quotations = (extras: NotificationExtras): RouteLink => [
  'quotationList',
  { RfqNo: extras.rfqNo, QuotationCount: extras.quotationCount ?? 0, Data: requestOf(extras) },
]

const orders = (extras: NotificationExtras): RouteLink => [
  'orderManagement',
  { Role: extras.categoryCode, RoleType: sideOf(extras) },
]

const registration = (): RouteLink => ['SelectBusinessType', { param: 'fromNotification' }]

/** General requests, and what belongs to no line of business; the lines say the rest. */
const targets: Record<string, NotificationTarget | undefined> = {
  [Kind.RFQ_New_Public]: details('RFQ'),
  [Kind.RFQ_New_Private]: details('RFQ'),
  [Kind.RFQ_Expired]: details('RFQ'),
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
  [Kind.Company_Registration_Failed]: registration,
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
  // Who has no business yet only buys.
  const reader = currentUser.userInformation.bizType ? readers[bizType] : undefined
  const roleType = extras.roleType ?? reader
  const link = (targets[bizType] ?? targetInLine(bizType))?.({ ...extras, roleType })
  return (
    link && {
      text: texts[bizType] ?? VIEW_DETAILS,
      open: () => NavigationService.open(link),
    }
  )
}
