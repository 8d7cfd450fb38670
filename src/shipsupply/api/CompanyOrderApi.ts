import { business, silent } from '@/core/api/calls'
import { currentUser } from '@/core/user/currentUser'
import type { FreightQuote, FreightRequest, TransactionOrder } from '../catalogueorders/records'
import * as paths from '../endpoints'

const userId = () => currentUser.userInformation.userId

/** The operator's servers know an order by the one of its ids that has so many characters. */
const ID_LENGTH = 12

export const idOf = ({ id, orderId = id }: Pick<TransactionOrder, 'id' | 'orderId'>) =>
  id.length === ID_LENGTH ? id : orderId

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
    business.post<TransactionOrder>(
      isBuyer ? paths.orderDetailBuyer : paths.orderDetailSeller,
      { itemId, userId: userId() },
      silent,
    ),
  doConfirmOrder: (orderId: string) => business.post(paths.confirmOrder, { orderId, userId: userId() }),
  /** "REJ" rejects, "FIN" finishes. */
  rejectTransaction: (order: TransactionOrder, status: 'REJ' | 'FIN') => {
    const { companyId } = currentUser.userInformation
    return business.post(paths.rejectTransaction, { companyId, id: idOf(order), status })
  },
  getFreight: (request: FreightRequest) => business.post<FreightQuote>(paths.getFreight, request),
  editTransactionInfo: (transaction: object) => business.post(paths.editTransactionInfo, transaction),
  submitPickupInfo: (orderId: string, pickup: Pickup) =>
    business.post(paths.submitPickupInfo, { ...pickup, orderId, userId: userId() }),
  submitDeliveryInfo: (orderId: string, delivery: Delivery) =>
    business.post(paths.submitDeliveryInfo, { ...delivery, orderId, userId: userId() }),
}
