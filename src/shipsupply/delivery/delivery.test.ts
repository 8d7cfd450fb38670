import { deals } from '@services/market/deals'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import { alerts } from '@/core/feedback/alerts'
import { quietly } from '@/core/request/quietly'
import { RoleType } from '@/core/roles/roles'
import { paths } from '@/core/settings/ApiEndpoints'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { SupplyDelivery } from './SupplyDelivery'

beforeAll(() => {
  startSignOn()
  resetRecords()
})

const { Buyer, Seller } = RoleType

const found = (rfqNo: string) => deals.find(({ no, requestId }) => no === rfqNo && requestId)

test.each([
  ['not paid', 'SS000004', Seller, {}],
  ['paid', 'SS000005', Seller, { supplierPage: 'DeliverySelfEstimated' }],
  ['paid', 'SS000005', Buyer, { supplierPage: 'DeliverySelfStatus' }],
  ['on its way', 'SS000006', Seller, { hrbPage: 'DeliveryHrbStatus' }],
])('an order that is %s, %s on side %s', async (_, rfqNo, side, page) => {
  await signInAs(side === Seller ? 'supplier' : 'buyer')
  const { id: quotationId = '', requestId: rfqId = '' } = found(rfqNo) ?? {}
  const { state } = new SupplyDelivery({ side, rfqId, quotationId })
  await state.load()
  const { hrbPage, supplierPage } = state.data ?? {}
  expect({ hrbPage, supplierPage }).toEqual(page)
})

test('a form that is being filled in stays where nobody can say how the delivery stands', async () => {
  await signInAs('supplier')
  const { id: quotationId = '', requestId: rfqId = '' } = found('SS000005') ?? {}
  const { state } = new SupplyDelivery({ side: Seller, rfqId, quotationId })
  await state.load()
  makeTrouble(paths.getLogisticsByLogisticsId, { cut: true })
  await quietly(state.load)
  expect(state.data).toMatchObject({ supplierPage: 'DeliverySelfEstimated' })
})

test('of two colleagues who report a delivery, the second one reads the number of the first', async () => {
  await signInAs('supplier')
  const { id: quotationId = '', requestId: rfqId = '' } = found('SS000005') ?? {}
  const [first, second] = ['TA-1', 'TA-2'].map((airwayBillNumber) => {
    const delivery = new SupplyDelivery({ side: Seller, rfqId, quotationId })
    delivery.waybill.set({ estDeliveryDate: new Date(2036, 4, 9), airwayBillNumber, desc: 'Own launch' })
    return delivery
  }) as [SupplyDelivery, SupplyDelivery]
  await Promise.all([first, second].map(({ state }) => state.load()))
  expect(await first.reportWaybill(first.waybill.record)).toBe(true)
  expect(await second.reportWaybill(second.waybill.record)).toBe(false)
  expect(second.state.data).toMatchObject({
    hrbPage: 'DeliveryHrbStatus',
    logistics: { airwayBillNumber: 'TA-1' },
  })
})

test('a corrected waybill that got lost has not arrived because there was one before', async () => {
  memory.isThere = false
  await signInAs('supplier')
  const { id: quotationId = '', requestId: rfqId = '' } = found('SS000006') ?? {}
  const { state, waybill, reportWaybill } = new SupplyDelivery({ side: Seller, rfqId, quotationId })
  await state.load()
  waybill.set({ estDeliveryDate: new Date(2036, 4, 9), airwayBillNumber: 'TA-2', desc: 'Own launch' })
  const report = () => reportWaybill(waybill.record)
  makeTrouble(paths.putLogisticsBylogisticsId, { cut: true, times: 1 })
  expect(await report()).toBe(false)
  const again = report()
  await waitFor(() => expect(alerts.open).toHaveLength(1))
  alerts.closeAll()
  expect(await again).toBe(false)
})
