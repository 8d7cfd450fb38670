import '../../../tests/measuredLists'
import { resetRecords } from '@services/records/lists'
import { fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { OrderHistory } from '../me/OrderHistory'
import { MyBusinessRouters } from '../routes'

beforeAll(() => {
  startSignOn()
  connectLines()
})
beforeEach(async () => {
  resetRecords()
  UserStore.resetData()
  await renderScreens({
    Home: OrderHistory as ComponentType<never>,
    ...(MyBusinessRouters as Record<string, ComponentType<never>>),
  })
})

const ALL = ['Chartering', 'Port Agency', 'Bunkering', 'Ship Supply', 'Ship Sales', 'Marine Services']

test.each([
  ['a guest buys', undefined, ALL.filter((name) => name !== 'Ship Supply')],
  ['a guest sells', undefined, ['Ship Sales']],
  ['a company buys', 'both', ALL],
  ['a company sells', 'both', ['Chartering', 'Port Agency', 'Bunkering', 'Ship Sales']],
] as const)('%s in these lines of business', async (who, user, names) => {
  if (user) await signInAs(user)
  await open('MeBuyOrSellOrderScreen', { isBuyOrder: who.endsWith('buys') })
  await screen.findByRole('tab', { name: names[0], selected: true })
  expect(ALL.filter((name) => screen.queryByRole('tab', { name }))).toEqual(names)
})

test('a supplier finds the orders of its products, counted under all tabs at once', async () => {
  await signInAs('supplier')
  await press('Order Summary')
  await press('Ship Supply')
  await screen.findByRole('tab', { name: /^New \d/, selected: true })
  expect(await screen.findByRole('tab', { name: /^Pending [1-9]/ })).toBeTruthy()
  expect(await screen.findByRole('tab', { name: /^Confirmed [1-9]/ })).toBeTruthy()
  // Those that are paid wait for it.
  fireEvent.press(await screen.findByRole('tab', { name: /^Payment Confirming [1-9]/ }))
  fireEvent.press(await screen.findByRole('tab', { name: /^Paid [1-9]/ }))
})

test('a supplier finds what it has bought, too', async () => {
  await signInAs('supplier')
  await press('Order Summary')
  await press('Crewing')
  await fireEvent.press(await screen.findByRole('tab', { name: 'Buy Orders' }))
  expect(await screen.findByRole('tab', { name: /^Pending [1-9]/ })).toBeTruthy()
})

test('a buyer can talk about an order once its seller has priced it', async () => {
  await signInAs('buyer')
  await open('OrderSummaryScreen', { Role: 'SS', RoleType: '0' })
  const pending = await screen.findByRole('tab', { name: /^Pending [1-9]/ })
  expect(screen.queryByRole('button', { name: 'Chat' })).toBeNull()
  fireEvent.press(pending)
  expect(await screen.findByRole('button', { name: 'Chat' })).toBeTruthy()
})
