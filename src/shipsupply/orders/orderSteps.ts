import { ask } from '@/components/overlay/Dialog'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { RoleType } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { sendStep } from '@/kit/sending/sent'
import { OrderApi } from '../api/OrderApi'
import { orderWords } from './orderStatus'
import type { OrderRecord } from './records'

export const chatAboutOrder = ({ id: orderId }: Pick<OrderRecord, 'id'>) =>
  NavigationService.navigate('ShipSupplyChatScreen', { orderId })

/** As the pages that all lines share call it. */
const stageOf = (status: string) =>
  status === 'COMPLETED' ? 'Z' : status === 'DELIVERING' || status.startsWith('SHIPPED') ? 'V' : 'A'

/** What the supplier has reported of the delivery, with his papers. */
export function followShipment({ id: quotationId, matchId: rfqId, orderNo: rfqNo, status }: OrderRecord) {
  const record = { role: 'SS', roleType: RoleType.Buyer, rfqId, rfqNo, quotationId }
  NavigationService.navigate('orderManagementDetails', {
    PARAMS_DATA: { ...record, orderStatus: stageOf(status) },
    PARAMS_TAB_SELECTED: 'Timeline',
  })
}

/** Asks first: the supplier is done with it then. Answers whether it was sent: taken or not, the order may have changed. */
export async function confirmReceipt({ id, orderNo }: { id: string; orderNo?: string }) {
  const title = translate('SS_order_receipt_question')
  if (!(await ask({ title, message: orderNo, yes: translate('SS_order_confirm_receipt') }))) return false
  const isTaken = await sendStep(() => OrderApi.confirmSupplyDelivery(id), {
    thing: `receipt ${id}`,
    find: async () => orderWords((await OrderApi.getOrderDetail(id)).data?.status)?.tab === 'APP_COMPLETED',
  })
  if (isTaken) Toast.success(translate('SS_order_received'))
  return true
}
