import '../../../tests/measuredLists'
import { amounts } from '@services/marineservices/orders/cash'
import { type Request, statusOf, type Wanted } from '@services/marineservices/orders/records'
import { bidsOf, dealsOf } from '@services/market/deals'
import { userNamed } from '@services/market/parties'
import { direct } from '@services/market/steps'
import { pay } from '@services/money/paying'
import { resetRecords } from '@services/records/lists'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import * as wheels from '@/components/inputs/wheels'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { VesselPortSearch } from '../../../tests/firstVessel'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import OrderScreen from '../orders/page/OrderScreen'
import '../routes'
import CTMForm from './CTMForm'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const said = (text: RegExp) => waitFor(() => expect(screen.getAllByText(text).length).toBeGreaterThan(0))
const choose = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('radio', { name }))

beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  await loadDeviceId()
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(new Date(Date.now() + 86_400_000))
})
beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
})

test('an order for cash is paid as one, also where the server does not say where the master gets it', async () => {
  await signInAs('buyer')
  await renderScreens({ Home: undefined, CTMDetails: OrderScreen, BunkerPaymentSelectScreen: undefined })
  const request = dealsOf<Wanted>('marineservices.request').find(
    (deal) =>
      deal.details.type === 5 && deal.buyer?.userId === userNamed('buyer').id && statusOf(deal) === 'Unpaid',
  ) as Request
  request.details.orderInfo.ctmLocation = undefined
  await open('CTMDetails', { rfqId: request.id })
  await said(/003-914427-0/)
  await press('Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ source: 'CTM' })
})

test('over a restart, cash is ordered at the price of its form, paid with a proof, and confirmed', async () => {
  await signInAs('buyer')
  const screens = {
    Home: undefined,
    MarineServiceNavigator: undefined,
    MSMyOrderScreen: undefined,
    VesselPortSearch,
    CTMForm,
    CTMDetails: OrderScreen,
    SendingEnquirySuccessScreen,
    BunkerPaymentSelectScreen: undefined,
    MSOrderReviewScreen: undefined,
  }
  await renderScreens(screens)
  await open('CTMForm')
  await said(/USD 10,120.00/)
  await choose(/USD 30,000/)
  await said(/USD 30,240.00/)
  await press('Start Order')
  await said(/Delivery Location cannot be empty/)
  await choose('At berth')
  await press(/Vessel Name/)
  await waitFor(() => expect(route()).not.toBe('VesselPortSearch'))
  await press(/ETA/)
  await type('Vessel Email', 'master@lantern')
  await press('Start Order')
  await said(/valid email/)
  await type('Vessel Email', 'master@lantern.example')
  await type('Agency Name', 'Straits Quay')
  await restart(screens)
  for (const choice of amounts) choice.flatFee += 10
  await open('CTMForm')
  await said(/changed meanwhile/)
  await said(/USD 30,250.00/)
  await press('Start Order')
  await said(/confirm this statement/)
  await fireEvent.press(await screen.findByRole('checkbox', { name: /I warrant/ }))
  // So much is not offered any more, and of the others one has become dearer since the form was opened.
  await choose(/USD 50,000/)
  amounts.splice(
    0,
    4,
    ...[10_000, 30_000].map((cashAmount) => ({ cashAmount, flatFee: 260, currency: 'USD' })),
  )
  await press('Start Order')
  await waitFor(() => expect(screen.queryByRole('radio', { name: /USD 50,000/ })).toBeNull())
  await press('Start Order')
  await said(/Amount cannot be empty/)
  await choose(/USD 30,000/)
  await said(/USD 30,260.00/)
  await press('Start Order')
  await press('View My Order')
  await waitFor(() => expect(route()).toBe('CTMDetails'))
  for (const text of [/At berth/, /Lantern Grace/, /Straits Quay/, /USD 30,260.00/, /003-914427-0/])
    await said(text)

  await press('Pay Now')
  await waitFor(() => expect(route()).toBe('BunkerPaymentSelectScreen'))
  const { params } = NavigationService.getCurrentRoute() ?? {}
  expect(params).toMatchObject({ source: 'CTM', feeAmount: 30_260, currency: 'USD', isByHRB: 1 })
  const [request] = dealsOf<Wanted>('marineservices.request') as [Request]
  const [order] = bidsOf(request) as [Request]
  pay(userNamed('buyer'), order.id, 'T_T')
  direct(order, 'finish')
  await act(async () => NavigationService.goBack())
  await press('Confirm')
  await press('Write a Review')
  await waitFor(() => expect(route()).toBe('MSOrderReviewScreen'))
})
