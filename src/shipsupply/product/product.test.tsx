import { addressOf } from '@/core/settings/operations'
import '../../../tests/measuredLists'
import { portAt } from '@services/records/ports'
import { goods } from '@services/shipsupply/catalogue/goods'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { NavigationService } from '@/core/navigation/NavigationService'
import * as calls from '@/core/request/serverApi'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { translate } from '@/i18n/translate'
import { renderScreens } from '../../../tests/renderScreens'
import { startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { linesFor } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { paths } from '../endpoints'
import '../routes'
import SupplierStoreAboutStoreScreen from '../store/SupplierStoreAboutStoreScreen'
import SupplierStoreDetailScreen from '../store/SupplierStoreDetailScreen'
import ShipSupplyProductDetailScreen from './ShipSupplyProductDetailScreen'

beforeAll(startSignOn)
afterEach(clearTrouble)

const at = (code: string) => ({ ...portAt(code), portName: portAt(code).name })
const goodOf = (code: string) => {
  const good = goods.find((one) => one.code === code)
  if (!good) throw new Error(`Nothing has the code ${code}`)
  return good
}
const suit = goodOf('310107')

beforeEach(async () => {
  await deliveryPort.choose(at('SGSIN'))
  await renderScreens({
    Home: undefined,
    ShipSupplyProductDetailScreen,
    SupplierStoreDetailScreen,
    SupplierStoreAboutStoreScreen,
    SupplySubmitRFQScreen: undefined,
  })
})

const chip = (name: string) => screen.findByRole('radio', { name })
const chosen = () => SupplyCart.groups.flatMap(({ data }) => data)
/** In the sheet: the page below it is out of reach. */
async function confirm(name: string) {
  await screen.findByText(translate('lang_quantity'))
  await press(name)
}

test('what cannot be had together cannot be pressed, and the cart gets what was chosen', async () => {
  await open('ShipSupplyProductDetailScreen', { id: suit.id, storeId: suit.store.id })
  await press('Add to Cart')
  // M in navy is sold out.
  expect(await chip('Navy')).toBeDisabled()
  await fireEvent.press(await chip('XL'))
  await fireEvent.press(await chip('Navy'))
  expect(await chip('M')).toBeDisabled()
  expect(await chip('L')).toBeEnabled()

  // A second press gives it up: then there is nothing to confirm.
  await fireEvent.press(await chip('XL'))
  expect(screen.getByRole('button', { name: 'Add to Cart' })).toBeDisabled()
  await fireEvent.press(await chip('XL'))
  await fireEvent.press(screen.getByRole('button', { name: '+' }))
  await confirm('Add to Cart')
  await waitFor(() => expect(SupplyCart.count).toBe(1))
  expect(chosen()).toMatchObject([{ id: suit.id, qty: 2 }])
  expect(chosen()[0]?.specs.map(({ itemName }) => itemName)).toEqual(['XL', 'Navy'])
})

test('the same product of another store, or another choice of it, has a page of its own', async () => {
  const { id, store, prices } = suit
  const product = { id, storeId: store.id }
  const others = [
    { ...product, priceId: prices[1]?.id },
    { id, storeId: 'another' },
  ]
  for (const params of [product, ...others, product]) await open('ShipSupplyProductDetailScreen', params)
  // The last one goes back to the first.
  expect(NavigationService.getRouteKeys()).toHaveLength(2)
  expect(NavigationService.getCurrentRoute()?.params).toEqual(product)
})

test('where it has no price it is asked for, and the nearest port that has one is a press away', async () => {
  const far = at('BRSSZ')
  const local = goods.find(({ store, prices }) => store.key === 'tide' && prices[0]?.priceType === 'FIXED')
  await deliveryPort.choose(far)
  await open('ShipSupplyProductDetailScreen', { id: local?.id, storeId: local?.store.id })
  expect(await screen.findByText(/Not priced at this port/)).toBeTruthy()
  await press('Request for Quotation')
  await confirm('Request for Quotation')
  await waitFor(() => expect(route()).toBe('SupplySubmitRFQScreen'))
  const [group] = linesFor('request', NavigationService.getCurrentRoute()?.params)
  expect(group).toMatchObject({
    sectionTitle: local?.store.name,
    // Of another port, so that it says nothing of this one.
    data: [{ id: local?.id, portId: local?.prices[0]?.portId, needQuotation: 1, priceType: 'QUOTE' }],
  })

  await act(async () => NavigationService.goBack())
  await press(/^Deliver at/)
  await screen.findByRole('button', { name: /^Buy Now/ })
  expect(local?.store.ports.map((code) => portAt(code).portId)).toContain(deliveryPort.port.portId)
})

test('a product that is gone shows others, and one that failed to load can be tried again', async () => {
  await open('ShipSupplyProductDetailScreen', { id: 'gone', storeId: suit.store.id, name: 'boiler suit' })
  expect(await screen.findByText('This product is no longer available')).toBeTruthy()
  expect(await screen.findByText(suit.name)).toBeTruthy()

  makeTrouble(addressOf(paths.getShipSupplyProductDetail), { status: 500 })
  await open('ShipSupplyProductDetailScreen', { id: suit.id, storeId: suit.store.id })
  const again = await screen.findByRole('button', { name: translate('refresh') })
  clearTrouble()
  await fireEvent.press(again)
  expect(await screen.findByText(/^Buy Now/)).toBeTruthy()
})

test('a product of which the server says little shows all the same', async () => {
  const { serverApi } = calls
  const spy = jest
    .spyOn(calls, 'serverApi')
    .mockImplementation((operation, ...rest) =>
      operation === paths.getShipSupplyProductDetail
        ? Promise.resolve({ errorCode: 0, data: { id: suit.id, title: 'Bare', storeId: suit.store.id } })
        : serverApi(operation, ...rest),
    )
  await open('ShipSupplyProductDetailScreen', { id: suit.id, storeId: suit.store.id })
  expect(await screen.findByText('Bare')).toBeTruthy()
  spy.mockRestore()
})

test('a store tells what it sells here, and what buyers say of it', async () => {
  const { store } = suit
  await open('SupplierStoreDetailScreen', { storeId: store.id })
  expect(await screen.findAllByText(suit.name)).toBeTruthy()
  await press(new RegExp(`^${store.name}`))
  await waitFor(() => expect(route()).toBe('SupplierStoreAboutStoreScreen'))
  expect(await screen.findByText(/The launch came alongside/)).toBeTruthy()
  expect(await screen.findByText(store.about)).toBeTruthy()
  expect(screen.getAllByText('Port Coverage').length).toBeGreaterThan(0)
})
