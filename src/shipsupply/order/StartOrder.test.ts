import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import { priceById } from '@services/shipsupply/catalogue/goods'
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import type { PickedVessel } from '@/components/named/VesselNameField'
import { send, silent } from '@/core/api/calls'
import { setCurrency } from '@/core/currency/currency'
import { Toast } from '@/core/feedback/Toast'
import { isDone } from '@/core/request/ErrorCode'
import { post } from '@/core/settings/operations'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { translate } from '@/i18n/translate'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { AddressApi } from '../api/AddressApi'
import { OrderApi } from '../api/OrderApi'
import { SupplyCartApi } from '../api/SupplyCartApi'
import type { OrderedLine } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { paths } from '../endpoints'
import { StartOrder } from './StartOrder'

async function orderFromCart() {
  await SupplyCart.load()
  const order = new StartOrder(SupplyCart.pricedGroups)
  order.plan.setDeliverTo('Onshore_Address')
  await waitFor(() => expect(order.price.status).toBe('idle'))
  return order
}

beforeEach(async () => {
  startSignOn()
  await signInAs('buyer')
})
afterEach(() => {
  setCurrency('USD')
  resetRecords()
})

test.each(['USD', 'SGD', 'CNY'])(
  'the total that is read is the total that is paid, in %s',
  async (currency) => {
    setCurrency(currency)
    const order = await orderFromCart()
    const total = order.price.data?.grandTotalAmount ?? 0
    const [placed] = (await order.send()) ?? []
    const { data } = await OrderApi.getOrderDetail(placed?.id ?? '')
    expect(data).toMatchObject({ currency, grandTotalAmount: total })
    const payment = { quotationId: placed?.id, paymentType: 'COD', currency }
    const pay = async (feeAmount: number) =>
      isDone(await send(post('base', 'payment/quotation'), { ...payment, feeAmount }, silent))
    expect(await pay(total - 0.01)).toBe(false)
    expect(await pay(total)).toBe(true)
  },
)

test('a price that has changed meanwhile is shown, and nothing is ordered at it before it was read', async () => {
  const order = await orderFromCart()
  const before = order.price.data?.grandTotalAmount ?? 0
  const row = priceById.get(order.lines[0]?.priceId ?? '')?.price
  const price = row?.price ?? 0
  if (row) row.price = price + 1
  expect(await order.send()).toBeUndefined()
  expect(Toast.text).toBe(translate('lang_changed_meanwhile'))
  expect(order.price.data?.grandTotalAmount).toBeGreaterThan(before)
  await waitFor(() => expect(order.lines[0]?.price).toBe(price + 1))
  expect(await order.send()).toHaveLength(1)
  if (row) row.price = price
})

test.each([
  ['not from the cart', () => {}, undefined],
  ['from the page of a product', (line: OrderedLine) => delete line.cartItemId, 1],
  ['while the cart does not answer', () => makeTrouble(paths.supplyGetCartList, { status: 500 }), 1],
])('what another phone has ordered meanwhile is ordered again %s', async (_, change, placed) => {
  const [order, late] = [await orderFromCart(), await orderFromCart()]
  late.lines.forEach(change)
  expect(await order.send()).toHaveLength(1)
  await SupplyCart.takeOut(order.lines)
  const pricing = jest.spyOn(OrderApi, 'getOrderPrice')
  expect((await late.send())?.length).toBe(placed)
  expect(late.groups).toHaveLength(placed ?? 0)
  if (!placed) expect(Toast.text).toBe(translate('lang_changed_meanwhile'))
  // Servers need not know what nothing costs.
  expect(pricing.mock.calls.every(([{ productList }]) => productList.length)).toBe(true)
})

test('a line that the server has numbered anew since can be ordered', async () => {
  const order = await orderFromCart()
  for (const line of order.lines) line.cartItemId = 'of before'
  expect(await order.send()).toHaveLength(1)
})

test('what the cart of another port leaves out can be ordered', async () => {
  const order = await orderFromCart()
  const { port } = deliveryPort
  const cart = jest.spyOn(SupplyCartApi, 'getCartList').mockResolvedValue({ errorCode: 0, data: [] })
  await deliveryPort.choose({ ...port, portId: portAt('CNSHA').portId })
  expect(await order.send()).toHaveLength(1)
  await deliveryPort.choose(port)
  cart.mockRestore()
})

test('the tax of a group is charged, also when the group goes by a company and its lines by their store', async () => {
  await SupplyCart.load()
  const order = new StartOrder(SupplyCart.pricedGroups.map((group) => ({ ...group, sectionId: 'company' })))
  const [group] = order.groups
  if (group) order.toggleTax(group)
  await waitFor(() => expect(order.price.data?.taxAmount).toBeGreaterThan(0))
})

test('a saved address goes out by its id again, unless it was changed since', async () => {
  const [saved] = (await AddressApi.getAddressList()).data ?? []
  const { address = '', addressId } = saved ?? {}
  const goesById = async () => {
    const { plan } = new StartOrder([])
    const { own, ...rest } = plan.written
    plan.takeBack({ ...rest, own: { ...own, deliverTo: 'Onshore_Address', address }, addressId })
    await AddressApi.getAddressList()
    return JSON.stringify(plan.record).includes(`"addressId":"${addressId}"`)
  }
  await waitFor(async () => expect(await goesById()).toBe(true))
  await AddressApi.saveAddress({ ...saved, address: '7 Penjuru Lane' })
  expect(await goesById()).toBe(false)
})

test('a ship may lie there already when her order comes back; once she has left, her call is over', () => {
  const { plan } = new StartOrder([])
  const day = (count: number) => new Date(Date.now() + count * 86_400_000)
  const overAfter = (eta: number, etd: number) => {
    const { own, ...rest } = plan.written
    const vessel = { vesselName: 'Bright Tern' } as PickedVessel
    plan.takeBack({ ...rest, own: { ...own, vessel, eta: day(eta), etd: day(etd) } })
    return plan.fault?.at === 'dates'
  }
  expect([overAfter(-1, 2), overAfter(-3, -2)]).toEqual([false, true])
})
