import { BizType } from '@/chat/ChatConstants'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import { ShipSupplyRfqForm } from '@/shipsupply/requestForm'
import { kinds } from '../../market/kinds'
import { priceOf } from '../../market/orders'
import { itemsOf } from '../../market/request/groups'
import type { RequestLine } from '../../market/request/lines'
import { groupOf, linesOf } from '../../market/request/quotations/says'
import { PRODUCT, quotation } from '../quotation'

/** Requests of the shop name an address besides, and orders the buyer's own reference. */
const FIELDS: FieldConfig[] = ShipSupplyRfqForm.flatMap((field) =>
  field.destKey === 'contactNo'
    ? [
        field,
        { component: 'TextInputItem', label: 'lang_Email', destKey: 'contactEmail' },
        { component: 'TextInputItem', label: 'SS_Purchase_Order', destKey: 'purchaseOrder' },
      ]
    : field,
)

export const requests: RequestLine = {
  form: () => FIELDS,
  groups(request, say) {
    const products = linesOf(request).map((line) => ({
      name: line.productName,
      content: itemsOf(line, PRODUCT, say),
    }))
    return [
      groupOf('Product_Information', products, { isViewAttachment: Boolean(request.attachment?.length) }),
    ]
  },
  chat: { bizType: BizType.SUPPLY },
  quotation,
  offer: {
    productList: [
      { unitPrice: 310, totalPrice: 1240 },
      { unitPrice: 28, totalPrice: 560 },
    ],
    totalQuotationAmount: 1800,
  },
  ships: true,
  task(request, bid, order) {
    if (order && !kinds[order.kind]?.owed?.(order)) return
    return {
      quotationId: bid.no,
      orderStatus: order ? 'Unpaid' : 'Received_Quotation',
      // Of a list that was sent, the supplier has named the products.
      skus: Math.max(linesOf(request).length, linesOf(bid.details).length),
      grandTotalAmount: priceOf(bid),
    }
  },
}
