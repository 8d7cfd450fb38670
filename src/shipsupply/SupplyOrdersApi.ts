import { business, pathOf } from '@/core/api/calls'
import { getSupplierOrderList, type OrderPage } from '@/core/api/orders'
import * as paths from './endpoints'

export interface OrderCost {
  costType: string
  amount: number
}

export interface SupplyOrder {
  list: Record<string, unknown>[]
  additionals: OrderCost[]
  companyId: string
  companyName: string
  logoUrl: string
  productAmount: string
  totalAmount: string
  address: string
  remarks: string
}

export interface Sender {
  senderContactName: string
  senderEmailAddress: string
  senderPhoneCountryCode: number
  senderPhoneNumber: number
  senderCountryName: string
  senderCountryCode: string
  senderCity: string
  senderState: string
  senderPostCode: string
  senderAddress: string
  senderAddress2?: string
  senderAddress3?: string
}

/** An order that a seller prices, a buyer confirms, and either side finishes. */
export interface TransactionOrder extends Partial<Sender> {
  id: string
  orderId?: string
  /** "NW", "PD", "CMD", "PAING", "PAD", "DEL", "FIN", "REJ" or "CXD". */
  status: string
  companyId: string
  companyName: string
  logoUrl: string
  avatar?: string
  transactionItems: {
    id: string
    name: string
    imageUrl: string
    uom: string
    qty: number
    price: number
    subtotal: number
  }[]
  productTotal: number
  freight: number
  additionals: OrderCost[]
  amount: number
  paymentMethod: string
  paymentDescription?: string
  deliveryType?: string
  /** "HRB" when the platform can deliver, "MYSELF" when the seller can. */
  deliveryList: string[]
  isHrbDelivery: 0 | 1
  deliveryCompany?: string
  wayBillNumber?: string
  logisticsId?: string
  packingCompany?: string
  /** The packages. */
  map?: Record<string, unknown>[]
  vesselName?: string
  portName?: string
  terminalName?: string
  eta?: string
  etd?: string
  remark?: string
  sellerRemark?: string
  rejectReason?: string
  /** The consignee, and what a seller's edit carries back unchanged. */
  [field: string]: unknown
}

export interface FreightRequest extends Sender {
  map: object[]
  packingCompany: string
  orderId: string
}

/** The page shows a refusal itself. */
const deciding = { errors: false }

export const SupplyOrdersApi = {
  getSupplierOrderList,
  getMyOrderList: (query: object, isBuyer: boolean) =>
    business.post<OrderPage<Record<string, unknown>>>(
      paths.getMyOrderList,
      { ...query, isBuyer },
      { loading: false },
    ),
  getOrderDetail: (orderId: string, userId: string, isBuyer?: boolean) => {
    const parameters = isBuyer ? { isBuyer } : undefined
    return business.get<SupplyOrder>(pathOf(paths.supplierOrderDetail, orderId, userId), { parameters })
  },
  getSupplierOrderTimeline: <Data = unknown>(orderId: string) =>
    business.get<Data>(pathOf(paths.supplierOrderTimeline, orderId)),

  getTransactionOrderDetail: (itemId: string, userId: string, isBuyer?: boolean) =>
    business.post<TransactionOrder>(isBuyer ? paths.orderDetailBuyer : paths.orderDetailSeller, {
      itemId,
      userId,
    }),
  doConfirmOrder: (orderId: string, userId: string) =>
    business.post(paths.confirmOrder, { orderId, userId }, deciding),
  /** "REJ" rejects, "FIN" finishes. */
  rejectTransaction: (form: { companyId: string; id: string; status: 'REJ' | 'FIN' }) =>
    business.post(paths.rejectTransaction, form, deciding),
  editTransactionInfo: (transaction: object) =>
    business.post(paths.editTransactionInfo, transaction, deciding),
  getFreight: (request: FreightRequest) =>
    business.post<{ freight: number; logisticsId: string }>(paths.getFreight, request, deciding),
  submitPickupInfo: (pickup: {
    pickupDate: number
    readyByTime: number
    closeTime: number
    orderId: string
    userId: string
  }) => business.post(paths.submitPickupInfo, pickup, deciding),
  submitDeliveryInfo: (delivery: {
    deliveryDate: number
    wayBillNumber: string
    orderId: string
    userId: string
  }) => business.post(paths.submitDeliveryInfo, delivery, deciding),
}
