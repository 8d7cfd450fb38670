import type { OrderForm } from '@/shipsupply/order/records'
import { open } from '../../market/deals'
import { exampleFor } from '../../market/kinds'
import { companyNamed, userNamed } from '../../market/parties'
import { apply } from '../../market/steps'
import { DAY, HOUR } from '../../market/times'
import { turn } from '../../records/lists'
import { portAt } from '../../records/ports'
import { vessels } from '../../records/vessels'
import { goods } from '../catalogue/goods'
import { place } from './place'
import { priceOf } from './price'

const byTransfer = { paymentMethod: 'T_T' }

/** What has happened to an order: one for each of its statuses. */
const STORIES: [step: string, form?: object][][] = [
  [],
  [['payOnDelivery'], ['refusePayment']],
  [['payOnDelivery']],
  [['pay', byTransfer]],
  [['pay', byTransfer], ['check']],
  [['payOnDelivery'], ['check'], ['deliver']],
  [['payOnDelivery'], ['check'], ['deliver'], ['pay', byTransfer]],
  [['payOnDelivery'], ['check'], ['deliver'], ['pay', byTransfer], ['refusePayment']],
  [['pay', byTransfer], ['check'], ['deliver']],
  [['pay', byTransfer], ['check'], ['deliver'], ['confirm']],
]

/** Links and tests know them by their ids: the general requests begin the line. */
const FIRST = 6001

/** What the sample supplier sells in Singapore at a price. */
function linesFor(portId: string, index: number) {
  const seller = companyNamed('Tide')
  const sold = goods.flatMap((good) => {
    const price = good.prices.find(
      (row) => row.portId === portId && row.activeStatus === '1' && row.priceType === 'FIXED',
    )
    return price && good.store.company.id === seller ? [{ good, price }] : []
  })
  return [...Array(1 + (index % 3)).keys()].map((no) => {
    const { good, price } = turn(sold, index * 3 + no)
    return {
      no: no + 1,
      productId: good.id,
      priceId: price.id,
      quantity: 4 + ((index * 5 + no * 3) % 9),
      storeId: good.store.id,
      companyId: seller,
      storeName: good.store.name,
      name: good.name,
      gst: index % 2 ? (7 as const) : (0 as const),
      uom: price.uom,
    }
  })
}

function formFor(account: 'buyer' | 'both' | 'cargoOwner', index: number): OrderForm {
  const { id: deliveryPortId, name: deliveryPort } = portAt('SGSIN')
  const { name: contactPerson, email, phoneNumber, phoneDialingCode } = userNamed(account)
  const contact = { contactPerson, contactEmail: email }
  const number = { contactNo: phoneNumber, contactNoCountry: phoneDialingCode }
  const isAshore = index % 4 === 3
  const deliverTo = isAshore ? 'Onshore_Address' : 'Onboard_Ship'
  const ship = {
    vesselName: vessels[index]?.name_of_ship,
    shipLocation: 'AtBerth' as const,
    eta: Date.now() + 6 * DAY,
    etd: Date.now() + 8 * DAY,
  }
  const address = { address: '18 Jalan Samulun, Warehouse 3', postalCode: '629126' }
  return {
    deliverTo,
    deliveryType: deliverTo,
    deliveryPort,
    deliveryPortId,
    channel: 'Purchase',
    ...(isAshore
      ? { shoreAddress: { ...contact, ...number, ...address } }
      : { boardShip: { ...contact, ...number, ...ship } }),
    productList: linesFor(deliveryPortId, index),
    currency: 'USD',
    need2Pay: true,
  }
}

export function orderSamples() {
  let next = FIRST
  for (const account of ['buyer', 'both', 'cargoOwner'] as const)
    for (const [index, steps] of STORIES.entries()) {
      const form = formFor(account, index)
      const price = priceOf(form, form.currency)
      if (!price) throw new Error('A sample order has no price')
      let time = Date.now() - (steps.length + 1) * 7 * HOUR
      for (const order of place({ userId: userNamed(account).id }, form, price, { place: next, time })) {
        for (const [step, given] of steps) {
          time += 7 * HOUR
          apply(order, step, { ...exampleFor(order, step), ...given }, time)
        }
        // Only the latest is news to whoever signs in.
        if (steps.length > 1) for (const side of ['buyer', 'seller'] as const) open(order, side)
      }
      next += 2
    }
}
