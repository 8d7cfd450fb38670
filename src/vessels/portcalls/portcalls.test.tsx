/*
 * Tests the port calls screen and its two stores against simulated services that can be told to
 * fail or to answer late. Some tests drive the rendered screen through its labels, others call a
 * store directly. Expected ports and particulars are read from the sample vessels and not written
 * out. Troubles and settings are shared between tests, so both are put back before each one.
 */
import { settings } from '@services/records/settings'
import { type Vessel, vessels } from '@services/records/vessels'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, type } from '../../../tests/steps'
import { MapDataApi } from '../MapDataApi'
import VesselSearchSinglePageScreen from '../search/VesselSearchSinglePageScreen'
import PortCallsScreen from './PortCallsScreen'
import { PortCallsStore } from './PortCallsStore'
import { VesselCallsStore } from './VesselCallsStore'

const SWITCH = 'APP_PORTCALL_ENABLED'

// The sample works out its sea lanes once. On a busy machine, that takes longer than an answer may.
beforeAll(() => void vessels.map(({ ais }) => ais))
beforeEach(() => {
  clearTrouble()
  // With the switch off, the port tab that a later test presses would not be there.
  settings.set(SWITCH, 'true')
})

/**
 * The cast only tells the compiler that the sample has two ships; nothing checks it at run time.
 */
const [first, second] = vessels as [Vessel, Vessel]
/**
 * With the MMSI included, the store can ask for calls without waiting for the vessel's details.
 */
const itemOf = ({ vessel_id, mmsi, name_of_ship }: Vessel) => ({ vessel_id, mmsi, name_of_ship })
const lastPort = (vessel: Vessel) => vessel.voyages().calls(0, Date.now()).at(-1)?.port.name

const openScreen = async (item?: object) => {
  await renderScreens({ Home: undefined, PortCallsScreen, VesselSearchSinglePageScreen })
  await open('PortCallsScreen', { item })
}

test('a ship is looked up, and its calls are shown', async () => {
  await openScreen()
  await press('Search Vessel Name / IMO / MMSI')
  await type('Search Vessel Name / IMO / MMSI', second.imo)
  await press(new RegExp(`^${second.name_of_ship}`))
  expect((await screen.findAllByText(lastPort(second) as string)).length).toBeGreaterThan(0)
})

test('calls that could not be loaded can be asked for again', async () => {
  // The trouble strikes once, so the request after Refresh succeeds.
  makeTrouble('vesselportcalls', { status: 500, times: 1 })
  await openScreen(itemOf(first))
  await press('Refresh')
  expect((await screen.findAllByText(lastPort(first) as string)).length).toBeGreaterThan(0)
})

test('a link that names a ship by her id alone leads to her calls', async () => {
  // Here the store has to load the vessel's details first and take the MMSI from them.
  await openScreen({ vessel_id: first.vessel_id })
  expect((await screen.findAllByText(lastPort(first) as string)).length).toBeGreaterThan(0)
})

test('what comes late for a former ship is dropped', async () => {
  const store = new VesselCallsStore()
  // Only one answer is held back, so that the first ship's calls can arrive after the second's.
  makeTrouble('vesselportcalls', { delay: 200, times: 1 })
  store.show(itemOf(first))
  store.show(itemOf(second))
  await quiet()
  // Row 0 is the filter row that the store puts before the first page, so the latest call is at
  // index 1.
  expect(store.calls.list[1]).toMatchObject({ portName: lastPort(second) })
  // itemOf leaves the deadweight out, so it can only come from the details loaded for the second
  // ship.
  expect(store.vessel?.deadweight).toBe(second.deadweight)
})

test('a port expects the ships that are on their way there', async () => {
  const store = new PortCallsStore()
  // The filter is still the default one: Singapore, from now to the end of the day one month
  // ahead.
  await store.calls.refresh()
  const { list } = store.calls
  expect(list.length).toBeGreaterThan(1)
  // Each map makes a new array, so sorting does not reorder the store's own list.
  expect(list.map(({ eta }) => eta)).toEqual(list.map(({ eta }) => eta).sort())
  const ship = vessels.find(({ vessel_id }) => vessel_id === list[0]?.vesselId)
  const { data } = await MapDataApi.vesselOnRouteStatus(ship?.mmsi as string)
  expect([data?.toPortName, data?.vesselLatestStatus?.eta]).toEqual(['Singapore', list[0]?.eta])
  // An unknown total becomes 0, and no narrowed total could then be less, so the test would fail
  // and not pass by accident.
  const all = store.futurePortCallsOnPortNumb ?? 0

  store.change({ vesselType: ['TANKER'] })
  // change starts the reload without returning a promise, so the test has to poll for the new
  // total.
  await waitFor(() => expect(store.futurePortCallsOnPortNumb).toBeLessThan(all))
  expect(new Set(store.calls.list.map(({ vesselType }) => vesselType))).toEqual(new Set(['TANKER']))
})

test('sizes count once they are confirmed', async () => {
  const tick = async (role: string, name: string) => fireEvent.press(await screen.findByRole(role, { name }))
  await openScreen()
  await tick('tab', 'By Port')
  // The pattern demands a total above zero. The exact text is kept, to see it disappear once the
  // filter counts.
  const all = (await screen.findByText(/^Total [1-9]\d* results$/)).props.children
  await press('DWT')
  await tick('checkbox', '> 100,000')
  // Closes the panel without confirming; the next press opens it afresh. The tick must be gone,
  // and "All" ticked again.
  await press('DWT')
  await press('DWT')
  expect(screen.getByRole('checkbox', { name: 'All' })).toBeChecked()
  await tick('checkbox', '> 100,000')
  await press('Confirm')
  await waitFor(() => expect(screen.queryByText(all)).toBeNull())
})

// Undefined stands for a setting that does not exist at all, which has to count as off just like
// 'false'.
test.each([['false'], [undefined]])('ports are not offered while the setting is %s', async (content) => {
  if (content) settings.set(SWITCH, content)
  else settings.delete(SWITCH)
  const store = new PortCallsStore()
  await store.loadPortCallSwitch()
  expect(store.showByPort).toBe(false)
})
