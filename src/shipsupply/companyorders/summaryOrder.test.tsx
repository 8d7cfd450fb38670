import '../../../tests/measuredLists'
import { services } from '@services/app'
import { findDeal } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { screen, waitFor } from '@testing-library/react-native'
import { addressOf } from '@/core/settings/operations'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { paths } from '../endpoints'
import CompanyOrderScreen from './CompanyOrderScreen'

beforeAll(startSignOn)
beforeEach(resetRecords)
afterEach(() => jest.restoreAllMocks())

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
  await renderScreens({ Home: undefined, MyOrderDetails: CompanyOrderScreen })
  await open('MyOrderDetails', { id, roleType: '0' })
  await screen.findByText(`Order ID ${id}`)
  // Nobody says how far it has come.
  expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull()
  await open('Home')
  await open('MyOrderDetails', { id, roleType: '0', tabLabel: 'PD' })
  await press('Confirm')
  await waitFor(() => expect(findDeal(id)?.status).toBe('CMD'))
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Confirm' })).toBeNull())
})

test('a buyer confirms an order, whatever ids its record has', async () => {
  const id = '741000000002'
  await signInAs('buyer')
  await renderScreens({ Home: undefined, MyOrderDetails: CompanyOrderScreen })
  await open('MyOrderDetails', { id, roleType: '0' })
  await screen.findByText(`Order ID ${id}`)
  await press('Confirm')
  await waitFor(() => expect(findDeal(id)?.status).toBe('CMD'))
})
