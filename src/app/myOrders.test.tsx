import { settle } from '@services/market/waiting'
import { resetRecords } from '@services/records/lists'
import { notifications } from '@services/records/notifications'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { paths } from '@/core/settings/ApiEndpoints'
import { addressOf } from '@/core/settings/operations'
import MeScreen from '@/mybusiness/me/MeScreen'
import { signedIn } from '../../tests/marketCalls'
import { renderScreens } from '../../tests/renderScreens'
import { signInAs, startSignOn } from '../../tests/signOn'
import { press, route } from '../../tests/steps'
import { connectLines } from './lines'
import { routes } from './routes'

const orderManagement = routes.orderManagement as ComponentType<never>

beforeAll(() => {
  startSignOn()
  connectLines()
})
beforeEach(resetRecords)

const HOUR = 3_600_000

const send = async (category: string, hours: number) => {
  const ovDateWithTz = new Date(Date.now() + hours * HOUR).toISOString()
  const details = { category, ovDateWithTz, productList: [], matchedSuppliers: [] }
  return (await signedIn('buyer').post(addressOf(paths.createRFQ), { details })).data.rfqNo as string
}

test.each([
  ['SS', 'Ship Supply'],
  ['MS', 'Marine Services'],
])('a request of %s that nobody has answered is found again, and its end is told', async (line, name) => {
  await signInAs('buyer')
  const number = await send(line, 1)
  await renderScreens({ Me: MeScreen, orderManagement })
  await press('My RFQs')
  await press(name)
  await waitFor(() => expect(route()).toBe('orderManagement'))
  expect(await screen.findByText(number)).toBeTruthy()

  settle(Date.now() + 2 * HOUR)
  const [notice] = notifications
  expect([notice?.bizType, notice?.extras]).toMatchObject([
    'RFQ_Expired',
    { rfqNo: number, orderStatus: 'E' },
  ])
})

test('so is a ship that somebody wants to buy', async () => {
  await signInAs('buyer')
  const details = { vesselTypes: 'Tanker', remarks: 'Not older than 10 years' }
  const { data } = await signedIn('buyer').post(addressOf(paths.vesselPurchase), { details })
  await renderScreens({ Me: MeScreen, orderManagement })
  await press('My RFQs')
  await press('Ship Sales')
  expect(await screen.findByText(data.rfqNo)).toBeTruthy()
})

test('a supplier finds what it sells, and what it buys', async () => {
  await signInAs('supplier')
  await renderScreens({ Me: MeScreen, orderManagement })
  await press('My RFQs')
  await press('Crewing')
  await screen.findByRole('tab', { name: 'Sell Orders', selected: true })
  await fireEvent.press(screen.getByRole('tab', { name: 'Buy Orders' }))
  expect((await screen.findAllByText(/^CW0000/)).length).toBeGreaterThan(1)
})
