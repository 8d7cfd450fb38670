/*
 * Drives the market's lists, screens and API calls against the records of the test services. Tests
 * of a bare list reset the records and load its pages themselves, while tests of a screen go
 * through start, which also renders the screens and may sign an account in. Failures are staged
 * with makeTrouble and cleared after each test.
 */
import '../../../tests/measuredLists'
import { type FleetVessel, fleet } from '@services/chartering/fleet'
import type { CargoDetails } from '@services/chartering/records'
import { dealsOf } from '@services/market/deals'
import { memory } from '@services/onlyOnce'
import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import type { accounts } from '@services/records/users'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { CargoApi } from '../api/CargoApi'
import { VesselApi } from '../api/VesselApi'
import { sector } from '../common/sector'
import { paths } from '../endpoints'
import { CharteringHomeStore } from '../home/CharteringHomeStore'
import FindCargoDetailScreen from './details/FindCargoDetailScreen'
import FindCargoScreen from './FindCargoScreen'
import { isCargo, openCargoes, openVessels, wholeMarket } from './marketLists'

// Jest lifts this call above the imports, so the factory has to require its module itself.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(async () => {
  startSignOn()
  await loadDeviceId()
})
// A trouble that no request has used up would otherwise strike in the next test.
afterEach(clearTrouble)

/**
 * Resets the records and the user before signing in, so nothing of an earlier test shows through.
 * Without an account the test runs as a guest. Names set to undefined have no screen given here;
 * for MakeOfferScreen the route's name is all that gets checked.
 */
async function start(account?: keyof typeof accounts) {
  resetRecords()
  UserStore.resetData()
  if (account) await signInAs(account)
  await renderScreens({
    Home: undefined,
    FindCargo: FindCargoScreen,
    FindCargoDetail: FindCargoDetailScreen as ComponentType<never>,
    MakeOfferScreen: undefined,
    login: undefined,
  })
}

/** All cargoes of the market. */
async function cargoes() {
  // One page of 500 stands for the whole market, which holds as long as there are no more cargoes
  // than that.
  const page = { pageNo: 1, pageSize: 500 }
  const answer = await CargoApi.getCargoList({ vesselType: 'ALL', sorts: [], page })
  return answer.data?.content ?? []
}

// The number is how often the first sort item is pressed: 0 leaves it ascending, and 1 turns it to
// descending.
test.each([0, 1])(
  'both sides of the market come in one order, page by page, without a gap',
  async (turns) => {
    resetRecords()
    const [list] = wholeMarket()
    const { order, pages } = list as NonNullable<typeof list>
    for (let turn = 0; turn < turns; turn++) order.items[0] && order.press(order.items[0])
    await pages.refresh()
    // Ends as soon as the status is no longer idle, be it at the end or after a failure. The
    // counts below would reveal a list that stopped early.
    while (pages.status === 'idle') await pages.more()
    // A cargo is placed by the start of its laycan and a vessel by its open date, which is how the
    // two kinds compare within one list.
    const days = pages.list.map((row) => (isCargo(row) ? row.laycanFrom : row.openDate) ?? 0)
    // Sorts a copy, since sort works in place and the list would otherwise be compared with
    // itself.
    expect(days).toEqual([...days].sort((a, b) => (turns ? b - a : a - b)))
    expect(pages.list.filter(isCargo)).toHaveLength((await cargoes()).length)
    expect(pages.list).toHaveLength(list?.total ?? 0)
  },
)

test('after a refresh that failed, both sides go on where they were', async () => {
  resetRecords()
  const [list] = wholeMarket()
  const { pages } = list as NonNullable<typeof list>
  await pages.refresh()
  // Fails the cargo request once while the vessels still answer, which is where the two sides
  // could drift apart.
  makeTrouble(paths.getCargoList, { status: 500, times: 1 })
  await pages.refresh()
  await pages.more()
  // The rows of the first refresh and those of the single call for more make 20 together.
  expect(pages.list).toHaveLength(20)
})

test('where nothing is recommended, the first page shows the newest', async () => {
  resetRecords()
  // A successful answer without content, not a failure. Each spy gives it once, and later calls
  // reach the real function.
  const nothing = { errorCode: 0, data: [] }
  jest.spyOn(CargoApi, 'getRecommendCargolList').mockResolvedValueOnce(nothing)
  jest.spyOn(VesselApi, 'getRecommendVesselList').mockResolvedValueOnce(nothing)
  const { cargoes, vessels, loadNewest } = new CharteringHomeStore()
  await loadNewest()
  expect([cargoes.data?.length, vessels.data?.length]).toEqual([10, 10])
})

test('a list follows the sector that was chosen elsewhere, and its own filter', async () => {
  await start('both')
  await open('FindCargo')
  await screen.findAllByText('Dry Bulk')
  // The sector is shared state outside the screen; act lets the renders it causes settle.
  await act(async () => sector.setSelectedVesselType('TANKER'))
  await waitFor(() => expect(screen.queryByText('Dry Bulk')).toBeNull())
  expect(screen.getAllByText('Oil Tanker').length).toBeGreaterThan(1)
  // The header offers this button only for a filtered list, so the sector chosen elsewhere has to
  // count as a filter here.
  await press('Clear')
  await screen.findAllByText('Dry Bulk')

  const list = openCargoes()
  // 86,400,000 milliseconds are one day, so the filter begins 20 days ahead.
  const from = new Date(Date.now() + 20 * 86_400_000)
  list.setFrom(from)
  await list.pages.refresh()
  expect(list.pages.list.length).toBeGreaterThan(0)
  // A laycan that ends on the chosen day still fits, hence the extra day against that day's
  // midnight. A row without laycanTo counts as 0 and fails.
  for (const { laycanTo = 0 } of list.pages.list)
    expect(laycanTo + 86_400_000).toBeGreaterThan(from.setHours(0, 0, 0, 0))
})

test('a vessel that is free from the early morning on is found for that day', async () => {
  resetRecords()
  // This is the service's own record and no copy, so the new open date is what the list request
  // finds.
  const early = fleet.find(({ isOnMarket }) => isOnMarket) as FleetVessel
  // setHours returns the new time in milliseconds, here in the hour after one in the morning,
  // local time.
  early.openDate = new Date(Date.now() + 20 * 86_400_000).setHours(1)
  const list = openVessels()
  list.setFrom(new Date(early.openDate))
  await list.pages.refresh()
  expect(list.pages.list.map(({ id }) => id)).toContain(early.id)
})

test('what a guest has posted is no cargo of somebody else after the sign-in', async () => {
  await start()
  const port = { loadingPortId: portAt('SGSIN').id, dischargingPortId: portAt('CNSHA').id }
  // The laycan runs from 10 to 20 days ahead.
  const laycan = { laycanFrom: Date.now() + 864_000_000, laycanTo: Date.now() + 1_728_000_000 }
  const terms = { vesselType: 'DRY BULK', charteringType: 'VC', ...port, ...laycan } as const
  const said = { cargoStatus: 'MARKET_ORDER', anonymous: false, businessType: 'No-Comm' } as const
  const page = { pageNo: 1, pageSize: 100 }
  await CargoApi.inviteOffer({ ...terms, ...said, matched: [], page })
  // Takes the first deal for the cargo just posted, which relies on the newest standing first.
  const [{ id } = { id: '' }] = dealsOf('chartering.cargo')
  // Signing in comes after the posting, and the cargo must then carry this user's id.
  await signInAs('both')
  const { data: posted } = await CargoApi.getCargoDetails(id)
  expect(posted?.enquiryUserId).toBe(currentUser.userInformation.userId)
})

test('a nameless cargo tells nothing of its charterer, and an owner offers for it', async () => {
  await start('both')
  // Cargoes with an offer are passed over, so the one made here would be the first.
  const isOffered = (id: string) => dealsOf('chartering.offer').some(({ requestId }) => requestId === id)
  const hidden = (await cargoes()).find((cargo) => cargo.anonymous === 1 && !isOffered(cargo.enquiryId))
  await open('FindCargoDetail', { enquiryId: hidden?.enquiryId })
  expect((await screen.findAllByText(/Undisclosed/)).length).toBeGreaterThanOrEqual(5)
  // The page draws the switch for the poster alone, so its absence shows that the reader counts as
  // somebody else.
  expect(screen.queryByRole('switch')).toBeNull()
  await press('Make Offer')
  await waitFor(() => expect(route()).toBe('MakeOfferScreen'))
})

test('its charterer hides behind a cargo, and the switch goes back where the server refuses', async () => {
  await start('cargoOwner')
  const { userId } = currentUser.userInformation
  // The cargo must be open, or there is no switch, and not yet anonymous, or turning it on would
  // change nothing.
  const own = dealsOf<CargoDetails>('chartering.cargo').find(
    ({ buyer, status, details }) => buyer?.userId === userId && status === 'O' && !details.anonymous,
  )
  await open('FindCargoDetail', { enquiryId: own?.id })
  // Looks the switch up anew for each turn, as the page may have rendered in between.
  const turn = async () => fireEvent(await screen.findByRole('switch'), 'valueChange', true)
  // The poster gets the button for received offers in place of the chat.
  expect(screen.queryByRole('button', { name: 'Chat' })).toBeNull()

  // The refusal drops the wish without loading again, so the switch falls back to the record's
  // false.
  makeTrouble(paths.updateCargoAnonymous, { status: 500, times: 1 })
  await turn()
  await waitFor(() => expect(screen.getByRole('switch').props.value).toBe(false))
  expect(screen.queryByText(/Undisclosed/)).toBeNull()
  // Where the answer gets lost, the posting shows whether it has come.
  memory.isThere = false
  makeTrouble(paths.updateCargoAnonymous, { lost: true, times: 1 })
  await turn()
  await screen.findAllByText(/Undisclosed/)
  // The switch stays on although no answer came, because the posting itself already shows the
  // change.
  expect(screen.getByRole('switch').props.value).toBe(true)
  memory.isThere = true
})
