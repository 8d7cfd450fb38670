/*
 * Runs the buyer's order list against the mocked services: the steps of a signed-in buyer, the
 * list of a guest, and an answer that arrives after the session has ended. The tests share the
 * module's single buyOrders store, so each begins with start(), which clears records, user and
 * loaded data before it renders.
 */
import { sentByGuest } from '@services/bunkering/testing'
import { resetRecords } from '@services/records/lists'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { forgetUserData } from '@/core/user/userData'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { paths } from '../endpoints'
import BunkerBuyOrdersScreen from './BunkerBuyOrdersScreen'
import { buyOrders } from './OrdersStore'

// Jest lifts this call above the imports, so the factory requires its module itself instead of
// using an imported name.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(async () => {
  for (const output of ['log', 'warn'] as const) jest.spyOn(console, output).mockImplementation(() => {})
  startSignOn()
  // The device id must be loaded before the guest test reads it with getUniqueID.
  await loadDeviceId()
})

/**
 * The sign-in comes before rendering, so that the first load is already the buyer's. Without an
 * account the screen opens for a guest.
 */
async function start(account?: 'buyer') {
  resetRecords()
  UserStore.resetData()
  forgetUserData()
  if (account) await signInAs(account)
  await renderScreens({
    BunkerBuyOrdersScreen: BunkerBuyOrdersScreen as ComponentType<never>,
    SupplierOffersScreen: undefined,
    SupplierOfferTermsScreen: undefined,
    BunkeringOrderDeliveryRecordScreen: undefined,
  })
}

const tab = async (name: RegExp) => fireEvent.press(await screen.findByRole('tab', { name }))

test('each tab has its orders, and each order its next step', async () => {
  await start('buyer')
  await screen.findByText('BU000002')
  // One number per tab in the order O, U, A, V, X: two orders are new, one is unpaid.
  expect(buyOrders.lists.counts).toEqual([2, 1, 2, 1, 2])

  await tab(/Unpaid/)
  await press('Pay Now')
  await waitFor(() => expect(route()).toBe('SupplierOfferTermsScreen'))
  await open('BunkerBuyOrdersScreen')
  await tab(/Delivered/)
  await press('Confirm')
  await waitFor(() => expect(route()).toBe('BunkeringOrderDeliveryRecordScreen'))
})

test('a guest finds what this phone has sent, under the first tab alone', async () => {
  await start()
  sentByGuest(getUniqueID(), { optPortName: 'Antwerp' })
  // The enquiry is sent after the screen has rendered, so the first page has to be refreshed to
  // find it.
  await act(() => buyOrders.lists.pages[0]?.refresh())
  await screen.findByText('Antwerp')
  await tab(/Unpaid/)
  expect(buyOrders.lists.counts).toEqual([1, 0, 0, 0, 0])
})

test('nobody sees the numbers of the user before, however late they come', async () => {
  await start('buyer')
  await screen.findByText('BU000002')
  // One answer is held for 100 ms and the session ends after about 50, so the request starts under
  // the buyer and returns under nobody.
  makeTrouble(paths.buyOrders, { delay: 100, times: 1 })
  await act(async () => {
    const late = buyOrders.lists.pages[0]?.refresh()
    // It is under way when the session ends.
    await new Promise((resolve) => setTimeout(resolve, 50))
    UserStore.resetData()
    forgetUserData()
    await late
  })
  // getOrders compares the user id from before and after the request and drops the rows when they
  // differ. The counts are therefore undefined, not five zeros.
  expect([buyOrders.lists.counts, buyOrders.lists.pages[0]?.list]).toEqual([undefined, []])
})
