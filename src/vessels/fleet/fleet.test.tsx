/*
 * Exercises the map, the fleet's stores and the position form together, mostly through rendered
 * screens and the same calls that the app makes. Several tests change a position behind the back
 * of a store or form, to see that it reads again before it writes. The signed-in user is shared
 * between tests, so those that sign in log out at their end; the guest's test needs nobody to be
 * signed in.
 */
import { vessels } from '@services/records/vessels'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { format } from '@/common/dates'
import { DeviceEvents } from '@/core/events/Emitter'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { getUniqueID, loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { quiet } from '../../../tests/otherSide/network'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press } from '../../../tests/steps'
import { CharteringFleetApi, type FleetShip } from './CharteringFleetApi'
import FleetMapView from './FleetMapView'
import { FIRST_PORT, FleetVessel, ON_ADD_OR_UPDATE_VESSEL_SUCCESS } from './FleetVessel'
import { openPositionForm } from './OpenPositionForm'
import { getFleetEntry } from './ownFleet'
import { PositionForm } from './PositionForm'

// Jest lifts these mocks above the imports, so each factory has to require its module itself.
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest.mock('@/platform/map', () => require('../../../tests/flatMap'))

/**
 * An empty object will do as long as nothing in these tests navigates from the map.
 */
const navigation = {} as ScreenNavigation

test('the ships of the company are on the map, and one that is pressed is shown with its owner', async () => {
  startSignOn()
  await signInAs('both')
  makeTrouble('fleet/ais', { status: 500, times: 1 })
  await render(<FleetMapView navigation={navigation} />)
  await screen.findByText('Water')
  // The one failed reading leaves the map standing, but without ships.
  expect(screen.queryByText(/^On the map/)).toBeNull()
  clearTrouble()
  // The map listens for this event and loads again, which now succeeds.
  DeviceEvents.publish(ON_ADD_OR_UPDATE_VESSEL_SUCCESS)
  await press('On the map: JADE HERON')
  expect(await screen.findByText('Amber Quay Maritime Co., Ltd.')).toBeTruthy()
  expect(await screen.findByText(/IMO: /)).toBeTruthy()
  // A press beside the ships clears the selection and hides the sheet with the ship's details.
  await press('Water')
  await waitFor(() => expect(screen.queryByText(/IMO: /)).toBeNull())
  UserStore.logout()
})

test('of an own ship on the market, the map says where and when she is free', async () => {
  startSignOn()
  await signInAs('both')
  const { data } = await CharteringFleetApi.getFleetListForAISInfo()
  // A ship without a position is left out of the map and could not be pressed.
  const { vesselId = '', vesselName } = data?.fleetItems?.find(({ lon }) => lon !== undefined) ?? {}
  // One day ahead, in milliseconds.
  const openDate = Date.now() + 86_400_000
  await CharteringFleetApi.soFixVessel({ vesselId, availability: 1, openDate, deviceId: '', ...FIRST_PORT })
  await render(<FleetMapView navigation={navigation} />)
  await press(`On the map: ${vesselName}`)
  expect(await screen.findByText(/^Open Port: Singapore/i)).toBeTruthy()
  expect(screen.getByText(`Open Date: ${format(openDate)}`)).toBeTruthy()
  UserStore.logout()
})

test('of ships without an id, the map shows what it has of the one that was pressed', async () => {
  startSignOn()
  await signInAs('both')
  // The index serves as longitude: Gull Rock lies at 0 and Amber Quay at 1. Zero counts as a
  // position, since only undefined leaves a ship out.
  const fleetItems = ['Gull Rock', 'Amber Quay'].map((shipOwnerName, lon) => ({ shipOwnerName, lon, lat: 1 }))
  jest
    .spyOn(CharteringFleetApi, 'getFleetListForAISInfo')
    .mockResolvedValueOnce({ errorCode: 0, data: { fleetItems: fleetItems as FleetShip[] } })
  await render(<FleetMapView navigation={navigation} />)
  await waitFor(() => expect(screen.getAllByText(/^On the map/)).toHaveLength(2))
  // The second one is pressed on purpose. If a missing id were compared like any other, undefined
  // would match the first ship and Gull Rock would be shown.
  await fireEvent.press(screen.getAllByText(/^On the map/)[1] as never)
  expect(await screen.findByText('Amber Quay')).toBeTruthy()
  expect(screen.queryByText(/IMO: /)).toBeNull()
  UserStore.logout()
})

test('a guest changes where the own ship is free, and has her on the map', async () => {
  // A guest's ships are kept by the id of the phone, so it has to be loaded before the position is
  // sent.
  await loadDeviceId()
  const { vessel_id: vesselId = '', name_of_ship } = vessels[0] ?? {}
  const openDate = Date.now() + 86_400_000
  const ship = { vesselId, availability: 1, openDate, deviceId: getUniqueID(), ...FIRST_PORT } as const
  await CharteringFleetApi.soFixVessel(ship)
  const read = async () => (await getFleetEntry(vesselId)).data
  const entry = await read()
  if (!entry) throw new Error('no ship')
  const shown = new FleetVessel()
  await shown.load(vesselId)
  // This step needs both an entry of the guest's own and an availability of 1. Without the entry
  // it would be `signIn`.
  expect(shown.step).toBe('findCargo')
  await renderScreens({ Home: undefined, FleetMapView })
  await act(async () => openPositionForm(entry))
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Post Anonymously' }))
  await press('Confirm')
  // Only the checkbox was typed, so the date has to come back exactly as it was read.
  await waitFor(async () => expect(await read()).toMatchObject({ anonymous: 1, openDate }))
  await open('FleetMapView')
  await screen.findByText(`On the map: ${name_of_ship}`)
  expect(screen.queryByText(/sign in|session/i)).toBeNull()
})

const soon = Date.now() + 86_400_000
// Each row has a name, what is known of the voyage, and the date and port that the form should
// offer.
test.each([
  ['ahead', { eta: soon, destinationPort: 'Santos' }, soon, 'Santos'],
  ['over', { eta: Date.now() - 1000, destinationPort: 'Santos' }, undefined, 'Santos'],
  ['unknown', { destinationPort: 'Unknown' }, undefined, undefined],
  ['nowhere that is known', { eta: soon, destinationPort: 'Atlantis' }, soon, undefined],
])('a ship is offered from her next port on: %s', async (_, voyage, date, port) => {
  // The ship's own position names Rotterdam and a day ahead. The next call replaces both, even
  // where it knows nothing: with an arrival that is over, the date is empty and does not fall back
  // to this one.
  const position = { openDate: soon, openPortId: '1', openPortName: 'Rotterdam' }
  const form = new PositionForm('OPEN_VESSEL', { vesselId: '1', ...position, ...voyage })
  form.load()
  // `load` raises the flag before it returns, so this cannot pass ahead of the port's check. For
  // an unknown port there is nothing to check and the flag is never raised.
  await waitFor(() => expect(form.isCheckingPort).toBe(false))
  expect(form.position.date?.getTime()).toBe(date)
  expect(form.position.port?.name).toBe(port)
  // The next port is known by name only. Rotterdam's id must not go along with it.
  expect(form.position.port?.id).toBeUndefined()
})

test('a ship that a colleague has added and offered meanwhile stays on the market', async () => {
  startSignOn()
  await signInAs('both')
  const { vessel_id: vesselId = '' } = vessels.at(-1) ?? {}
  const ship = new FleetVessel()
  await ship.load(vesselId)
  expect(ship.step).toBe('add')
  // This goes past `ship`, which still holds that she is not in the fleet.
  await CharteringFleetApi.soFixVessel({
    vesselId,
    availability: 1,
    openDate: Date.now() + 86_400_000,
    deviceId: '',
    ...FIRST_PORT,
  })
  // `addFleet` looks once more before it writes. It finds the colleague's entry and loads that,
  // where saving would have taken her off the market.
  await ship.addFleet()
  expect(ship.step).toBe('findCargo')
  UserStore.logout()
  // The entry is still held after the logout, but `own` gives it only to the user who read it.
  expect([ship.step, ship.free]).toEqual(['signIn', undefined])
})

test('a position that a colleague has changed meanwhile is read first, and stays where nothing else was typed', async () => {
  startSignOn()
  await signInAs('both')
  await renderScreens({ Home: undefined })
  const companyId = currentUser.userInformation.companyId
  const [{ vesselId = '' } = {}] = (await CharteringFleetApi.getFleetListForAISInfo()).data?.fleetItems ?? []
  const read = async () => (await CharteringFleetApi.getFleetDetails(vesselId, companyId)).data
  const entry = await read()
  if (!entry) throw new Error('no ship')
  await act(async () => openPositionForm(entry))
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Post Anonymously' }))
  // By then the form has read it too.
  await quiet()
  // Five days ahead, so that it differs from the date the form has read.
  const openDate = Date.now() + 5 * 86_400_000
  await CharteringFleetApi.soFixVessel({ vesselId, availability: 1, openDate, deviceId: '', ...FIRST_PORT })
  await press('Confirm')
  await waitFor(() => expect(Toast.current?.message).toMatch(/has changed meanwhile/))
  // The port was not typed, so the form now shows the colleague's.
  expect(screen.getByText(/Singapore/i)).toBeTruthy()
  // The first press has written nothing over the colleague's position.
  expect(await read()).toMatchObject({ availability: 1, openDate })
  // The second press answers the position as it now stands, so it is taken: the colleague's date
  // stays and the typed anonymity is added.
  await press('Confirm')
  await waitFor(async () => expect(await read()).toMatchObject({ availability: 1, openDate, anonymous: 1 }))
  UserStore.logout()
})
