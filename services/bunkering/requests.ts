import { BunkeringRfqForm } from '@/bunkering/requestForm'
import { type Field, itemsOf } from '../market/request/groups'
import type { RequestLine } from '../market/request/lines'
import { priced } from '../market/request/quotations/priced'
import { groupOf, linesOf } from '../market/request/quotations/says'

const FUEL: Field[] = [
  ['grade', 'BU_quoting_details_grad'],
  ['minQty', 'BU_minimum_quantity'],
  ['maxQty', 'BU_maximum_quantity'],
]

/** Its records are its own. The pages that all lines share read them too. */
export const requests: RequestLine = {
  form: () => BunkeringRfqForm,
  groups: (request, say) => [
    groupOf(
      'Fuel_Details',
      linesOf(request).map((line) => itemsOf(line, FUEL, say)),
    ),
  ],
  quotation: priced(linesOf, FUEL),
  closesCompleted: true,
}
