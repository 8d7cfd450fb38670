/*
 * Tests the comparison store by itself and the bunker price screen as it is rendered.
 * `makeTrouble` lets a named request fail a given number of times. Clearing that and the saved
 * choices before each test keeps one test's failures and ports out of the next. The store tests
 * open a store, change it, and compare the names in `series` with `FIRST`, where order counts too.
 */
import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native'
import { DateUnit } from '@/components/charts/period'
import { ToolsStorage } from '@/components/prices/ToolsStorage'
import { fillPort } from '@/core/api/ports'
import { NavigationService } from '@/core/navigation/NavigationService'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route } from '../../../tests/steps'
import BunkerPriceScreen from './BunkerPriceScreen'
import { PortComparisonStore } from './PortComparisonStore'

/**
 * Not one of the default ports, so its joining shows as a sixth name.
 */
const busan = fillPort(portAt('KRPUS'))
const names = ({ series }: PortComparisonStore) => series.map(({ name }) => name)
const FIRST = ['Singapore', 'Fujairah', 'Hong Kong', 'Rotterdam', 'Zhoushan']

beforeEach(async () => {
  clearTrouble()
  // With nothing saved, `open` falls back to the default ports and to VLSFO.
  await ToolsStorage.savePortComparisonSelectedPorts(null)
  await ToolsStorage.savePortComparisonSelectedGrade(null)
})

test('a port joins the comparison with its prices, also when the period changes meanwhile', async () => {
  const store = new PortComparisonStore()
  await store.open()
  // Added twice at once, to show that a port already waiting joins only once. The promises are not
  // awaited yet, so the next line still sees the list without it.
  const added = [store.onAddPort(busan), store.onAddPort(busan)]
  expect(names(store)).toEqual(FIRST)
  // The period changes while both additions are under way. Whichever answer is used, it must carry
  // Busan's prices too.
  await Promise.all([...added, store.chart.setPeriod(DateUnit.WEEK)])
  expect(names(store)).toEqual([...FIRST, 'Busan'])
  expect(store.chart.data.at(-1)?.values[busan.portId]?.value).toBeGreaterThan(0)

  store.onDeletePort(portAt('SGSIN').portId)
  await store.onGradeSelect('MGO')
  // An empty grade is ignored, so MGO stays the chosen one.
  await store.onGradeSelect('')
  // A new store knows only what was saved: the defaults without Singapore, then Busan at the end.
  const next = new PortComparisonStore()
  await next.open()
  expect([next.selectedGrade, ...names(next)]).toEqual(['MGO', ...FIRST.slice(1), 'Busan'])
})

test('a port whose prices did not come is not compared, until they do', async () => {
  const store = new PortComparisonStore()
  await store.open()
  // Just one request fails, so the reload further down succeeds.
  makeTrouble('selectGradePortsPrices', { status: 500, times: 1 })
  await store.onAddPort(busan)
  expect(names(store)).toEqual(FIRST)
  expect(store.chart.history.status).toBe('failed')
  // The port is still waiting in the store, so it joins by this reload without being added again.
  await store.chart.history.reload()
  expect(names(store)).toEqual([...FIRST, 'Busan'])
})

test('what a user compares is not there for the next one', async () => {
  currentUser.signIn({ userId: '1' })
  await ToolsStorage.savePortComparisonSelectedPorts([busan])
  // The ports were saved under the first user. The second has none, and so gets the defaults.
  currentUser.signIn({ userId: '2' })
  const store = new PortComparisonStore()
  await store.open()
  expect(names(store)).toEqual(FIRST)
  currentUser.signOut()
})

test('a long press on a port offers an enquiry for it', async () => {
  await renderScreens({ Home: undefined, BunkerPriceScreen, BunkeringAddEnquiry: undefined })
  await open('BunkerPriceScreen')
  const [popular] = await screen.findAllByRole('button', { name: /^Busan/ })
  fireEvent(popular as never, 'longPress', { nativeEvent: { pageX: 300, pageY: 200 } })
  await press('Send Enquiry for This Port')
  await waitFor(() => expect(route()).toBe('BunkeringAddEnquiry'))
  // Both names are expected, since the bubble fills in whichever the pressed port lacks.
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    port: { portId: busan.portId, portName: 'Busan', display: 'Busan' },
  })
})

test('crude oil has its latest prices, and its chart can be tried again', async () => {
  // The history fails once, which brings up the button pressed below.
  makeTrouble('selectHistoricalData', { status: 500, times: 1 })
  await renderScreens({ Home: undefined, BunkerPriceScreen })
  await open('BunkerPriceScreen', { initialPage: 2 })
  await press('Refresh')
  const brent = await screen.findByRole('switch', { name: /Brent/ })
  // The price itself is awaited, as the switch may be there before it.
  await waitFor(() => expect(within(brent).getByText(/^\d\d\.\d\d$/)).toBeTruthy())
})

test('prices that failed without a network come with it', async () => {
  AppStatusStore.setServerReachable(false)
  await renderScreens({ Home: undefined, BunkerPriceScreen })
  await open('BunkerPriceScreen')
  expect((await screen.findAllByText('Refresh')).length).toBeGreaterThan(0)
  // Nothing is pressed here: the return of the connection alone must bring the prices. `act` lets
  // the updates it causes finish before the screen is searched.
  await act(async () => AppStatusStore.setServerReachable(true))
  const grade = await screen.findByRole('switch', { name: /VLSFO/ })
  await waitFor(() => expect(within(grade).getByText(/^\d+\.\d\d$/)).toBeTruthy())
})
