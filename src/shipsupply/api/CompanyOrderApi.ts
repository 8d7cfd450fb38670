import { readAs, send, silent } from '@/core/api/calls'
import { currentUser } from '@/core/user/currentUser'
import type { CompanyOrder, FreightQuote, FreightRequest } from '../companyorders/records'
import { paths } from '../endpoints'

const userId = () => currentUser.userInformation.userId

/** The operator's servers know an order by the one of its ids that has so many characters. */
const ID_LENGTH = 12

export const idOf = ({ id, orderId = id }: Pick<CompanyOrder, 'id' | 'orderId'>) =>
  id.length === ID_LENGTH ? id : orderId

/** It may come without its lines. */
type WrittenOrder = Omit<CompanyOrder, 'transactionItems'> & Partial<CompanyOrder>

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
      ({ transactionItems = [], ...order }): CompanyOrder => ({ ...order, transactionItems }),
    ),
  doConfirmOrder: (orderId: string) => send(paths.confirmOrder, { orderId, userId: userId() }),
  /** "REJ" rejects, "FIN" finishes. */
  rejectTransaction: (order: CompanyOrder, status: 'REJ' | 'FIN') => {
    const { companyId } = currentUser.userInformation
    return send(paths.rejectTransaction, { companyId, id: idOf(order), status })
  },
  getFreight: (request: FreightRequest) => send<FreightQuote>(paths.getFreight, request),
  editTransactionInfo: (transaction: object) => send(paths.editTransactionInfo, transaction),
  submitPickupInfo: (orderId: string, pickup: Pickup) =>
    send(paths.submitPickupInfo, { ...pickup, orderId, userId: userId() }),
  submitDeliveryInfo: (orderId: string, delivery: Delivery) =>
    send(paths.submitDeliveryInfo, { ...delivery, orderId, userId: userId() }),
}
