/*
 * Tests the market lists, their filters and the hearts against a simulated server whose records
 * can be reset, changed directly or made to fail. Some tests drive the stores alone; others call
 * `start`, which renders the screens for a guest or a named account, and then press and type as a
 * user would. The hearts and the records are shared by the whole module, so a test that depends on
 * them has to begin from a reset.
 */
import '../../../tests/measuredLists'
import { userNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import type { accounts } from '@services/records/users'
import { favouritesOf, markFavourite } from '@services/shipsales/market/marks'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { SNPApi } from '../SNPApi'
import FavouritesPage from './FavouritesPage'
import { toggleFavourite } from './favourites'
import { hearts } from './hearts'
import { PastSales } from './PastSales'
import PastTransactionsScreen from './PastTransactionsScreen'
import { pictureGroups } from './pictureGroups'
import VesselOnSaleScreen from './VesselOnSaleScreen'
import { VesselsForSale } from './VesselsForSale'

// Jest lifts this call above the imports, so the factory has to require its module itself and
// cannot use an imported name.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(async () => {
  await startSignOn()
  await loadDeviceId()
})
// Trouble that a test has ordered but not used up would otherwise hit the requests of the next
// one.
afterEach(clearTrouble)

/**
 * Old records and the old user go first, then the sign-in, then the screens, so that their first
 * requests are already made for the right user. Without an account the test runs as a guest.
 */
async function start(account?: keyof typeof accounts) {
  resetRecords()
  UserStore.resetData()
  if (account) await signInAs(account)
  await renderScreens({
    Home: undefined,
    VesselOnSale: VesselOnSaleScreen as ComponentType<never>,
    PastTransactions: PastTransactionsScreen as ComponentType<never>,
    Favourites: FavouritesPage as ComponentType<never>,
    AddEnquriyScreen: undefined,
    SNPVessselDetailScreenNew: undefined,
  })
}

test('vessels are narrowed, searched and sorted, page by page', async () => {
  resetRecords()
  const vessels = new VesselsForSale()
  // Loads the first page and then further ones for as long as the status returns to 'idle'; any
  // other status ends the loop.
  const all = async () => {
    await vessels.pages.refresh()
    while (vessels.pages.status === 'idle') await vessels.pages.more()
    return vessels.pages.list
  }
  const whole = await all()
  // Every row carries the total the server gave, so the first is enough to tell whether all pages
  // have come. An empty list compares 0 with 0.
  expect(whole).toHaveLength(whole[0]?.total ?? 0)

  vessels.begin({ vesselTypes: ['DRY BULK'] })
  vessels.filter.open('dwts')
  for (const value of ['3', '6']) vessels.filter.toggle({ id: 'dwts', title: '', options: [] }, value)
  // The two sizes are ticked but not applied, so the list is still narrowed by type alone.
  expect(await all()).toHaveLength(whole.filter(({ vesselType }) => vesselType === 'DRY BULK').length)
  vessels.filter.apply()
  // Price and year, by their position in the store's sort order; a change of that order has to be
  // followed here.
  const [byPrice, byYear] = [vessels.order.items[0], vessels.order.items[2]]
  if (byYear) vessels.order.press(byYear)
  const some = await all()
  const years = some.map(({ title }) => Number(title?.match(/built (\d+)/)?.[1]))
  expect(years).toEqual([...years].sort((a, b) => a - b))
  // Codes '3' and '6' cover 30,001 to 60,000 and 60,001 to 80,000 tonnes, which together make the
  // range tested here. Both sides are sorted by id because the list itself is in order of year.
  expect(some.map(({ id }) => id).sort()).toEqual(
    whole
      .filter(({ vesselType, dwt = 0 }) => vesselType === 'DRY BULK' && dwt > 30_000 && dwt <= 80_000)
      .map(({ id }) => id)
      .sort(),
  )
  // A third press leads back to the order of the server.
  for (let turn = 0; turn < 3; turn++) if (byPrice) vessels.order.press(byPrice)
  // With no sort left, the question falls back to this word.
  expect(vessels.question.orderByField).toBe('default')

  vessels.clear()
  // The question trims the outer spaces but leaves the two inner ones for the server to deal with.
  vessels.search.type(' japan  tanker ')
  const found = await all()
  expect(found.length).toBeGreaterThan(0)
  expect(found.length).toBeLessThan(whole.length)
})

test('a request to the platform begins with what the list is narrowed by', async () => {
  await start()
  await open('VesselOnSale', { vesselTypes: ['TANKER'] })
  expect((await screen.findAllByText(/DWT · built/)).length).toBeGreaterThan(1)
  await press('Age')
  fireEvent.press(await screen.findByRole('checkbox', { name: '> 15 years' }))
  await press('OK')
  await press('Purchase Request')
  // The ticked age '> 15 years' travels as code '6', and `wish` turns the lists into single
  // values.
  expect(NavigationService.getCurrentRoute()).toMatchObject({
    routeName: 'AddEnquriyScreen',
    params: { vesselType: 'TANKER', age: '6' },
  })
})

const heart = () => screen.getAllByRole('button', { name: 'Favourites' })[0]
/**
 * Looking for the heart throws while none is drawn yet; waitFor takes that as a reason to try
 * again, for up to five seconds.
 */
const heartIs = (isPressed: boolean) =>
  waitFor(() => expect(heart()?.props['aria-pressed']).toBe(isPressed), { timeout: 5000 })
/**
 * The asynchronous act lets the promises that the press has started move on before the test does.
 */
const pressHeart = () => act(async () => fireEvent.press(heart() as never))

test('a heart goes back where the server refuses, and is otherwise the same everywhere', async () => {
  await start('buyer')
  await open('VesselOnSale', { keyword: 'VLCC' })
  await heartIs(false)
  // The failed answer ends the loop in `tell` before `held` has turned, so the heart is set back
  // to what it was.
  makeTrouble(paths.addOrCancelFavouriteEnquiryForm, { status: 500, times: 1 })
  await pressHeart()
  await heartIs(false)
  // The list of favourites waits for it.
  makeTrouble(paths.addOrCancelFavouriteEnquiryForm, { delay: 300, times: 1 })
  await pressHeart()
  await heartIs(true)
  // The delay of 300 milliseconds is well below the 3000 that the list waits at most, so it is
  // asked for after the mark has arrived.
  await open('Favourites')
  expect(await screen.findByText(/^VLCC/)).toBeTruthy()
  await pressHeart()
  // The platform offers to look for another.
  await press('Close')
  await act(async () => NavigationService.goBack())
  await heartIs(false)
})

test('a heart that was taken back on another phone goes with the next list', async () => {
  await start('buyer')
  await open('VesselOnSale', { keyword: 'VLCC' })
  await heartIs(false)
  // The spy still calls the real method; it is there to get hold of the promise of that call.
  const mark = jest.spyOn(SNPApi, 'addOrCancelFavouriteEnquiryForm')
  await pressHeart()
  // The heart does not wait for the server, but the other phone does.
  await act(async () => void (await mark.mock.results[0]?.value))
  await heartIs(true)
  const { id } = userNamed('buyer')
  // Changes the server's records directly, so the phone can learn of it from a later answer alone.
  markFavourite(id, favouritesOf(id)[0]?.postingId ?? '', false)
  // Another store asks, yet the heart on the open page has to turn, since all hearts read the same
  // marks.
  await act(() => new VesselsForSale({ keyword: 'VLCC' }).pages.refresh())
  await heartIs(false)
})

test('a guest who gives up a favourite can have the platform look for another', async () => {
  await start()
  await open('VesselOnSale')
  await heartIs(false)
  // The second press does not wait for the first.
  makeTrouble(paths.addOrCancelFavouriteEnquiryForm, { delay: 300, times: 1 })
  await pressHeart()
  await heartIs(true)
  // The first call is still under way, so this press just replaces the entry in `presses`. The
  // loop in `tell` then sends the second call itself, and because that one gives up a mark, the
  // offer follows.
  await pressHeart()
  await press('Yes, Look for Me')
  // A guest has to give an address; the sheet stays open until there is one.
  expect(await screen.findByText('Invalid email address')).toBeTruthy()
  await type('Email', 'guest@ship.example')
  await press('Yes, Look for Me')
  await screen.findByText('Request sent successfully')
  expect(screen.queryByText('Shall we look for you?')).toBeNull()
})

test('what a guest has marked is there after the sign-in', async () => {
  await start()
  await open('VesselOnSale', { keyword: 'VLCC' })
  await heartIs(false)
  await pressHeart()
  await heartIs(true)
  await quiet()
  await act(() => signInAs('manning'))
  // It is asked for before the phone's marks are the user's.
  await act(() => new VesselsForSale({ keyword: 'VLCC' }).pages.refresh())
  // The list's answer must not overwrite the guest's mark. Until it is claimed, its id is in
  // `unclaimed`; afterwards it has a higher number than the request. If the count was 1 when the
  // list was asked for, claiming makes it 2, and 2 > 1 keeps the mark.
  await heartIs(true)
  await open('Favourites')
  expect(await screen.findByText(/^VLCC/)).toBeTruthy()
})

test('a heart that a guest has taken back still shows what its owner follows', async () => {
  await start('buyer')
  const { data } = await SNPApi.getLatestVesselList()
  const vessel = data?.content.find(({ isFavourite }) => !isFavourite)
  if (!vessel) throw new Error('All are followed')
  // Goes to the server without a press, so this mark is the owner's and not the phone's.
  await SNPApi.addOrCancelFavouriteEnquiryForm(vessel.id, 1)
  UserStore.resetData()
  await toggleFavourite(vessel)
  // The second press takes the id out of `unclaimed` again, so nothing of the guest's is left to
  // hold back the server's word.
  await toggleFavourite(vessel)
  await signInAs('buyer')
  await SNPApi.getLatestVesselList()
  // `vessel` was picked because it was not followed, so a true answer can come from the marks
  // alone.
  expect(hearts.has(vessel)).toBe(true)
})

test('past sales say what a type of vessel costs, and a search there is one for vessels on sale', async () => {
  resetRecords()
  const sales = new PastSales()
  await sales.pages.refresh()
  expect(sales.range).toBeUndefined()
  sales.begin({ vesselTypes: ['DRY BULK'] })
  await sales.pages.refresh()
  // The amounts depend on the records, so their form is tested and not their value.
  expect(sales.range).toEqual({
    prices: expect.stringMatching(/^USD [\d.]+M - USD [\d.]+M$/),
    period: 'Past 3 Months',
  })
  // Those of bulk carriers say nothing of what was asked for since.
  makeTrouble(paths.searchHistorySale, { status: 500, times: 1 })
  sales.begin({ vesselTypes: ['TANKER'] })
  await sales.pages.restart()
  expect(sales.range).toBeUndefined()
  await start()
  await open('PastTransactions')
  const box = () => screen.getByLabelText('Search Vessels for Sale')
  await waitFor(() => fireEvent(box(), 'focus'))
  await type('Search Vessels for Sale', 'tanker')
  // Submitting leads to the vessels for sale with the text as keyword, and the field left behind
  // is empty on return.
  await fireEvent(box(), 'submitEditing', { nativeEvent: { text: 'tanker' } })
  await waitFor(() => expect(route()).toBe('VesselOnSale'))
  expect(await screen.findByDisplayValue('tanker')).toBeTruthy()
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(box().props.value).toBe(''))
})

test('what the vessels were narrowed by holds for past sales too, and a press beside the sheet takes what is ticked', async () => {
  await start()
  const ask = jest.spyOn(SNPApi, 'searchHistorySale')
  await open('VesselOnSale', { vesselTypes: ['TANKER', 'GAS'] })
  await press('Transactions')
  // toMatchObject compares arrays in full: of the two types that were handed over, the first alone
  // is asked for.
  await waitFor(() => expect(ask.mock.lastCall?.[0]).toMatchObject({ vesselTypes: ['TANKER'], ages: [] }))
  await press('Age')
  await fireEvent.press(await screen.findByRole('checkbox', { name: '> 15 years' }))
  // A press on the backdrop has to apply the tick here, without any confirmation.
  await fireEvent.press(screen.getByTestId('backdrop'))
  await waitFor(() => expect(ask.mock.lastCall?.[0]).toMatchObject({ vesselTypes: ['TANKER'], ages: ['6'] }))
  // Puts the real method back for the tests that follow.
  ask.mockRestore()
})

test('a text that is typed may become one that the server suggests', async () => {
  const vessels = new VesselsForSale()
  await vessels.search.fastSearch('jade')
  expect(vessels.search.suggestions).toContain('JADE HERON')
  makeTrouble('search/suggestions', { delay: 100, times: 1 })
  const overtaken = vessels.search.fastSearch('bright')
  // The emptied text finishes while the answer for 'bright' is still held back by 100
  // milliseconds. That answer is awaited next, and must not bring its suggestions back.
  await vessels.search.fastSearch('')
  await overtaken
  expect(vessels.search).toMatchObject({ keyword: '', suggestions: [] })
})

test('photos stay together as long as their label is the same', () => {
  // Each letter becomes the label of one picture, and its index the path.
  const groups = (labels: string) =>
    pictureGroups([...labels].map((labelKey, index) => ({ labelKey, imagePath: String(index) }))).map(
      (group) => group.map(({ labelKey }) => labelKey).join(''),
    )
  // The last A stands apart, because B has come between it and the first two.
  expect(groups('AABA')).toEqual(['AA', 'B', 'A'])
  expect(groups('')).toEqual([])
})
