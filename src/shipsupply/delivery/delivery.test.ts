import { deals } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { RoleType } from '@/core/roles/roles'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { SupplyDelivery } from './SupplyDelivery'

beforeAll(() => {
  startSignOn()
  resetRecords()
})

const { Buyer, Seller } = RoleType

test.each([
  ['not paid', 'SS000004', Seller, {}],
  ['paid', 'SS000005', Seller, { supplierPage: 'DeliverySelfEstimated' }],
  ['paid', 'SS000005', Buyer, { supplierPage: 'DeliverySelfStatus' }],
  ['on its way', 'SS000006', Seller, { hrbPage: 'DeliveryHrbStatus' }],
])('an order that is %s, %s on side %s', async (_, rfqNo, side, page) => {
  await signInAs(side === Seller ? 'supplier' : 'buyer')
  const { id: quotationId = '', requestId: rfqId = '' } =
    deals.find(({ no, requestId }) => no === rfqNo && requestId) ?? {}
  const { state } = new SupplyDelivery({ side, rfqId, quotationId })
  await state.load()
  const { hrbPage, supplierPage } = state.data ?? {}
  expect({ hrbPage, supplierPage }).toEqual(page)
})
