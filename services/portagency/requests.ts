/*
 * Tells the market how a port call is requested, quoted and followed up. The form and groups
 * describe the request, `quotation` and `offer` the estimate, and `task` derives from bid and
 * order how far the call has come.
 */
import { BizType } from '@/chat/ChatConstants'
import { DeliveryStatus } from '@/core/api/rfqCodes'
import { PortAgencyRfqForm } from '@/portagency/requestForm'
import { kinds, listedRow } from '../market/kinds'
import { priceOf } from '../market/orders'
import { type Field, itemsOf } from '../market/request/groups'
import type { RequestLine } from '../market/request/lines'
import { groupOf, linesOf } from '../market/request/quotations/says'
import { quotation } from './quotation'

const CARGO: Field[] = [
  ['cargoType', 'lang_Cargo_Type'],
  ['quantity', 'lang_quantity'],
  ['unit', 'createrfq_common_unit'],
  ['terminal', 'lang_text_terminal'],
  ['remarks', 'lang_remarks'],
]

export const requests: RequestLine = {
  form: () => PortAgencyRfqForm,
  groups(request, say) {
    // One group holds all cargoes, with the purposes as flags beside them. An operation other than
    // the two exact words leaves both flags false.
    const cargoes = linesOf(request).map((cargo) => itemsOf(cargo, CARGO, say))
    const purpose = {
      loading: request.cargoOperation === 'Loading',
      discharging: request.cargoOperation === 'Discharging',
      ownersMatter: Boolean(request.ownerMatter),
    }
    return [groupOf('Purpose_of_Call', cargoes, purpose)]
  },
  vesselMayFollow: true,
  chat: { bizType: BizType.PORT_AGENCY, withDesk: true },
  quotation,
  total: 'usdTotal',
  offer: {
    portExpenseItem: [{ title: 'Port Dues', pdaUsd: 4200, pdaLocal: 4200 }],
    currency: 'USD',
    rate: 1,
    usdTotal: 4200,
    localTotal: 4200,
  },
  closesCompleted: true,
  // The order of the checks matters: no order yet gives “O”, an order with something owed “A” with
  // the bid's total, and only then does the delivery status decide on “V”. Any other order gives
  // `undefined`, so it has no task.
  task(_, bid, order) {
    if (!order) return { status: 'O' }
    if (kinds[order.kind]?.owed?.(order)) return { status: 'A', totalAmount: priceOf(bid) }
    const isDone = listedRow(order).deliveryStatus === DeliveryStatus.PendingAppointed
    return isDone
      ? { status: 'V', finalActualAmount: priceOf(bid), actualPaidAmount: priceOf(bid) }
      : undefined
  },
}
