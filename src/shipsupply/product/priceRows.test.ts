import { setCurrency } from '@/core/currency/currency'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { CatalogueApi } from '../api/CatalogueApi'
import { readProduct } from '../api/readCatalogue'
import { SupplyCartApi } from '../api/SupplyCartApi'
import { type FormLines, linesFor } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { addFromList } from '../common/addFromList'
import type { CartLine, PriceRow } from '../records'
import { ProductDetailStore } from './ProductDetailStore'

const HERE = deliveryPort.port.portId
const COUNTRY = '192953746743673984'

const row = (id: string, more: Partial<PriceRow> = {}) => ({
  id,
  activeStatus: '1',
  portId: HERE,
  portName: 'Singapore',
  countryId: COUNTRY,
  uom: 'PCS',
  costCurrency: 'USD',
  priceType: 'FIXED' as const,
  price: 5,
  needQuotation: 0,
  ...more,
})
const sgd = row('sgd', { costCurrency: 'SGD' })
const elsewhere = row('elsewhere', { portId: 'KRPUS', countryId: 'KR' })
const offSale = row('off', { activeStatus: '0' })

beforeAll(startSignOn)

const line = (more: Partial<CartLine>) => ({ price: 5, priceType: 'FIXED', needQuotation: 0, ...more })
test.each([
  ['with a price', line({}), 1],
  ['that has to be asked for', line({ needQuotation: 1 }), 0],
  ['without a price', line({ priceType: 'QUOTE', price: undefined, needQuotation: undefined }), 0],
])('a line of the cart %s counts among those to order: %#', async (_, one, ordered) => {
  const data = [{ isByHrb: 0, sectionId: '2', sectionTitle: 'Tide', data: [one as CartLine] }]
  jest.spyOn(SupplyCartApi, 'getCartList').mockResolvedValueOnce({ errorCode: 0, data })
  await SupplyCart.load()
  expect(SupplyCart.pricedGroups).toHaveLength(ordered)
})

test('a reduced product is ordered at its price, from which the server takes the promotion off', async () => {
  await signInAs('buyer')
  const reduced = {
    id: '8',
    companyId: '3',
    isByHRB: 0,
    priceList: [row('usd', { promotePrice: 4 })],
  }
  const answer = { errorCode: 0, data: readProduct(reduced) }
  jest.spyOn(CatalogueApi, 'getProductDetail').mockResolvedValue(answer)
  const store = { storeId: '2', storeName: 'Tide' }
  jest.spyOn(CatalogueApi, 'getStoreInfo').mockResolvedValue({ errorCode: 0, data: store })
  const open = jest.spyOn(NavigationService, 'navigate')
  const page = new ProductDetailStore('8', '2')
  await page.load()
  await page.startOrder()
  const [group] = linesFor('order', open.mock.lastCall?.[1] as FormLines)
  expect(group?.data).toMatchObject([{ priceId: 'usd', price: 5 }])
})

test.each<[string, currency: string, PriceRow[], sold: string | undefined, how: 'buy' | 'ask']>([
  ['a product that names no currency', 'USD', [row('usd')], 'usd', 'buy'],
  ['the currency on display', 'SGD', [row('usd'), sgd], 'sgd', 'buy'],
  ['off sale here, on sale elsewhere', 'USD', [offSale, elsewhere], 'elsewhere', 'ask'],
  ['off sale everywhere', 'USD', [offSale], undefined, 'ask'],
  ['a price for the whole country', 'USD', [row('country', { portId: COUNTRY })], 'country', 'ask'],
  ['no price', 'SGD', [row('quote', { priceType: 'QUOTE', price: undefined })], 'quote', 'ask'],
] as never)('%s: the page and the button of a list agree', async (_, currency, priceList, sold, how) => {
  setCurrency(currency)
  const product = readProduct({ id: '8', companyId: '3', isByHRB: 0, priceList })
  jest.spyOn(CatalogueApi, 'getProductDetail').mockResolvedValue({ errorCode: 0, data: product })
  const store = { storeId: 'of the record', storeName: 'Tide' }
  jest.spyOn(CatalogueApi, 'getStoreInfo').mockResolvedValue({ errorCode: 0, data: store })
  const add = jest.spyOn(SupplyCartApi, 'addToCart').mockResolvedValue({ errorCode: 0 })
  add.mockClear()

  const page = new ProductDetailStore('8', '2')
  await page.load()
  const { selectPriceObj: first } = page.spec
  expect(first?.id).toBe(sold)
  if (first) expect(page.spec.needsQuotation(first)).toBe(how === 'ask')

  await addFromList({ id: '8', storeId: '2', title: 'Rope', priceType: 'FIXED' })
  if (sold)
    expect(add).toHaveBeenCalledWith({ productId: '8', storeId: 'of the record', priceId: sold, qty: 1 })
  else expect(Toast.text).toBe('Sold Out')
  setCurrency('USD')
})
