import '../../../tests/measuredLists'
import { portAt } from '@services/records/ports'
import { goods } from '@services/shipsupply/catalogue/goods'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import { renderScreens } from '../../../tests/renderScreens'
import { startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { paths } from '../endpoints'
import ShipSupplyFilterScreen from '../list/ShipSupplyFilterScreen'
import { shelves } from '../list/shelves'
import { openShop } from '../order/afterOrder'
import ShipSupplyNavigator from './ShipSupplyNavigator'
import { SupplyHome } from './SupplyHome'

beforeAll(startSignOn)
afterEach(clearTrouble)

const isSoldAt = (portId: string) => (product: { id: string }) =>
  goods.find(({ id }) => id === product.id)?.prices.some((row) => row.portId === portId)

test('a late answer for an earlier port shows nowhere', async () => {
  const [first, last] = [portAt('SGSIN'), portAt('NLRTM')]
  const home = new SupplyHome()
  await deliveryPort.choose({ ...first, portName: 'Singapore' })
  makeTrouble(paths.mallStoreProductList, { delay: 300, times: 2 })
  makeTrouble(paths.mallProductCustomSearch, { delay: 300, times: 1 })
  const early = home.load()
  await deliveryPort.choose({ ...last, portName: 'Rotterdam' })
  await Promise.all([home.load(), early])
  await new Promise((resolve) => setTimeout(resolve, 400))
  for (const rows of [home.hot.data, home.offers.data, home.products.list]) {
    expect(rows?.length).toBeGreaterThan(3)
    expect(rows?.every(isSoldAt(last.portId))).toBe(true)
  }
})

test('a guest finds the way to a shelf, also when the shop could not be reached at first', async () => {
  shelves.clear()
  makeTrouble(paths.mallCategoryCategorySub, { status: 500, times: 1 })
  await renderScreens({
    ShipSupplyNavigator: ShipSupplyNavigator as ComponentType<never>,
    ShipSupplyFilterScreen: ShipSupplyFilterScreen as ComponentType<never>,
  })
  await press('Reload')
  await screen.findByRole('header', { name: 'Hot Recommendations' })
  // The operator does not recommend this one.
  await press('Bonded stores')
  await waitFor(() => expect(route()).toBe('ShipSupplyFilterScreen'))
  await press(/^Filter/)
  expect(await screen.findByRole('checkbox', { name: 'Sweets and gifts' })).toBeTruthy()
})

test('a shop that takes the place of another keeps its own tab', async () => {
  await renderScreens({
    Home: undefined,
    ShipSupplyNavigator: ShipSupplyNavigator as ComponentType<never>,
    SupplySubmitRFQScreen: undefined,
  })
  await open('ShipSupplyNavigator')
  await open('SupplySubmitRFQScreen')
  await act(async () => openShop(ShipSupplyTabArray.RFQTabSupply))
  expect(await screen.findByRole('tab', { name: 'RFQ', selected: true })).toBeTruthy()
})
