import '../../../tests/measuredLists'
import { dealsOf } from '@services/market/deals'
import { resetRecords } from '@services/records/lists'
import { portAt } from '@services/records/ports'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import * as wheels from '@/components/inputs/wheels'
import * as ports from '@/components/select/PortPickerModal'
import { fillPort } from '@/core/api/ports'
import type { FleetVesselRow } from '@/core/api/vessels'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { loadDeviceId } from '@/core/settings/deviceId'
import { renderScreens } from '../../../tests/renderScreens'
import { restart } from '../../../tests/restart'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import PostVesselScreen from '../fleet/PostVesselScreen'
import { VesselPosting } from '../fleet/VesselPosting'
import { FoundMatches } from './FoundMatches'
import MyFoundPage from './MyFoundPage'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

const DAY = 86_400_000

const FoundTab = ({
  navigation,
  route: { params },
}: ScreenProps<{ defaultVesselId?: string } | undefined>) => (
  <MyFoundPage navigation={navigation} defaultVesselId={params?.defaultVesselId} />
)

beforeAll(async () => {
  startSignOn()
  await loadDeviceId()
})
const screens = {
  Home: undefined,
  CharteringNavigator: FoundTab,
  PostVesselScreen,
  MapVesselDetailsScreen: undefined,
}
beforeEach(async () => {
  resetRecords()
  await UserStore.logout()
  await renderScreens(screens)
})

/** Which, from when, and where. */
async function choosePosition() {
  jest.spyOn(wheels, 'openDateWheels').mockResolvedValue(new Date(Date.now() + 9 * DAY))
  jest.spyOn(ports, 'openPortPicker').mockResolvedValue(fillPort(portAt('SGSIN')))
  await press(/^\* *Vessel Name/)
  await type('Enter vessel name or IMO', 'Jade Heron')
  await fireEvent.press(await screen.findByRole('radio', { name: /JADE HERON/ }))
  await press(/^\* *Open Date/)
  await press(/^\* *Open Port/)
}

test('a guest posts a vessel, and is shown what fits it', async () => {
  await open('CharteringNavigator')
  await press('Post Vessel')
  await choosePosition()
  await type('Company Name', 'Gull Rock Shipping')
  await type('Contact Person', 'Ana Gull')
  await type('Contact Number', '81230001')
  await type('Email', 'ana@gullrock.example')
  await press('Submit')
  expect(route()).toBe('PostVesselScreen')
  await fireEvent.press(screen.getByRole('checkbox', { name: /agree/i }))
  await press('Submit')
  await waitFor(() => expect(route()).toBe('CharteringNavigator'))
  await screen.findByRole('radio', { name: /JADE HERON/, checked: true })
  expect(NavigationService.isInRouteStack('PostVesselScreen')).toBe(false)
})

test('a vessel that is half posted outlives the application', async () => {
  await signInAs('both')
  await open('PostVesselScreen')
  await choosePosition()
  await restart(screens)
  await open('PostVesselScreen')
  await press('Submit')
  await waitFor(() => expect(route()).toBe('CharteringNavigator'))
  await screen.findByRole('radio', { name: /JADE HERON/, checked: true })
})

test('a vessel whose open date has passed while it waited needs another one', () => {
  const posting = new VesselPosting()
  posting.setVessel({ vesselId: '1' } as FleetVesselRow)
  posting.setOpenDate(new Date(Date.now() - 2 * DAY))
  expect(posting.check.passes()).toBe(false)
  expect(posting.check.told?.at).toBe('openDate')
})

test('a charterer invites a vessel that fits, and again once the offer was withdrawn', async () => {
  await signInAs('cargoOwner')
  await open('CharteringNavigator')
  await screen.findByText(/^Matching Vessels/)
  const asked = () => dealsOf('chartering.offer').filter(({ status }) => status === 'O')
  const before = asked()
  const invite = async () => fireEvent.press(screen.getAllByRole('button', { name: 'Invite' })[0] as never)
  await invite()
  await waitFor(() => expect(Toast.current?.message).toBe('Invited successfully'))
  const [invitation] = asked().filter((offer) => !before.includes(offer))
  if (!invitation) throw new Error('nobody was asked')
  expect(await screen.findAllByText('Invited')).toBeTruthy()
  invitation.status = 'C'
  await invite()
  await waitFor(() => expect(asked()).toHaveLength(before.length + 1))
})

test('a vessel from the whole list changes places with the first, and stays chosen when the fleet comes again', async () => {
  await signInAs('both')
  const { vessels, load } = new FoundMatches()
  await load()
  const names = () => vessels.strip.map(({ vesselName }) => vesselName)
  const [first, second, third, ...others] = names()
  vessels.putInFront(vessels.strip[2]?.vesselId ?? '')
  await load()
  expect(names()).toEqual([third, second, first, ...others])
  expect(vessels.chosen?.vesselName).toBe(third)
})
