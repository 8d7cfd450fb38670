/*
 * Checks the money of endorsements and of cash: the currency, the fee of the provider, a balance,
 * and a price that must be the current one. The tests on endorsements start from a sample order
 * that is accepted but unpaid, and read it again after each payment. The one on cash places its
 * own orders.
 */
import { PAYPAL_URL } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import { paths as money } from '@/finance/endpoints'
import { paths } from '@/marineservices/endpoints'
import type { ServiceOrder } from '@/marineservices/orders/records'
import { callerFor, signedIn } from '../../../tests/marketCalls'
import { services } from '../../app'
import { type Deal, dealsOf, findDeal } from '../../market/deals'
import { direct } from '../../market/steps'
import { Method, receipts } from '../../money/paying'
import { resetRecords } from '../../records/lists'
import type { Wanted } from './records'

beforeEach(resetRecords)

test('an endorsement is paid in Singapore dollars, and its seller gets US dollars', async () => {
  const buyer = signedIn('buyer')
  // The samples of endorsements count from 651, so 653 is the third of the first account: quoted
  // and accepted, and not yet paid.
  const rfqId = dealsOf<Wanted>('marineservices.request').find(({ no }) => no === 'MS000653')?.id
  const { details }: ServiceOrder = (await buyer.post(paths.getOrderDetailNew, { rfqId })).data
  const feeAmount = details.paymentInfo?.totalAmount ?? 0
  const payIn = (currency: string) =>
    buyer.post(addressOf(money.payMsQuotation), {
      source: 'MS',
      quotationId: details.finalSupplierInfo?.quotationId,
      feeAmount,
      currency,
      paymentType: 'T_T',
      attachments: [],
    })
  // So many US dollars are another sum.
  await payIn('USD')
  // The same figure counts only in the currency of the order, so this is the payment that is
  // taken.
  await payIn('SGD')
  // A Singapore dollar is reckoned at 74.07 US cents: 360 of them make 26665.2, rounded to 26665
  // cents.
  expect(receipts[0]?.cents).toBe(Math.round(feeAmount * 74.07))
})

test('the total of an order is all that its buyer has paid: with a balance, and what the provider has taken', async () => {
  const buyer = signedIn('buyer')
  const rfqId = dealsOf<Wanted>('marineservices.request').find(({ no }) => no === 'MS000653')?.id
  const read = async () => {
    const { data }: { data: ServiceOrder } = await buyer.post(paths.getOrderDetailNew, { rfqId })
    return { ...data.details.paymentInfo, quotationId: data.details.finalSupplierInfo?.quotationId }
  }
  // Reads the order anew each time, because the payment has to name its quotation and its
  // currency.
  const payAtProvider = async (feeAmount = 0) => {
    const { quotationId, currency } = await read()
    const payment = { source: 'MS', quotationId, feeAmount, currency, paymentType: Method.paypal }
    const { data } = await buyer.post(addressOf(money.payMsQuotation), payment)
    const { thirdPayOrderId } = data
    const headers = { 'content-type': 'application/x-www-form-urlencoded' }
    await services.request(PAYPAL_URL + thirdPayOrderId, { method: 'POST', headers, body: 'choice=pay' })
    await buyer.post(addressOf(money.paypalConfirm), { thirdPayOrderId })
  }
  const { totalAmount, quotationId } = await read()
  // The order costs 360. At 4.4 % the provider adds 15.84, and 375.84 is what the buyer has paid.
  await payAtProvider(totalAmount)
  // 4.4 %, as the payment page reckons in the currency of the order.
  expect(await read()).toMatchObject({ currency: 'SGD', downCharge: 15.84, totalAmount: 375.84 })
  const order = findDeal(quotationId) as Deal
  // The courier is added when the work is finished, which leaves a balance of 160.
  direct(order, 'finish', { extra: { serviceName: 'Courier', actualCost: 160 } })
  await payAtProvider((await read()).payRemainingBalance)
  // The cost is 360 + 160 = 520. The balance bears a fee of its own, 160 × 0.044 = 7.04, so the
  // total is 520 + 15.84 + 7.04 = 542.88.
  expect(await read()).toMatchObject({ actualCost: 520, finalCharge: 7.04, totalAmount: 542.88 })
})

test('cash is ordered by users, at the price of now', async () => {
  const { data: amounts } = await callerFor().get(paths.cashAmount)
  // The category of the service is what makes this an order of cash; the empty serviceId plays no
  // part in it.
  const order = (caller: ReturnType<typeof callerFor>, serviceFee: number) =>
    caller.post(paths.creacteRfq, {
      orderType: 3,
      deviceId: 'phone-1',
      platform: 'MOBILE',
      channel: 'HRB',
      details: {
        serviceInfos: [{ serviceId: '', serviceCategory: 'CTM' }],
        supplierInfos: [],
        attachments: [],
        orderInfo: { ctmLocation: 'BERTH' },
        contactInfo: { contactNoCountry: '65', contactNoCode2d: 'SG' },
        paymentInfo: { subTotal: amounts[0].cashAmount, serviceFee },
      },
    })
  const { flatFee } = amounts[0]
  // A fee that is one short matches no amount on offer, and the order is refused.
  expect((await order(signedIn('buyer'), flatFee - 1)).errorCode).toBe(1001)
  const rfqId = (await order(signedIn('buyer'), flatFee)).data.realRfqId
  const { data } = await signedIn('buyer').post(paths.getOrderDetailNew, { rfqId })
  expect(data.status).toBe('Unpaid')
  // A guest gets no order, even at the right price.
  expect((await order(callerFor(), flatFee)).data).toBeFalsy()
})
