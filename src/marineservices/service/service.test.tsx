/*
 * Plays the service page and the standard services through rendered screens, against a server
 * whose answers can be delayed or made to fail. Most of the steps are presses by visible name; the
 * outcome is read from the route, the texts on screen and `whatIsAsked`, which tells what the
 * request form was given. Port, session and troubles outlive a single test, so they are put back
 * after each one.
 */
import { addressOf, type Operation } from '@/core/settings/operations'
import '../../../tests/measuredLists'
import { serviceByCode } from '@services/marineservices/catalogue/services'
import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { paths } from '../endpoints'
import StandardServicesScreen from '../list/StandardServicesScreen'
import { whatIsAsked } from '../request/askFor'
import '../routes'
import MarineProductDetailScreenNew from './MarineProductDetailScreenNew'
import { MarineServicePortStore } from './servicePort'

beforeAll(startSignOn)
beforeEach(async () => {
  await renderScreens({
    Home: undefined,
    login: undefined,
    MarineServiceNavigator: undefined,
    MarineProductDetailScreenNew,
    StandardServicesScreen,
    MarineRequestFormScreen: undefined,
  })
})
// A port or a user left behind would change prices and sign-in for the next test. `initData`
// forgets the chosen port, which makes it Singapore again.
afterEach(async () => {
  clearTrouble()
  MarineServicePortStore.initData()
  await UserStore.logout()
})

/**
 * The store keeps `portName` and drops `name`, so the record's name is copied over before it is
 * saved.
 */
const at = (code: string) => ({ ...portAt(code), portName: portAt(code).name })
const choosePort = (code: string) => act(async () => MarineServicePortStore.saveSelectPort(at(code)))
const openService = (code: string) => open('MarineProductDetailScreenNew', { id: serviceByCode(code)?.id })
const formOpens = () => waitFor(() => expect(route()).toBe('MarineRequestFormScreen'))

test('a service that is chosen on its page is ordered at the price that the page shows', async () => {
  await signInAs('buyer')
  await openService('5-CB')
  await press(/Lift/)
  await fireEvent.press(await screen.findByRole('radio', { name: '40 t' }))
  await fireEvent.press(await screen.findByRole('button', { name: '+' }))
  expect(await screen.findByText('USD 9,200.00')).toBeTruthy()

  // The answer for the former port comes last, and says nothing any more.
  makeTrouble(addressOf(paths.getMaineServicesDetails), { delay: 100, times: 1 })
  // `times: 1` spends the delay on the request for this port, so the answer for the next one
  // overtakes it.
  await choosePort('NLRTM')
  await choosePort('LKCMB')
  // The choice stays, at the price of the new port: 0.7 of 4,600 for each.
  expect(await screen.findByText('USD 6,440.00')).toBeTruthy()
  // Outlasts the delay of 100 ms, so the late answer has come in before the order is made. Without
  // the wait, the checks below could pass before it had a chance to do harm.
  await new Promise((resolve) => setTimeout(resolve, 150))
  await press('Start Order')
  await formOpens()
  expect(whatIsAsked()).toMatchObject({
    isRfq: false,
    port: { portId: portAt('LKCMB').portId },
    totalPrice: 6440,
    services: [{ serviceCode: '5-CB', quantity: 2, specArr: [{ specName: '40 t' }] }],
  })
})

test('a guest asks for a price without an account, and signs in to order', async () => {
  await openService('4-HC')
  await press('Request for Quotation')
  await fireEvent.press(await screen.findByRole('radio', { name: 'Over 230 m' }))
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Bilge keels' }))
  await press('Submit RFQ')
  await formOpens()
  expect(whatIsAsked()).toMatchObject({
    isRfq: true,
    services: [{ quantity: 1, specArr: [{ specName: 'Over 230 m' }, { specName: 'Bilge keels' }] }],
  })

  // Back on the same page and still a guest: this time the order needs an account, where the
  // request for a price did not.
  await act(async () => NavigationService.goBack())
  await press('Start Order')
  await waitFor(() => expect(route()).toBe('login'))
})

test.each([
  ['nothing', {}],
  ['an error', { status: 404 }],
])(
  'where a service is not offered, and the server answers %s, its page leads to what is',
  async (_, answer) => {
    // The page has to load once before the trouble is made, or its first request would meet it as
    // well and the change of port would not be what is tested.
    await openService('4-HR')
    await screen.findByText('Hull cleaning with capture')
    makeTrouble(paths.getMaineServicesDetails, answer)
    await choosePort('CNSHA')
    await waitFor(() => expect(route()).toBe('MarineServiceNavigator'))
    expect(await screen.findByText(/not offered in Shanghai/)).toBeTruthy()
  },
)

// Nothing waits between + and the order, so the quantity of 2 must reach the form even if the cart
// is still being saved.
test('the cart is ordered as it shows, also right after the last press', async () => {
  await signInAs('buyer')
  await open('StandardServicesScreen')
  await press('Add to Cart: Bunker quantity survey')
  await press('Add to Cart')
  await press('My Cart 1')
  await press('+')
  await press('Start Order')
  await formOpens()
  expect(whatIsAsked()?.services).toMatchObject([{ quantity: 2 }])
})

test('whoever finds the session over at the standard services goes on there after the next sign-in', async () => {
  await signInAs('buyer')
  await open('StandardServicesScreen')
  await press('Add to Cart: Bunker quantity survey')
  // Fails a single time, as a session that has run out does; after the new sign-in the same call
  // may succeed.
  makeTrouble(paths.addToMarineServiceCart, { status: 401, times: 1 })
  await press('Add to Cart')
  await waitFor(() => expect(route()).toBe('login'))
  await act(() => signInAs('buyer'))
  await act(async () => NavigationService.goBack())
  await screen.findByRole('button', { name: 'Add to Cart: Bunker quantity survey' })
})

test('whoever leaves the standard services before an answer comes stays where he has gone', async () => {
  await signInAs('buyer')
  // Leaves while the named request is held back for 100 ms, then waits until the network is quiet,
  // so that a late answer has had its chance to show a toast or move the user away from Home.
  const leaveWhile = async (name: string, operation: Operation) => {
    await open('StandardServicesScreen')
    await screen.findByRole('button', { name })
    makeTrouble(operation, { delay: 100, times: 1 })
    await press(name)
    await act(async () => NavigationService.popToTop())
    await quiet()
    await waitFor(() => expect(Toast.current).toBeUndefined())
    expect(route()).toBe('Home')
  }
  await leaveWhile('Add to Cart: Bunker quantity survey', paths.getMaineServicesDetails)
  // The sheet with this button would have opened on the answer; it must not appear over Home.
  expect(screen.queryByRole('button', { name: 'Add to Cart' })).toBeNull()

  await open('StandardServicesScreen')
  await press('Add to Cart: Bunker quantity survey')
  await press('Add to Cart')
  await screen.findByRole('button', { name: 'My Cart 1' })
  // Needs the cart filled just above, since the order starts from there and reads the cart list
  // first.
  await leaveWhile('Start Order', paths.getMarineServiceCartList)
})

test('a standard service is one of Singapore, and the catalogue stays at its port', async () => {
  await choosePort('NLRTM')
  await open('StandardServicesScreen')
  await press(/^Bunker quantity survey/)
  await waitFor(() => expect(route()).toBe('MarineProductDetailScreenNew'))
  expect(await screen.findByText('Singapore')).toBeOnTheScreen()
  // The page shows Singapore because it was opened as a standard service, not because the shared
  // port was changed.
  expect(MarineServicePortStore.selectPort.portCode).toBe('NLRTM')
})
