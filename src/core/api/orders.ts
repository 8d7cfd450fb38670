import { send, silent, wholeList, withIds } from '@/core/api/calls'
import { paths } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'
import type { TimelineEntry } from './rfq'

/** A row of the order lists. The rest of an order is on its own page. */
export interface ListedCompanyOrder {
  id: string
  /** The other side, and its logo. */
  company: string
  companySource?: string
  /** What was ordered. */
  items?: { name?: string; qty?: number }[]
  amount?: number
  createdDate?: string
}

export interface OrderPage<Row = ListedCompanyOrder> {
  list?: Row[]
  total?: number
}

/** A buyer's orders by the user's id, a seller's by the company's. */
export const getSupplierOrderList = (
  offset: number,
  limit: number,
  productType: string,
  status: string,
  id: string,
  isBuyer?: boolean,
) => {
  const owner = isBuyer ? { userId: id, isBuyer: true } : { companyId: id }
  const parameters = { offset, limit, productType, status, ...owner }
  return send<OrderPage>(paths.supplierOrderList, { parameters, loading: false })
}

/** What to search the accounts of port agencies for, and ships on sale. Without an answer there is nothing to suggest. */
export async function fastSearchPdaOrFda(keyword: string) {
  const { data = [] } = await send<string[]>(paths.fastSearchPdaOrFda, { keyword }, silent)
  return data
}

/** An order as the order summary knows it. */
export interface SummarizedOrder {
  list?: { id: string; name: string; imageUrl?: string; uom?: string; qty: number; price?: number }[]
  additionals?: { costType: string; amount: number }[]
  companyId?: string
  companyName?: string
  logoUrl?: string
  productAmount?: string
  totalAmount?: string
  address?: string
  remarks?: string
}

export const getOrderDetail = (orderId: string, isBuyer: boolean) =>
  send<SummarizedOrder>(
    withIds(paths.supplierOrderDetail, orderId, currentUser.userInformation.userId),
    isBuyer ? { ...silent, parameters: { isBuyer } } : silent,
  )

/** What has happened to it, oldest first. */
export const getSupplierOrderTimeline = (orderId: string) =>
  wholeList(send<TimelineEntry[]>(withIds(paths.supplierOrderTimeline, orderId), silent))
