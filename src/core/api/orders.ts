import { send, silent, withIds } from '@/core/api/calls'
import { paths } from '@/core/settings/ApiEndpoints'
import { currentUser } from '@/core/user/currentUser'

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
