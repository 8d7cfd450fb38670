import '../../../tests/measuredLists'
import { dealsOf } from '@services/market/deals'
import { memory } from '@services/onlyOnce'
import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import SendingEnquirySuccessScreen from '@/components/page/SendingEnquirySuccessScreen'
import { fillPort } from '@/core/api/ports'
import { NavigationService } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { currentUser } from '@/core/user/currentUser'
import { hideUserData } from '@/core/user/userData'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { CargoApi } from '../api/CargoApi'
import { paths } from '../endpoints'
import { FoundVesselCard } from '../found/FoundVesselCard'
import MyCargoScreen from '../lists/MyCargoScreen'
import '../routes'
import { type CargoFields, emptyCargo, hireFault, voyageFault } from './cargoForm'
import { keepCargo } from './cargoHistory'
import { MatchedVesselCard } from './MatchedVesselCard'
import MatchedVesselsScreen from './MatchedVesselsScreen'
import '../routes'
import type { Matches } from '../records'
import type { MatchedRow } from './invitation'
import { MatchVesselsStore } from './MatchVesselsStore'
import { TickedRows } from './TickedRows'

jest.mock('@/platform/map', () => require('../../../tests/flatMap'))
jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)
jest.mock('./times', () => ({ SCAN: 10, LOOK_ROUND: 10, BLANK_ROWS: 10 }))

const DAY = 86_400_000
const inDays = (days: number) => new Date(Date.now() + days * DAY)

const soybeans = (): CargoFields => ({
  ...emptyCargo(),
  cargoName: 'Soybeans',
  loadingPort: fillPort(portAt('SGSIN') ?? {}),
  dischargingPort: fillPort(portAt('CNSHA') ?? {}),
  laycanFrom: inDays(10),
  laycanTo: inDays(30),
  volume: '30000',
})

const posted = () => dealsOf('chartering.cargo').filter(({ isSample }) => !isSample)

const screens = {
  Home: undefined,
  MatchedVesselsScreen: MatchedVesselsScreen as ComponentType<never>,
  SendingEnquirySuccessScreen: SendingEnquirySuccessScreen as ComponentType<never>,
  MyCargoScreen: MyCargoScreen as ComponentType<never>,
  login: undefined,
}

/** The form of a cargo like the last one. */
async function openLikeLast(changes: Partial<CargoFields> = {}) {
  await keepCargo({ ...soybeans(), ...changes })
  await renderScreens(screens)
  await open('MatchedVesselsScreen', { vesselType: 'DRY BULK' })
  await press(/Cargo Name/)
  await press(/^Soybeans/)
}

beforeAll(async () => {
  startSignOn()
  await loadDeviceId()
})
afterEach(async () => {
  clearTrouble()
  await UserStore.logout()
})

test('a cargo like the last one is matched, all are asked, and neither the way back nor a restart changes that', async () => {
  await signInAs('cargoOwner')
  await openLikeLast()
  const times = jest.requireMock<{ SCAN: number }>('./times')
  times.SCAN = 60_000
  await press('Match')
  await press('Cancel')
  times.SCAN = 10
  await type('Volume', '25000')
  await press('Match')
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Select All' }))
  await press('Back')
  expect(await screen.findByLabelText('Volume')).toHaveDisplayValue('25000')
  await press('Match')
  await screen.findByRole('button', { name: 'Submit' })
  await restart(screens)
  await open('MatchedVesselsScreen', { vesselType: 'TANKER' })
  await press('Match')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const [cargo] = posted()
  expect(cargo?.details).toMatchObject({ cargoName: 'Soybeans', volume: '25000', vesselType: 'DRY BULK' })
  expect(dealsOf('chartering.offer').some(({ requestId }) => requestId === cargo?.id)).toBe(true)
})

test('whoever does not know whether a cargo was posted looks among the own ones, and the form waits', async () => {
  const before = posted().length
  memory.isThere = false
  await signInAs('cargoOwner')
  await openLikeLast()
  await press('Match')
  makeTrouble(paths.inviteOfferV3, { lost: true, times: 1 })
  await press('Submit')
  await screen.findByText(/may have arrived/)
  await press('Submit')
  await press('Look There')
  await waitFor(() => expect(route()).toBe('MyCargoScreen'))
  await screen.findAllByText('Soybeans')
  await act(async () => NavigationService.goBack())
  expect(await screen.findByRole('button', { name: 'Submit' })).toBeTruthy()
  expect([route(), posted().length]).toEqual(['MatchedVesselsScreen', before + 1])
  memory.isThere = true
})

test('a cargo of long ago is matched once its laycan has a new first day', async () => {
  await openLikeLast({ laycanFrom: inDays(-30), laycanTo: inDays(-20) })
  await press('Match')
  await press(/Laycan From/)
  await press('OK')
  await press('Match')
  expect(await screen.findByRole('button', { name: 'Submit' })).toBeTruthy()
})

test('a guest sees who could carry it, and says who it is before anybody is asked', async () => {
  const before = posted().length
  await openLikeLast()
  await press('Match')
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Select All' }))
  await press('Submit')
  expect(await screen.findAllByText(/Company Name cannot be empty/)).toBeTruthy()
  await type('Company Name', 'Tide Grain')
  await type('Contact Person', 'Ana')
  await type('Contact Number', '81234567')
  await type('Email', 'ana@tidegrain.example')
  await press('Match')
  await press('Submit')
  expect(await screen.findByText(/Please agree to/)).toBeTruthy()
  expect(posted()).toHaveLength(before)
  await fireEvent.press(await screen.findByRole('checkbox', { name: /terms/i }))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  expect(posted()).toHaveLength(before + 1)
})

test('a private cargo that no list knows is posted by whoever signs in at the end', async () => {
  const invite = jest.spyOn(CargoApi, 'inviteOffer')
  await openLikeLast()
  makeTrouble(paths.cargoName, { delay: 60_000 })
  await press(/Cargo Name/)
  await type('Search', 'Moon dust')
  await press('Moon dust')
  await fireEvent.press(await screen.findByRole('checkbox', { name: /private/i }))
  await press(/Sign In/)
  await waitFor(() => expect(route()).toBe('login'))
  await act(async () => {
    await signInAs('cargoOwner')
    NavigationService.goBack()
  })
  await press('Match')
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Select All' }))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('SendingEnquirySuccessScreen'))
  const said = { cargoName: 'Moon dust', cargoStatus: 'PRIVATE_ORDER' }
  expect(invite.mock.calls[0]?.[0]).toMatchObject({
    ...said,
    phoneNumber: currentUser.userInformation.phoneNumber,
    drybulkInfo: said,
  })
})

test.each<[string, () => Promise<void>]>([
  [
    'an expired session',
    async () => {
      await act(async () => {
        hideUserData()
        currentUser.signOut()
        NavigationService.popToTop()
      })
      await signInAs('cargoOwner')
    },
  ],
  ['the end of the application', () => restart(screens)],
])(
  'what was typed for either kind of charter waits over %s, whichever way leads back to it',
  async (_, ends) => {
    const choose = async (name: string) => fireEvent.press(await screen.findByRole('tab', { name }))
    await signInAs('cargoOwner')
    await renderScreens(screens)
    await open('MatchedVesselsScreen', { vesselType: 'TANKER' })
    await type('Volume', '25000')
    await choose('Time Charter')
    await type('Duration', '6')
    await ends()
    await open('PostCargoScreen')
    expect(await screen.findByText('Oil Tanker')).toBeTruthy()
    expect(await screen.findByLabelText('Duration')).toHaveDisplayValue('6')
    await choose('Voyage Charter')
    expect(await screen.findByLabelText('Volume')).toHaveDisplayValue('25,000')
  },
)

test('an owner who was left out is not asked after a restart', () => {
  const all = (rows: MatchedRow[]) => rows
  const matches = { shipCompanyList: [{ shipOwnerId: '1' }] } as Matches
  const [before, after] = [new TickedRows(all), new TickedRows(all)]
  before.take(matches)
  before.toggleAllChecked()
  after.takeBack(before.written)
  after.take(matches, true)
  expect(after.chosen).toEqual([])
})

test('of two owners of one vessel, the one that is ticked is asked', async () => {
  const vesselList = ['1', '2'].map((shipOwnerId) => ({ vesselId: '7', source: 'Open', shipOwnerId }))
  jest.spyOn(CargoApi, 'matchVessel').mockResolvedValueOnce({ errorCode: 0, data: { vesselList } })
  const store = new MatchVesselsStore('DRY BULK')
  store.cargo.set(soybeans())
  await store.matchVessels()
  const { rows, isChecked, onIsCheckedChanged } = store.found
  rows.slice(1).forEach(onIsCheckedChanged)
  expect(rows.map(isChecked)).toEqual([false, true])
  // The way from port to port is on the map.
  await waitFor(() => expect(store.route?.length).toBeGreaterThan(2))
})

test.each([
  [
    'a vessel fits, nobody is asked but whom the charterer ticks',
    [{ vesselId: '7', source: 'Open', shipOwnerId: '1' }],
    [],
  ],
  ['none does, the platform may know of one', [], ['3']],
])('where %s', async (_, vesselList, asked) => {
  const owners = ['Gull Rock', 'HRB Chartering', 'HRB Tankers']
  const shipCompanyList = owners.map((shipOwnerName, index) => ({
    shipOwnerId: String(index + 2),
    shipOwnerName,
    source: 'Open',
    tag: 'DEFAULT',
  }))
  const data = { vesselList, shipCompanyList }
  jest.spyOn(CargoApi, 'matchVessel').mockResolvedValueOnce({ errorCode: 0, data })
  const store = new MatchVesselsStore('DRY BULK')
  store.cargo.set(soybeans())
  await store.matchVessels()
  expect(store.found.chosen.map(({ shipOwnerId }) => shipOwnerId)).toEqual(asked)
})

test('whoever keeps a vessel back is not found by the map or a card', async () => {
  const vessel = {
    vesselId: '7',
    vesselName: 'JADE HERON',
    source: 'Open',
    anonymous: 1,
    year: 2011,
    shipOwnerId: '3',
    shipOwnerName: 'Gull Rock',
    vesselType: 'TANKER',
    volume: 48000,
  }
  jest.spyOn(CargoApi, 'matchVessel').mockResolvedValueOnce({ errorCode: 0, data: { vesselList: [vessel] } })
  const store = new MatchVesselsStore('TANKER')
  store.cargo.set(soybeans())
  await store.matchVessels()
  expect(store.shipsOnMap).toMatchObject([{ vesselId: '7' }])
  expect(JSON.stringify(store.shipsOnMap)).not.toMatch(/HERON|Gull/)
  await render(
    <>
      <MatchedVesselCard item={vessel} isChecked={false} onCheckedChanged={jest.fn()} />
      <FoundVesselCard vessel={vessel} onInvite={jest.fn()} />
    </>,
  )
  expect(screen.getAllByText(/48,000/)).toHaveLength(2)
  expect(screen.queryByText(/HERON|Gull|2011/)).toBeNull()
})

const ship = { ...emptyCargo(), deliveryPort: {}, laycanFrom: inDays(1), laycanTo: inDays(2) }

test.each([
  ['a cargo without a port', voyageFault({ ...soybeans(), dischargingPort: undefined }), 'ports'],
  ['a laycan of long ago', voyageFault({ ...soybeans(), laycanFrom: inDays(-2) }), 'laycan'],
  ['a cargo of no size', voyageFault({ ...soybeans(), volume: '0' }), 'size'],
  ['one that takes room', voyageFault({ ...soybeans(), volume: '', capacity: '900' }), undefined],
  ['a range that runs backwards', hireFault({ ...ship, volumeFrom: '5000', volumeTo: '3000' }, true), 'size'],
  [
    'a container ship of one size',
    hireFault({ ...ship, volumeFrom: '3000', volumeTo: '3000' }, true),
    undefined,
  ],
  ['another ship of no size', hireFault({ ...ship, volumeFrom: '3000', volumeTo: '3000' }, false), 'size'],
])('%s', (_, fault, at) => expect(fault?.at).toBe(at))
