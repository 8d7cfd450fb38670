import { PAYPAL_URL } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { paths } from '@/finance/endpoints'
import { paths as shipsupplyPaths } from '@/shipsupply/endpoints'
import { signedIn } from '../../../tests/marketCalls'
import { services } from '../../app'
import { deals } from '../../market/deals'
import { userNamed } from '../../market/parties'
import { direct } from '../../market/steps'
import { balance, cashOf } from '../../money/books'
import { resetRecords } from '../../records/lists'
import { agreedFor, type Order, statusOf } from './records'

beforeEach(resetRecords)

const buyer = signedIn('buyer')

function unpaidOrder() {
  const { id } = userNamed('buyer')
  const isUnpaid = (order: Order) => order.status === 'A' && statusOf(order) === 'WAIT_FOR_SHIPMENT'
  const found = deals.find(
    (deal) => deal.kind === 'shipsupply.order' && deal.buyer?.userId === id && isUnpaid(deal as Order),
  )
  if (!found) throw new Error('No sample waits for its payment')
  return found as Order
}

test('a refused payment goes back, and the next one reaches the store once', async () => {
  const order = unpaidOrder()
  const { amount, currency } = agreedFor(order)
  const sum = { feeAmount: amount, currency }
  const pay = (paymentType: string) =>
    buyer.post(addressOf(paths.payQuotaion), { quotationId: order.id, paymentType, ...sum })
  const received = () => balance(cashOf(order.seller?.companyId ?? ''))
  const before = received()

  const { thirdPayOrderId } = (await pay('PAYPAL')).data
  const headers = { 'content-type': 'application/x-www-form-urlencoded' }
  await services.request(PAYPAL_URL + thirdPayOrderId, { method: 'POST', headers, body: 'choice=pay' })
  // The phone has not told of it yet.
  const onDelivery = { salesOrderId: order.id, paymentType: 'COD', ...sum }
  expect((await buyer.post(addressOf(shipsupplyPaths.payOrder), onDelivery)).errorMessage).toMatch(
    /paid with PayPal/,
  )
  await buyer.post(addressOf(paths.paypalConfirm), { thirdPayOrderId })
  expect(received()).toBe(before + amount * 100)

  direct(order, 'refusePayment')
  expect(received()).toBe(before)
  expect((await pay('PAYPAL')).data.thirdPayOrderId).not.toBe(thirdPayOrderId)
  expect((await pay('T_T')).errorCode).toBe(0)
  expect(received()).toBe(before + amount * 100)
})
