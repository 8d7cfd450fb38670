import '../../../tests/measuredLists'
import { services } from '@services/app'
import { findDeal } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { screen } from '@testing-library/react-native'
import { addressOf } from '@/core/settings/operations'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import OrderConfirmedScreen from '../companycart/OrderConfirmedScreen'
import { paths } from '../endpoints'
import CompanyOrderScreen from './CompanyOrderScreen'

beforeAll(startSignOn)
beforeEach(resetRecords)
afterEach(() => jest.restoreAllMocks())

const screens = {
  Home: undefined,
  MyOrderDetails: CompanyOrderScreen,
  OrderConfirmed: OrderConfirmedScreen,
}

const UNKNOWN = [
  { status: 404, reply: null },
  { status: 200, reply: { errorCode: 0, data: { id: null, status: null } } },
]

test.each(UNKNOWN)('a buyer confirms an order that only the summary knows: %j', async (unknown) => {
  const id = '741000000002'
  const request = services.request.bind(services)
  jest.spyOn(services, 'request').mockImplementation((address, ...rest) => {
    if (!String(address).startsWith(addressOf(paths.orderDetailBuyer))) return request(address, ...rest)
    return Response.json(unknown.reply, { status: unknown.status })
  })
  await signInAs('buyer')
  await renderScreens(screens)
  await open('MyOrderDetails', { id, roleType: '0' })
  await screen.findByText(`Order ID ${id}`)
  // Nobody says how far it has come.
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull()
  await open('Home')
  await open('MyOrderDetails', { id, roleType: '0', tabLabel: 'PD' })
  await press('Confirm')
  await screen.findByText(new RegExp(`Your order # ${id} is confirmed`))
  expect(findDeal(id)?.status).toBe('CMD')
})

test('a buyer confirms an order, whatever ids its record has, and goes back to where it was opened', async () => {
  const id = '741000000002'
  await signInAs('buyer')
  await renderScreens(screens)
  await open('MyOrderDetails', { id, roleType: '0' })
  await screen.findByText(`Order ID ${id}`)
  await press('Confirm')
  await press('OK')
  expect(findDeal(id)?.status).toBe('CMD')
  expect(screen.queryByText(`Order ID ${id}`)).toBeNull()
})
