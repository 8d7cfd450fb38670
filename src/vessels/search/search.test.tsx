/*
 * Runs the search screens and the store against sample services whose answers can be delayed or
 * made to fail. The tests cover late answers, the search by number and by name, the filter and the
 * change of a fleet. Most of them render the real screens and act through visible texts; the
 * filter's effect on the data is checked on the store alone.
 */
import { type Vessel, vessels } from '@services/records/vessels'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { autorun } from 'mobx'
import { UserStore } from '@/account'
import { Toast } from '@/core/feedback/Toast'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { MapDataApi } from '../MapDataApi'
import SearchableAllVesselList from './SearchableAllVesselList'
import VesselSearchScreen from './VesselSearchScreen'
import VesselSearchSinglePageScreen from './VesselSearchSinglePageScreen'
import { VesselSearchStore } from './VesselSearchStore'

// Jest lifts this call above the imports, so the factory has to require its module itself.
jest.mock('@/platform/map', () => require('../../../tests/flatMap'))

const MAP = 'VesselSearchDrawerNavigator'

// The sample works out its sea lanes once. On a busy machine, that takes longer than an answer may.
beforeAll(() => void vessels.map(({ ais }) => ais))
// A delay or failure that one test did not use up would otherwise hit the next.
beforeEach(clearTrouble)

const openMap = async () => {
  // The search page is registered under the name that the map screen navigates to; the route names
  // have to match.
  await renderScreens({
    Home: undefined,
    [MAP]: VesselSearchScreen,
    VesselSearchSinglePageScreen,
    login: undefined,
  })
  await open(MAP)
}

const [first, second] = vessels as [Vessel, Vessel]
const onMap = ({ name_of_ship }: Vessel) => `On the map: ${name_of_ship}`

test('a press on a ship shows that ship, whatever comes late for another', async () => {
  await openMap()
  // Only the first matching request is slowed down, so the first ship's answer arrives after the
  // second's.
  makeTrouble('v1/graphql', { delay: 300, times: 1 })
  await press(onMap(first))
  await press(onMap(second))
  await screen.findByText(second.imo)
  // Waits 400 ms, longer than the delay of 300, so the late answer has had its chance to do harm
  // before its absence is checked.
  await act(async () => new Promise((over) => setTimeout(over, 400)))
  expect(screen.queryByText(first.imo)).toBeNull()
  // A press on the map beside the ships hides the sheet.
  await press('Water')
  expect(screen.queryByText(second.imo)).toBeNull()
})

test('a ship is found by its IMO number, and shown on the map', async () => {
  await openMap()
  await screen.findByText(onMap(first))
  await press('Search Vessel Name / IMO / MMSI')
  const wanted = vessels[700] as Vessel
  await type('Search Vessel Name / IMO / MMSI', wanted.imo)
  await press(new RegExp(`^${wanted.name_of_ship}`))
  // Choosing a ship calls the map's callback and goes back, so the map has to be the current route
  // again.
  await waitFor(() => expect(route()).toBe(MAP))
  await screen.findByText(wanted.imo)
  expect(screen.getByText(onMap(wanted))).toBeTruthy()
})

test('a form gets the ship of a name, and not those whose numbers hold the text', async () => {
  await renderScreens({ Home: undefined, SearchableAllVesselList })
  const onVesselSelect = jest.fn()
  await open('SearchableAllVesselList', { onVesselSelect })
  // The query also looks into numbers, but the store keeps only rows whose name contains the text,
  // so an IMO number finds nothing here.
  await type('Search', first.imo)
  await screen.findByText('No results found')
  // Lower case shows that the comparison ignores case.
  await type('Search', first.name_of_ship.toLowerCase())
  await press(new RegExp(`^${first.name_of_ship}`))
  await waitFor(() => expect(route()).toBe('Home'))
  expect(onVesselSelect).toHaveBeenCalledWith(expect.objectContaining({ vessel_id: first.vessel_id }))
})

test('the filter leaves some ships, or none', async () => {
  const store = new VesselSearchStore()
  // "ALL" is no array, so the store leaves ageRange out of the request. The two arrays are sent.
  await store.getVessels({ vesselType: ['YACHT', 'OTHER'], dwtRange: ['10000-'], ageRange: 'ALL' })
  const types = new Set(store.vesselFeatures?.features.map(({ properties }) => properties.vesselType))
  // A set holds each type once, and sorting makes the order of the ships irrelevant.
  expect([...types].sort()).toEqual(['OTHER', 'YACHT'])
  makeTrouble('vesselList', { status: 500, times: 1 })
  expect(await store.getVessels()).toBe(false)
  // The failed request answered false and left the ships of the former one in place.
  expect(store.vesselFeatures?.features.length).toBeGreaterThan(0)

  // What was asked for before nothing was ticked comes too late.
  const late = store.getVessels()
  // Clearing cancels the request just started, so its answer is dropped instead of filling the map
  // again.
  store.clearVesselFeatures()
  await late
  expect(store.vesselFeatures).toBeUndefined()
})

test('a map that the filter has emptied stays empty when the network is back', async () => {
  await openMap()
  await screen.findByText(onMap(first))
  await press('Filter')
  // Each group starts with "All" ticked; pressing it in each leaves nothing ticked, which is not
  // the same as choosing all.
  for (const all of await screen.findAllByText('All')) await fireEvent.press(all)
  await press('Confirm')
  await waitFor(() => expect(screen.queryByText(onMap(first))).toBeNull())
  const load = jest.spyOn(MapDataApi, 'queryVesselsByConditionNew')
  await act(async () => AppStatusStore.setServerReachable(false))
  await act(async () => AppStatusStore.setServerReachable(true))
  expect(load).not.toHaveBeenCalled()
})

test('a company takes a ship into its fleet, and then says where it is free', async () => {
  startSignOn()
  await signInAs('both')
  await openMap()
  await press(onMap(second))
  // Until it is known whether she is in the fleet, nothing can be done.
  await fireEvent.press(await screen.findByRole('button', { name: 'My Fleet', disabled: false }))
  await press('Update Position')
  await screen.findByRole('button', { name: /Open Port.*Singapore/i })
  // It goes by itself, perhaps before a busy machine looks.
  const told = jest.fn()
  // Runs at once and again whenever the text changes, so even a toast that is soon gone is
  // recorded. It has to start before Confirm is pressed.
  const stop = autorun(() => told(Toast.text))
  await press('Confirm')
  await waitFor(() => expect(told).toHaveBeenCalledWith('Updated successfully'))
  stop()
  // The user store is shared by the whole module, so the sign-in would outlast this test.
  UserStore.logout()
})
