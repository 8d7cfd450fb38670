import { setCurrency } from '@/core/currency/currency'
import { Toast } from '@/core/feedback/Toast'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { startSignOn } from '../../../tests/signOn'
import { CatalogueApi } from '../api/CatalogueApi'
import { readProduct } from '../api/readCatalogue'
import { SupplyCartApi } from '../api/SupplyCartApi'
import { addFromList } from '../common/addFromList'
import type { PriceRow } from '../records'
import { ProductDetailStore } from './ProductDetailStore'

const HERE = deliveryPort.port.portId
const COUNTRY = '192953746743673984'

const row = (id: string, more: Partial<PriceRow> = {}) => ({
  ...{ id, activeStatus: '1', portId: HERE, portName: 'Singapore', countryId: COUNTRY, uom: 'PCS' },
  ...{ costCurrency: 'USD', priceType: 'FIXED' as const, price: 5 },
  ...more,
})
const sgd = row('sgd', { costCurrency: 'SGD' })
const elsewhere = row('elsewhere', { portId: 'KRPUS', countryId: 'KR' })
const offSale = row('off', { activeStatus: '0' })

beforeAll(startSignOn)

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
