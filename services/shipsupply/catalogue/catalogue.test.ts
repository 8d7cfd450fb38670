import { paths } from '@/shipsupply/endpoints'
import type { CartGroup, CartPrice, Product, ProductSummary } from '@/shipsupply/records'
import { signedIn } from '../../../tests/marketCalls'
import { portAt } from '../../records/ports'
import { goods } from './goods'

const { portId } = portAt('SGSIN')
const buyer = signedIn('buyer')

const search = async (query: object) =>
  (
    await buyer.post(paths.mallProductCustomSearch, {
      portId,
      isProduct: 1,
      channel: 'APP',
      name: '',
      page: { pageNo: 1, pageSize: 500 },
      ...query,
    })
  ).data as { content: ProductSummary[]; total: number }

test('what is sold at the port stands before all else, in the order that was asked for', async () => {
  const { content, total } = await search({ sort: [{ sortBy: 'price', sortType: 'asc' }] })
  expect(total).toBe(443)
  const first = content.findIndex(({ isByPort }) => !isByPort)
  expect(content.slice(first).some(({ isByPort }) => isByPort)).toBe(false)
  const prices = content.slice(0, first).map(({ price = Number.MAX_SAFE_INTEGER }) => price)
  expect(prices.length).toBeGreaterThan(100)
  expect(content[0]?.price).toBeLessThan(content[first - 40]?.price ?? 0)
  expect((await search({ name: 'mooring rope' })).content[0]?.title).toMatch(/rope/i)
  expect((await search({ name: '鸡蛋' })).total).toBeGreaterThan(0)
})

test('the cart adds up in cents, and keeps one line for one choice', async () => {
  const good = goods.find(({ promotions }) => promotions[0]?.minQuantityDiscount)
  const row = good?.prices.find((price) => price.portId === portId && price.activeStatus === '1')
  const line = { productId: good?.id, priceId: row?.id, storeId: good?.store.id, cartType: 'SS' }
  // Buyers have something in their carts.
  const buyer = signedIn('supplier')
  await buyer.post(paths.supplyAddToCart, { ...line, qty: 4 })
  await buyer.post(paths.supplyAddToCart, { ...line, qty: 6 })
  const asked = {
    deliveryPort: portId,
    channel: 'APP',
    needFlushCart: true,
    deviceId: 'phone',
    cartType: 'SS',
  }
  const [group] = (await buyer.post(paths.supplyGetCartList, asked)).data as CartGroup[]
  expect(group?.data).toMatchObject([{ qty: 10, price: row?.price }])
  const cartIds = group?.data.map(({ cartItemId }) => cartItemId)
  const price = (await buyer.post(paths.cartCalculationPrice, { deliveryPort: portId, cartIds }))
    .data as CartPrice
  const whole = Math.round((row?.price ?? 0) * 1000) / 100
  const rate = good?.promotions[0]?.minQuantityDiscount?.discountRate ?? 0
  expect(price.totalAmount).toBe(whole)
  expect(price.totalPaymentAmount).toBeCloseTo(whole - (whole * rate) / 100, 2)
})

test('a product says how it can be had', async () => {
  const suit = goods.find(({ code }) => code === '310107')
  const { data } = await buyer.post(paths.getShipSupplyProductDetail, { productId: suit?.id })
  const { priceList } = data as Product
  const out = priceList.filter(({ activeStatus }) => activeStatus === '0')
  expect(new Set(out.map(({ specs }) => specs.map(({ itemName }) => itemName).join()))).toEqual(
    new Set(['XXL,Navy', 'M,Navy']),
  )
})
