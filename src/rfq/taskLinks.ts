import { OrderStatus, PAYMENT_PAGE_TYPE } from '@/core/api/rfqCodes'
import type { RouteLink } from '@/core/navigation/AppRoutes'
import { type Role, RoleType } from '@/core/roles/roles'

// Where the tasks of the home screen lead.

/** Those alone have a sub-category, and the pages that all lines share. Everything else opens the line's own. */
export const isGeneral = ({ subCategory }: RequestTask) => Boolean(subCategory)

/** A record has its id under this name, or as `id` alone. */
export const idOf = (task: { id?: unknown; [name: string]: unknown }, name: string) =>
  String(task[name] ?? task.id ?? '')

/** A request that waits for its buyer, as all lines send it. */
export interface RequestTask {
  /** Of the quotation that was accepted, else the newest. */
  id?: string
  rfqId?: string
  rfqNo?: string
  subCategory?: string
  quotationCount?: number
}

export const toOffers = (
  line: Role,
  { rfqId, rfqNo, subCategory, quotationCount = 0 }: RequestTask,
): RouteLink => [
  'quotationList',
  {
    RfqNo: rfqNo,
    QuotationCount: quotationCount,
    Data: {
      role: line,
      roleType: RoleType.Buyer,
      rfqId,
      rfqNo,
      subCategory,
      orderStatus: OrderStatus.Open.status,
    },
  },
]

/** There a service is confirmed. */
export const toConfirmed = (line: Role): RouteLink => [
  'orderManagement',
  { Role: line, RoleType: RoleType.Buyer, PageIndex: OrderStatus.Confirmed },
]

export const toPayment = ({ id = '' }: RequestTask): RouteLink => [
  'TransactionRFQDetailScreen',
  { id, type: PAYMENT_PAGE_TYPE.RFQ },
]
