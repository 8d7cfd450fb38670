import { services } from '@services/app'
import { done } from '@services/reply'
import { SupplyOrdersApi } from './SupplyOrdersApi'

services.get('/hrb/supply/*', (c) => done(c, [c.req.path, c.req.query()]))

test('an id stays one segment of the path', async () => {
  const { data } = await SupplyOrdersApi.getOrderDetail('7/../8?x=1', 'u1', true)
  expect(data).toEqual([
    '/hrb/supply/order/7%2F..%2F8%3Fx%3D1/u1',
    expect.objectContaining({ isBuyer: 'true' }),
  ])
})

test("a buyer's orders go by the user, a seller's by the company", async () => {
  const orders = (isBuyer?: boolean) => SupplyOrdersApi.getSupplierOrderList(0, 10, 'SS', 'NW', 'x', isBuyer)
  expect((await orders(true)).data).toEqual([expect.anything(), expect.objectContaining({ userId: 'x' })])
  expect((await orders()).data).toEqual([expect.anything(), expect.objectContaining({ companyId: 'x' })])
})
