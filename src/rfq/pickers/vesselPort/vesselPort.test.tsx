/*
 * Tests the search for vessels and ports at three levels: the store alone, the search screen with
 * its callbacks, and a form field that opens the screen. The store tests call the search directly,
 * so the pause after typing plays no part in them. Delays and failures are set for one request at
 * a time, so the request after it succeeds.
 */
import { enter, type FleetVessel, fleet } from '@services/chartering/fleet'
import { userNamed } from '@services/market/parties'
import { resetRecords } from '@services/records/lists'
import { vessels } from '@services/records/vessels'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { VesselNameField } from '@/components/named/VesselNameField'
import { REVIZERodirad } from '@/core/api/REVIZERodirad'
import { Toast } from '@/core/feedback/Toast'
import { paths } from '@/core/settings/ApiEndpoints'
import { renderScreens } from '../../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../../tests/signOn'
import { open, press, route, type } from '../../../../tests/steps'
import VesselPortSearchScreen from './VesselPortSearchScreen'
import { VesselPortStore } from './VesselPortStore'

beforeAll(() => void jest.spyOn(console, 'log').mockImplementation(() => {}))

const namesOf = ({ hits }: VesselPortStore) => hits.rows.map((hit) => hit.name)

/**
 * Does what the screen does after its pause, but at once.
 */
function search(store: VesselPortStore, text: string) {
  store.type(text)
  store.search()
}

test('only the newest text counts, also when it is too short to be searched for', async () => {
  const store = new VesselPortStore({ searches: 'vessel' })
  // The first search is answered after 60 ms, the second without delay. The late answer must not
  // replace the newer one, so the test waits 80 ms and looks again.
  makeTrouble('vessels/search', { delay: 60, times: 1 })
  search(store, 'bright')
  search(store, 'jade heron')
  await waitFor(() => expect(namesOf(store)).toEqual(['JADE HERON']))
  await new Promise((resolve) => setTimeout(resolve, 80))
  expect(namesOf(store)).toEqual(['JADE HERON'])

  makeTrouble('vessels/search', { delay: 30, times: 1 })
  search(store, 'bright')
  // Two letters are below the shortest keyword of three, so nothing is asked. The search for
  // "bright" must still be dropped: its answer is due after 30 ms, and at 60 ms the old rows have
  // to stand.
  search(store, 'br')
  await new Promise((resolve) => setTimeout(resolve, 60))
  expect(namesOf(store)).toEqual(['JADE HERON'])
})

test('a port to which deliveries are restricted is no choice where only the others are wanted', async () => {
  const ports = [
    { id: '1', name: 'Bandar', countryName: 'Iran', countryCode3d: 'IRN' },
    { id: '2', name: 'Busan', countryName: 'Korea', countryCode3d: 'KOR' },
  ]
  const answer = { errorCode: 0, data: ports }
  const call = jest.spyOn(REVIZERodirad, 'searchPortRFQ').mockResolvedValue(answer)
  // The restriction is fixed when the store is made, so each case needs a store of its own.
  const found = async (onlyAllowed?: boolean) => {
    const store = new VesselPortStore({ searches: 'port', onlyAllowed })
    // Two characters suffice here because they are Chinese. The mocked answer does not depend on
    // them.
    search(store, '釜山')
    await waitFor(() => expect(store.hits.status).toBe('end'))
    // The check for the key tells ports from vessels, as the type of a hit allows both.
    return store.hits.rows.map((hit) => 'portName' in hit && hit.portName)
  }
  expect(await found(true)).toEqual(['Busan, Korea'])
  expect(await found()).toHaveLength(2)
  // Otherwise later tests would still get the mocked ports.
  call.mockRestore()
})

test('a failed search can be tried again, and a typed name is handed over when nothing was chosen', async () => {
  const naviCbfun = jest.fn()
  const onLeftPress = jest.fn()
  await renderScreens({ Form: undefined, VesselPortSearch: VesselPortSearchScreen })
  const params = { searches: 'vessel', hint: 'Vessel', naviCbfun, onLeftPress }
  await open('VesselPortSearch', params)
  // Set after opening: the empty text has asked for the fleet, and this failure is meant for the
  // typed search.
  makeTrouble('vessels/search', { status: 500, times: 1 })
  await type('Vessel', 'Bright')
  await fireEvent(screen.getByLabelText('Vessel'), 'submitEditing')
  await press('Refresh')
  await fireEvent.press(await screen.findByText('BRIGHT TERN'))
  const name = 'BRIGHT TERN'
  // The chosen vessel carries its name under both spellings, and forms may read either.
  expect(naviCbfun).toHaveBeenCalledWith(expect.objectContaining({ nameOfShip: name, name_of_ship: name }))
  await waitFor(() => expect(route()).toBe('Form'))
  // The screen is gone by now, so its cleanup has run and kept silent because a hit was chosen.
  expect(onLeftPress).not.toHaveBeenCalled()

  await open('VesselPortSearch', params)
  await type('Vessel', 'Newbuilding 7')
  await press('Back')
  await waitFor(() => expect(onLeftPress).toHaveBeenCalledWith('Newbuilding 7'))
  // Still the one call from the first visit: leaving hands over text, not a choice.
  expect(naviCbfun).toHaveBeenCalledTimes(1)
})

test('owners choose among their own vessels, which bring what only the register knows of them', async () => {
  const naviCbfun = jest.fn()
  const params = { searches: 'vessel', hint: 'Vessel', withMeasures: true, naviCbfun }
  startSignOn()
  await signInAs('buyer')
  await renderScreens({ Form: undefined, VesselPortSearch: VesselPortSearchScreen })
  await open('VesselPortSearch', params)
  await press(/^SILVER PLOVER/)
  await waitFor(() => expect(route()).toBe('Form'))
  // The fleet's rows lack these. They come from a second request, which looks the vessel up by its
  // IMO number after the press.
  const measures = { draught: expect.anything(), length: expect.anything() }
  expect(naviCbfun).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'SILVER PLOVER', ...measures }))

  // If that lookup fails, the choice still goes through with what the fleet knows.
  makeTrouble('vessels/search', { status: 500, times: 1 })
  await open('VesselPortSearch', params)
  await press(/^SILVER PLOVER/)
  await waitFor(() => expect(naviCbfun).toHaveBeenCalledTimes(2))
  expect(naviCbfun).toHaveBeenLastCalledWith(expect.objectContaining({ name: 'SILVER PLOVER' }))

  // Cleared first, so that a text found at the end could only come from this visit. A fleet that
  // fails to load gives an empty list and the invitation to search, without a message.
  Toast.clear()
  makeTrouble(paths.fleetAppSample, { status: 500, times: 1 })
  await open('VesselPortSearch', params)
  await screen.findByText('Search by keyword')
  expect(Toast.text).toBeFalsy()
})

test('of a large fleet, all vessels are counted and can be reached', async () => {
  await signInAs('buyer')
  const owner = { companyId: userNamed('buyer').companyId }
  const [sample] = fleet.filter((entry) => entry.owner.companyId === owner.companyId)
  // 130 vessels are more than one page of 100, so the first page shows 100 of a total of 130 and
  // the second brings the other 30.
  for (const vessel of vessels.slice(0, 130)) enter({ ...(sample as FleetVessel), vessel, owner })
  const store = new VesselPortStore({ searches: 'vessel' })
  store.search()
  await waitFor(() => expect([store.hits.list.length, store.hits.total]).toEqual([100, 130]))
  await store.hits.more()
  expect([store.hits.list.length, store.hits.status]).toEqual([130, 'end'])
  resetRecords()
})

/**
 * Gets what the field hands to its form, for a found vessel as well as for a typed name.
 */
const choose = jest.fn()
const Form = () => <VesselNameField canBeTyped setSelectedVessel={choose} />

test('a form finds its vessel by the name, or takes one that nobody knows', async () => {
  await renderScreens({ Form, VesselPortSearch: VesselPortSearchScreen })
  await press(/^Vessel Name/)
  await type('Search for a vessel', 'jade heron')
  await press(/^JADE HERON/)
  await waitFor(() => expect(route()).toBe('Form'))
  // An id of 18 digits exceeds what a JavaScript number holds exactly, so it has to stay text.
  expect(choose).toHaveBeenCalledWith(
    expect.objectContaining({ vesselId: expect.stringMatching(/^\d{18}$/), vesselName: 'JADE HERON' }),
  )
  await press(/^Vessel Name/)
  // The spaces around the name are dropped, both in the offered row and in what the form gets.
  await type('Search for a vessel', ' Newbuilding 7 ')
  await press('Use “Newbuilding 7” as typed')
  await waitFor(() => expect(route()).toBe('Form'))
  // An empty id marks a name that belongs to no known vessel.
  expect(choose).toHaveBeenLastCalledWith({ vesselId: '', vesselName: 'Newbuilding 7' })
  await press(/^Vessel Name/)
  await type('Search for a vessel', 'Newbuilding 8')
  // Where typed names are allowed, the submit key takes the name instead of searching.
  await fireEvent(screen.getByLabelText('Search for a vessel'), 'submitEditing')
  await waitFor(() => expect(route()).toBe('Form'))
  expect(choose).toHaveBeenLastCalledWith({ vesselId: '', vesselName: 'Newbuilding 8' })
})
