import type { StatusTagProps } from '@/kit/record/StatusTag'
import type { SupplyOrderStatus } from '../order/records'
import type { OrderCounter, OrderRecord } from './records'

export type OrderTab =
  'WAIT_FOR_SHIPMENT' | 'PAID_PENDING_CONFIRM' | 'DELIVERING' | 'APP_COMPLETED' | 'APP_ALL'

interface TabWords {
  tab: OrderTab
  title: string
  counter: OrderCounter
  /** What can be done there; keys. */
  tips?: string[]
}

/** Under which the buyer finds the orders, from left to right. */
export const SupplyOrderTab: readonly TabWords[] = [
  {
    tab: 'WAIT_FOR_SHIPMENT',
    title: 'SS_order_list_unpaid',
    counter: 'WAIT_FOR_SHIPMENT',
    tips: ['SS_order_tip_chat', 'SS_order_tip_pay'],
  },
  { tab: 'PAID_PENDING_CONFIRM', title: 'SS_order_list_Confirming_payment', counter: 'PAID_PENDING_CONFIRM' },
  {
    tab: 'DELIVERING',
    title: 'SS_order_list_to_be_delivered',
    counter: 'DELIVERING',
    tips: ['SS_order_tip_chat2'],
  },
  {
    tab: 'APP_COMPLETED',
    title: 'SS_order_list_completed',
    counter: 'COMPLETED',
    tips: ['SS_order_write_review'],
  },
  { tab: 'APP_ALL', title: 'SS_order_list_all', counter: 'ALL' },
]

export type NextStep = 'pay' | 'receive' | 'review'

interface OrderStatusWords extends Pick<StatusTagProps, 'state' | 'isUrgent'> {
  /** The key of what it is called. */
  name: string
  tab: OrderTab
  /** What the buyer does next. Left out: it is somebody else's turn. */
  next?: NextStep
  /** There is a delivery to follow. */
  hasShipment?: boolean
}

const toPay = { next: 'pay', isUrgent: true } as const
const followed = { hasShipment: true } as const

/** All that a buyer's order can be, and whose turn it is then. */
const STATUSES: Record<SupplyOrderStatus, OrderStatusWords> = {
  WAIT_FOR_SHIPMENT: { name: 'SS_order_list_unpaid', tab: 'WAIT_FOR_SHIPMENT', ...toPay },
  PAYMENT_REJECTED: { name: 'SS_order_payment_refused', tab: 'WAIT_FOR_SHIPMENT', ...toPay },
  PENDING_CUSTOMER_CONFIRMED: {
    name: 'SS_order_list_PENDING_CUSTOMER_CONFIRMED',
    tab: 'WAIT_FOR_SHIPMENT',
  },
  CUSTOMER_CONFIRMED: { name: 'SS_order_list_CUSTOMER_CONFIRMED', tab: 'WAIT_FOR_SHIPMENT' },
  PENDING_COD_APPROVAL: { name: 'SS_order_list_PENDING_COD_APPROVAL', tab: 'PAID_PENDING_CONFIRM' },
  PAID_PENDING_CONFIRM: { name: 'SS_order_list_Confirming_payment', tab: 'PAID_PENDING_CONFIRM' },
  SHIPPED_UNPAID: {
    name: 'SS_order_list_SHIPPED_UNPAID',
    tab: 'PAID_PENDING_CONFIRM',
    ...toPay,
    ...followed,
  },
  SHIPPED_PENDING_APPROVAL: {
    name: 'SS_order_list_SHIPPED_PENDING_APPROVAL',
    tab: 'PAID_PENDING_CONFIRM',
    ...followed,
  },
  SHIPPED_REJECTED: {
    name: 'SS_order_list_SHIPPED_REJECTED',
    tab: 'PAID_PENDING_CONFIRM',
    ...toPay,
    ...followed,
  },
  PAID: { name: 'SS_order_list_pending_shipment', tab: 'DELIVERING', ...followed },
  DELIVERING: { name: 'SS_order_list_deliverying', tab: 'DELIVERING', next: 'receive', ...followed },
  COMPLETED: { name: 'SS_order_list_completed', tab: 'APP_COMPLETED', next: 'review', state: 'done' },
}

/** Servers write it in either case, and may know more than these. */
export const orderWords = (status = ''): OrderStatusWords | undefined =>
  Object.entries(STATUSES).find(([code]) => code === status.toUpperCase())?.[1]

/** An order is reviewed once. */
export function nextStepOf({ status, allowableReview }: Pick<OrderRecord, 'status' | 'allowableReview'>) {
  const next = orderWords(status)?.next
  return next === 'review' && !allowableReview ? undefined : next
}

/** It waits for the buyer's money. Whoever pays on delivery owes nothing before that. */
export const isToPay = (status?: string) => orderWords(status)?.next === 'pay'
