import { BASE_URL, HRBMockURL } from '@/core/settings/ApiEndpoints'
import * as money from '@/finance/endpoints'
import * as paths from '@/marineservices/endpoints'
import type { ServiceOrder } from '@/marineservices/orders/records'
import { callerFor, signedIn } from '../../../tests/marketCalls'
import { dealsOf } from '../../market/deals'
import { userNamed } from '../../market/parties'
import { Method, pay, receipts } from '../../money/paying'
import { resetRecords } from '../../records/lists'
import type { Wanted } from './records'

beforeEach(resetRecords)

const at = (path: string) => `${HRBMockURL}${path}`

test('an endorsement is paid in Singapore dollars, and its seller gets US dollars', async () => {
  const buyer = signedIn('buyer')
  const rfqId = dealsOf<Wanted>('marineservices.request').find(({ no }) => no === 'MS000653')?.id
  const { details }: ServiceOrder = (await buyer.post(at(paths.getOrderDetailNew), { rfqId })).data
  const feeAmount = details.paymentInfo?.totalAmount ?? 0
  const payIn = (currency: string) =>
    buyer.post(`${BASE_URL}${money.payMsQuotation}`, {
      ...{ source: 'MS', quotationId: details.finalSupplierInfo?.quotationId, feeAmount, currency },
      ...{ paymentType: 'T_T', attachments: [] },
    })
  // So many US dollars are another sum.
  await payIn('USD')
  await payIn('SGD')
  expect(receipts[0]?.cents).toBe(Math.round(feeAmount * 74.07))
})

test('what the payment provider takes is told in the currency of the order, and is part of its total', async () => {
  const buyer = signedIn('buyer')
  const rfqId = dealsOf<Wanted>('marineservices.request').find(({ no }) => no === 'MS000653')?.id
  const read = async (): Promise<ServiceOrder> =>
    (await buyer.post(at(paths.getOrderDetailNew), { rfqId })).data
  const { details } = await read()
  // 4.4 % of 266.65 US dollars.
  pay(userNamed('buyer'), details.finalSupplierInfo?.quotationId, Method.paypal, { adminCharge: 11.73 })
  expect((await read()).details.paymentInfo).toMatchObject({
    ...{ currency: 'SGD', estimatedCost: 360, downCharge: 15.84, totalAmount: 375.84 },
  })
})

test('cash is ordered by users, at the price of now', async () => {
  const { data: amounts } = await callerFor().get(at(paths.cashAmount))
  const order = (caller: ReturnType<typeof callerFor>, serviceFee: number) =>
    caller.post(at(paths.creacteRfq), {
      ...{ orderType: 3, deviceId: 'phone-1', platform: 'MOBILE', channel: 'HRB' },
      details: {
        ...{ serviceInfos: [{ serviceId: '', serviceCategory: 'CTM' }], supplierInfos: [], attachments: [] },
        ...{ orderInfo: { ctmLocation: 'BERTH' }, contactInfo: {} },
        paymentInfo: { subTotal: amounts[0].cashAmount, serviceFee },
      },
    })
  const { flatFee } = amounts[0]
  expect((await order(signedIn('buyer'), flatFee - 1)).errorCode).toBe(1001)
  expect((await order(signedIn('buyer'), flatFee)).data.status).toBe('Unpaid')
  expect((await order(callerFor(), flatFee)).data).toBeFalsy()
})
