/*
 * Drives the search screen by its labels and texts, with makeTrouble putting failures on chosen
 * paths. Each test starts from newly rendered screens and opens the one it needs, while the table
 * of agent replies calls readList directly. Where a request is made to fail once, the test presses
 * Refresh and then expects the result.
 */
import { type Vessel, vessels } from '@services/records/vessels'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { setLanguage } from '@/core/language/language'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import { readList } from '../readList'
import MapSearchScreen from './MapSearchScreen'

// Jest lifts this call above the imports, so the factory has to load the flat map with its own
// require.
jest.mock('@/platform/map', () => require('../../../tests/flatMap'))

const SEARCH = 'VESSEL_PORT_SEARCH'

// Trouble goes first: a failure set without a count, as for the vessel search below, must not
// reach the next test's screens.
beforeEach(async () => {
  clearTrouble()
  await renderScreens({ Home: undefined, [SEARCH]: MapSearchScreen })
})
// The other tests look for English labels, so a switch to Chinese must not outlast its test.
afterEach(() => act(async () => setLanguage('en')))

test('a search for ports finds no ships, in any language', async () => {
  await act(async () => setLanguage('zh'))
  await open(SEARCH, { action: '港口搜索' })
  await type('港口搜索', 'silver')
  expect(await screen.findByText('GBSVT')).toBeTruthy()
  // Checked only after the port has shown; before any answer is in, the ship would be absent
  // anyway.
  expect(screen.queryByText('SILVER PLOVER')).toBeNull()
})

test('a port that was found shows its terminals, and the berths of the one that is chosen', async () => {
  await open(SEARCH)
  makeTrouble('port/search', { status: 500, times: 1 })
  await type('Port Search', 'SGSIN')
  await press('Refresh')
  await press(/^Singapore SGSIN/)
  await press(/^Terminal/)
  await press('OK')
  expect(await screen.findByText('Berth 1')).toBeTruthy()
  // Deleting the text takes the port away.
  await fireEvent.changeText(screen.getByLabelText('Port Search'), '')
  // An absence proves little right after the text is emptied, so the screen gets 900 ms to settle.
  await act(async () => new Promise((over) => setTimeout(over, 900)))
  expect(screen.queryByText('Berth 1')).toBeNull()
})

test('what one search finds shows while the other one is down', async () => {
  await open(SEARCH)
  makeTrouble(paths.mapVesselSearch, { status: 500 })
  await type('Port Search', 'rotterdam')
  expect(await screen.findByText('NLRTM')).toBeTruthy()
})

const agency = { id: '7', name: 'Amber Quay' }
test.each<[string, unknown, object]>([
  ['a bare list', [agency], { data: [agency] }],
  ['under a name of its own', { companyList: [agency] }, { data: [agency] }],
  ['in the envelope', { errorCode: 0, data: { content: [agency] } }, { data: [agency] }],
  ['beside the code', { errorCode: 0, companyList: [agency] }, { data: [agency] }],
  ['with nothing in it', { errorCode: 0 }, { data: [] }],
  ['a refusal', { errorCode: 1001, errorMessage: 'No' }, { errorCode: 1001, errorMessage: 'No' }],
  ['a text', { errorCode: 0, data: 'Amber Quay' }, { errorMessage: expect.any(String) }],
])('agents come as a list: %s', async (_, reply, expected) => {
  // The reply sits inside an outer answer that succeeded, so even the refusal with 1001 arrives
  // under an errorCode of 0 and has to be dug out.
  expect(await readList(Promise.resolve({ errorCode: 0, data: reply }))).toMatchObject(expected)
})

test('agents that cannot be read leave the page, and can be asked for again', async () => {
  await open(SEARCH)
  await type('Port Search', 'SGSIN')
  makeTrouble(paths.agencies, { garbled: true, times: 1 })
  await press(/^Singapore SGSIN/)
  await fireEvent.press(await screen.findByRole('tab', { name: 'Agency List' }))
  await press('Refresh')
  expect(await screen.findByText(/Amber Quay/)).toBeTruthy()
})

test('a ship that is given by its id can be loaded again, and goes with the text', async () => {
  const [ship] = vessels as [Vessel]
  makeTrouble('v1/graphql', { status: 500, times: 1 })
  await open(SEARCH, { vesselId: ship.vessel_id })
  await press('Refresh')
  expect(await screen.findByDisplayValue(ship.name_of_ship)).toBeTruthy()
  expect(screen.getByText(ship.callsign)).toBeTruthy()
  await fireEvent.changeText(screen.getByLabelText('Port Search'), '')
  await waitFor(() => expect(screen.queryByText(ship.callsign)).toBeNull())
})

test('a ship that reports no position is shown with what is known, and is nowhere on the map', async () => {
  // Picked by its place in the records: this entry has to stay a ship without a position.
  const silent = vessels[11] as Vessel
  await open(SEARCH)
  await type('Port Search', silent.imo)
  await press(new RegExp(`^${silent.name_of_ship}`))
  expect(await screen.findByText(silent.callsign)).toBeTruthy()
  // Text in an input does not count here, so the name typed or filled into the search box adds
  // nothing to the one match.
  expect(screen.getAllByText(silent.name_of_ship)).toHaveLength(1)
  expect(screen.queryByText(/null|NaN|undefined/)).toBeNull()
})

test('a ship that is known by its MMSI alone is found by it', async () => {
  const [{ mmsi, callsign }] = vessels as [Vessel]
  // No IMO is given, and the name is not the full one. The callsign is not part of the place, so
  // it can only show once the ship's record was loaded.
  const place = { type: 'Feature' as const, id: mmsi, properties: { mmsi, name: 'PLOVER' } }
  await open(SEARCH, { place })
  expect(await screen.findByText(callsign)).toBeTruthy()
})
