import '../../../tests/measuredLists'
import { portAt } from '@services/records/ports'
import { brandIds, goods, shelves as sampleShelves } from '@services/shipsupply/catalogue/goods'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import * as calls from '@/core/request/serverApi'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { renderScreens } from '../../../tests/renderScreens'
import { startSignOn } from '../../../tests/signOn'
import { open, press, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import type { ProductSummary } from '../records'
import { linesOf } from './ProductLines'
import { ProductList } from './ProductList'
import ShipSupplyFilterScreen from './ShipSupplyFilterScreen'
import ShipSupplySearchScreen from './ShipSupplySearchScreen'
import { SupplySearch } from './SupplySearch'

beforeAll(startSignOn)
afterEach(clearTrouble)

const singapore = { ...portAt('SGSIN'), portName: 'Singapore' }
const shelf = (key: string) => sampleShelves.find((one) => one.key === key)

test.each([
  ['hhh', 2, ['hh', 'h']],
  ['hhhee', 2, ['hh', 'h', '-', 'ee']],
  ['ee', 1, ['-', 'e', 'e']],
  ['', 2, []],
])(
  '%s in %i columns: other ports begin a line of their own, below one heading',
  (products, columns, lines) => {
    const rows = [...products].map((place) => ({ id: place, isByPort: place === 'h' }) as ProductSummary)
    const drawn = linesOf(rows, columns).map((line) =>
      typeof line === 'string' ? '-' : line.products.map(({ id }) => id).join(''),
    )
    expect(drawn).toEqual(lines)
  },
)

test('inside a store, products are its own, whoever else sells them', async () => {
  const content = [{ id: '7', name: 'Rope', storeId: 'other', storeIdList: ['other', 'this'] }]
  const sells = async (storeId?: string) => {
    jest.spyOn(calls, 'serverApi').mockResolvedValueOnce({ errorCode: 0, data: { content, total: 1 } })
    const { products, refresh } = new ProductList({ storeId })
    await refresh()
    return products.list.map((row) => row.storeId)
  }
  expect(await sells('this')).toEqual(['this'])
  expect(await sells()).toEqual(['other'])
})

test.each([
  ['the whole shop', 'its field', {}],
  ['a store', 'its field', { storeId: '7' }],
  ['a category', 'its products', { categoryId: '7' }],
  ['a brand', 'its products', { brandId: '7' }],
])('a search that is opened for %s begins with %s', (_, start, where) => {
  expect(new SupplySearch(where).isTyping).toBe(start === 'its field')
})

test('a filter holds once it is confirmed, and loses what other categories do not know', async () => {
  const tools = shelf('tools')
  const list = new ProductList({ categoryId: tools?.id })
  const { filter, products } = list
  await list.load()
  // They come apart from each other.
  await waitFor(() => expect(filter.sections).toMatchObject({ 0: { id: 'categories' }, 1: { id: 'brand' } }))
  const whole = products.list.length
  const [categories, brands] = filter.sections
  if (!categories || !brands) throw new Error('There is nothing to filter by')

  filter.open()
  for (const option of brands.options) filter.toggle(brands, option)
  expect(filter.chosenIn(brands)).toHaveLength(Math.min(6, brands.options.length))
  filter.close()
  expect(filter.count).toBe(0)

  // A brand of one category, then another category without it.
  const of = (key?: string) =>
    new Set(goods.filter(({ category }) => category.key === key).map(({ brand }) => brand))
  const [one, other] = tools?.categories ?? []
  const name = [...of(one?.key)].find((brand) => brand && !of(other?.key).has(brand))
  const brand = brands.options.find((option) => option.name === name)
  const otherCategory = categories.options.find(({ id }) => id === other?.id)
  if (!brand || !otherCategory) throw new Error('There is nothing to choose')
  filter.open()
  filter.toggle(brands, brand)
  expect(filter.chosenIn(brands)).toEqual([brand])
  filter.toggle(categories, otherCategory)
  // Before the other category has said what it knows.
  filter.apply()
  await waitFor(() => expect(filter.confirmed).toEqual({ categoryIds: [other?.id], itemIds: [] }))
  await waitFor(() => expect(products.status).not.toBe('refreshing'))
  expect(products.list.length).toBeLessThanOrEqual(whole)
  const found = new Set(products.list.map(({ id }) => goods.find((good) => good.id === id)?.category.key))
  expect([...found]).toEqual([other?.key])
})

test('a brand that was chosen on the way here shows, and can be given up', async () => {
  const { brand = '', shelf: on } = goods.find((good) => good.brand) ?? goods[0] ?? ({} as never)
  const { filter } = new ProductList({ categoryId: on.id, brandId: brandIds.get(brand) })
  await filter.load()
  const [brands] = filter.sections
  if (!brands) throw new Error('There is nothing to filter by')
  const [chosen] = filter.chosenIn(brands)
  expect(chosen?.name).toBe(brand)
  if (chosen) filter.toggle(brands, chosen)
  expect(filter.ticked.itemIds).toEqual([])
})

test('a list shows the port that holds, also when another one is refused or its answer is late', async () => {
  await deliveryPort.choose(singapore)
  await renderScreens({
    Start: undefined,
    ShipSupplyFilterScreen: ShipSupplyFilterScreen as ComponentType<never>,
  })
  await open('ShipSupplyFilterScreen', { categoryId: shelf('medical')?.id })
  const elsewhere = portAt('KRPUS')
  await waitFor(() =>
    expect(screen.getAllByRole('button', { name: /Add to Cart/ }).length).toBeGreaterThan(2),
  )
  // Of the first page: the next one comes by itself.
  const titles = () =>
    screen
      .getAllByRole('button', { name: /Add to Cart/ })
      .slice(0, 10)
      .map((node) => node.props.accessibilityLabel)
  const here = titles()

  makeTrouble('delivery-port', { status: 500, times: 1 })
  await act(() => deliveryPort.choose({ ...elsewhere, portName: 'Elsewhere' }))
  expect(screen.queryByText('Elsewhere')).toBeNull()
  expect(titles()).toEqual(here)

  makeTrouble(paths.mallProductCustomSearch, { delay: 1500, times: 1 })
  await act(() => deliveryPort.choose({ ...elsewhere, portName: 'Elsewhere' }))
  await screen.findByText('Elsewhere')
  expect(screen.queryAllByRole('button', { name: /Add to Cart/ })).toEqual([])
  await waitFor(() => expect(titles()).not.toEqual(here))
  await act(() => deliveryPort.choose(singapore))
})

test('a search proposes, finds, sorts and is remembered', async () => {
  await renderScreens({
    ShipSupplySearchScreen: ShipSupplySearchScreen as ComponentType<never>,
    ShipSupplyProductDetailScreen: undefined,
  })
  const label = 'Product, category or IMPA code'
  await screen.findByText('Popular Searches')
  await type(label, 'mooring')
  await screen.findByRole('button', { name: 'Mooring rope, polyamide, 8 strands, 220 m' })
  await press('mooring')
  await press('Price')
  await screen.findByRole('button', { name: 'Price, lowest first' })
  await waitFor(() =>
    expect(screen.getAllByRole('button', { name: /Add to Cart/ }).length).toBeGreaterThan(1),
  )

  await type(label, 'nothing of this name')
  await fireEvent(screen.getByLabelText(label), 'submitEditing', {
    nativeEvent: { text: 'nothing of this name' },
  })
  await screen.findByRole('button', { name: 'Upload Your RFQ' })
  await type(label, '')
  await screen.findByText('History')
  await press('nothing of this name')
  await screen.findByRole('button', { name: 'Upload Your RFQ' })
})
