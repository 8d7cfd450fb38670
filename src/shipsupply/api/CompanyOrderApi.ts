import { readAs, send, silent } from '@/core/api/calls'
import { currentUser } from '@/core/user/currentUser'
import type { CompanyOrder, FreightQuote, FreightRequest } from '../companyorders/records'
import { paths } from '../endpoints'

const userId = () => currentUser.userInformation.userId

/** It may come without its lines, and its ids need not be the one by which it was asked for. */
export interface WrittenOrder extends Omit<CompanyOrder, 'id' | 'ownId' | 'transactionItems'> {
  id?: string
  orderId?: string
  transactionItems?: CompanyOrder['transactionItems']
}

/** Of its two ids, its own is the one that has so many characters. */
const ID_LENGTH = 12

const readOrder =
  (itemId: string) =>
  ({ id, orderId = id, transactionItems = [], ...order }: WrittenOrder): CompanyOrder => ({
    ...order,
    transactionItems,
    id: itemId,
    ownId: (id?.length === ID_LENGTH ? id : orderId) ?? itemId,
  })

interface Pickup {
  pickupDate: number
  readyByTime: number
  closeTime: number
}

interface Delivery {
  deliveryDate: number
  wayBillNumber: string
}

/** Orders of what companies sell by themselves. */
export const CompanyOrderApi = {
  getTransactionOrderDetail: (itemId: string, isBuyer: boolean) =>
    readAs(
      send<WrittenOrder>(
        isBuyer ? paths.orderDetailBuyer : paths.orderDetailSeller,
        { itemId, userId: userId() },
        silent,
      ),
      readOrder(itemId),
    ),
  doConfirmOrder: (orderId: string) => send(paths.confirmOrder, { orderId, userId: userId() }),
  /** "REJ" rejects, "FIN" finishes. */
  rejectTransaction: ({ ownId: id }: CompanyOrder, status: 'REJ' | 'FIN') => {
    const { companyId } = currentUser.userInformation
    return send(paths.rejectTransaction, { companyId, id, status })
  },
  getFreight: (request: FreightRequest) => send<FreightQuote>(paths.getFreight, request),
  editTransactionInfo: (transaction: object) => send(paths.editTransactionInfo, transaction),
  submitPickupInfo: (orderId: string, pickup: Pickup) =>
    send(paths.submitPickupInfo, { ...pickup, orderId, userId: userId() }),
  submitDeliveryInfo: (orderId: string, delivery: Delivery) =>
    send(paths.submitDeliveryInfo, { ...delivery, orderId, userId: userId() }),
}
