import type { OrderForm, OrderPrice } from '@/shipsupply/order/records'
import { addDeal, type Party } from '../../market/deals'
import { tell } from '../../market/notices'
import { pricedLine } from '../catalogue/cart'
import { priceById } from '../catalogue/goods'
import { dollarsOf, type Order, type Terms, type Wanted } from './records'

interface Sample {
  place: number
  time: number
}

/** Each store gets an order of its own, which is paid by itself. */
export function place(buyer: Party, form: OrderForm, price: OrderPrice, sample?: Sample): Order[] {
  const { boardShip, shoreAddress, deliveryPort: portName, deliveryPortId: portId } = form
  const { currency } = price
  return price.orderList.map((ofStore) => {
    const lines = form.productList.filter(
      ({ priceId }) => priceById.get(priceId)?.good.store.id === ofStore.storeId,
    )
    const wanted: Wanted = {
      channel: 'Purchase',
      deliverTo: form.deliverTo,
      delivery: boardShip ?? shoreAddress ?? {},
      portId,
      portName,
      remarks: form.remarks,
      lines,
    }
    const terms: Terms = {
      payment: 'due',
      price: { ...ofStore, currency },
      unitPrices: lines.map(
        ({ priceId, quantity }) => pricedLine(currency, priceId, quantity, portId)?.unitPrice ?? 0,
      ),
      totalQuotationAmount: dollarsOf({ currency, amount: ofStore.grandTotalAmount }),
    }
    const shared = { status: 'A', buyer, isSample: sample !== undefined }
    const at = (offset: number) => (sample ? sample.place + offset : undefined)
    const request = addDeal(
      'SS',
      { ...shared, kind: 'shipsupply.enquiry', details: wanted, place: at(0) },
      sample?.time,
    )
    const order = addDeal(
      'SS',
      {
        ...shared,
        kind: 'shipsupply.order',
        no: request.no,
        requestId: request.id,
        place: at(1),
        seller: { companyId: ofStore.companyId },
        details: terms,
      },
      sample?.time,
    )
    tell(order, 'seller', 'Quotation_Countered', 'order')
    tell(order, 'buyer', 'Ship_Supply_start_order', 'order')
    return order
  })
}
