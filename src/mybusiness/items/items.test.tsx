/*
 * Checks the rules for offers at three depths: the code tables and the cart rule as plain calls,
 * the card by rendering it alone, and the paged list by walking through the screens as a user
 * would. Each test starts from reset records with the buyer signed in, which the cart rule and the
 * screens both depend on.
 */
import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { accounts, companyOf, findUser, type User } from '@services/records/users'
import { render, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { listsApi } from '@/core/api/lists'
import { ITEM_TYPE } from '@/core/settings/codes'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { MyBusinessRouters } from '../routes'
import { ItemCard } from './ItemCard'
import { getInsuranceType, getTypeByCategoryCode, isForCart, type MixedItem } from './items'

beforeAll(startSignOn)
// Both resets come before the sign-in, so that the session is built on fresh records and is not
// reset after it.
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await signInAs('buyer')
})
// Takes the spy on `getHomeList` off again, also when its test fails.
afterEach(() => jest.restoreAllMocks())

test('a code says what is offered, and which insurance it is', () => {
  // 'SS' is in no table and so shows the fallback, a product.
  expect(['SS', 'BU', 'CW', 'IN'].map(getTypeByCategoryCode)).toEqual([
    ITEM_TYPE.product,
    ITEM_TYPE.service,
    ITEM_TYPE.course,
    ITEM_TYPE.insurance,
  ])
  // Only the first five characters count: 'INMARHM' is looked up as 'INMAR'. 'OTHER' is unknown
  // and falls back to the corporate name.
  expect(['INMARHM', 'INEMB', 'OTHER'].map(getInsuranceType)).toEqual([
    'Marine',
    'Employee Benefits',
    'Corporation',
  ])
})

// The rows without `addToCart` pin the opposite defaults: yes for a course, no for an insurance.
// The full course has its kind as text, to cover the conversion too.
test.each<[string, Partial<MixedItem>, boolean]>([
  ['a course', { category: ITEM_TYPE.course }, true],
  ['a course that is full', { category: String(ITEM_TYPE.course), addToCart: 0 }, false],
  ['an insurance', { category: ITEM_TYPE.insurance }, false],
  ['an insurance to order', { category: ITEM_TYPE.insurance, addToCart: 1 }, true],
  ['an own course', { category: ITEM_TYPE.course, companyId: 'own' }, false],
])('%s has its way into the cart: %j', (_, item, expected) => {
  // The table is built before anyone signs in, so 'own' only marks the row. The real company id of
  // the buyer is put in here; other rows keep `undefined`.
  const companyId = item.companyId && UserStore.userInformation.companyId
  expect(isForCart({ id: '1', ...item, companyId })).toBe(expected)
})

// An `undefined` text stands for a card that draws nothing, as for the kind 'x', which is not a
// number.
test.each<[Partial<MixedItem>, string | RegExp | undefined]>([
  [{ category: 'x', name: 'Nothing' }, undefined],
  [{ category: String(ITEM_TYPE.product), name: 'Rope' }, 'Ask for Quote'],
  [{ category: ITEM_TYPE.product, name: 'Rope', price: 12.5, uom: '/coil' }, /12\.50.*\/\s?coil/],
  [{ category: ITEM_TYPE.vesselPort }, 'USD -- - USD --'],
])('the card of %j shows %s', async (item, text) => {
  await render(<ItemCard item={{ id: '1', ...item }} />)
  // `getByText` throws when there is no match, so it needs no `expect`.
  if (text) screen.getByText(text)
  else expect(screen.toJSON()).toBeNull()
})

test('what another company offers comes page by page until one is not full, and opens', async () => {
  // The offers belong to the supplier, while the buyer is the one signed in.
  const store_id = companyOf(findUser(accounts.supplier) as User)?.id
  // The spy still calls the real method; it only records the arguments.
  const read = jest.spyOn(listsApi, 'getHomeList')
  const screens = MyBusinessRouters as Record<string, ComponentType<never>>
  // `productDetail` stands after the spread so that the empty screen replaces a real one of that
  // name. The test cares only that the route is reached.
  await renderScreens({ Home: undefined, ...screens, productDetail: (() => null) as ComponentType<never> })
  await open('ProductServiceManagementScreen', { store_id })
  await screen.findByText('Product / Service')
  await press(/^Bananas/)
  await waitFor(() => expect(route()).toBe('productDetail'))
  // The `store_id` of the route must arrive in the request as `storeId`.
  expect(read.mock.lastCall?.[0]).toMatchObject({ storeId: store_id, isProduct: '1' })
})
