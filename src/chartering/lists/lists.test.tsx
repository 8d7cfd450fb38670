import '../../../tests/measuredLists'
import type { Cargo, Offer } from '@services/chartering/records'
import { deals, requestOf } from '@services/market/deals'
import { exampleFor } from '@services/market/kinds'
import { isSide, userNamed } from '@services/market/parties'
import { apply } from '@services/market/steps'
import { resetRecords } from '@services/records/lists'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { NavigationService } from '@/core/navigation/NavigationService'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { CharteringMePageType, CharteringMeStore } from '../common/CharteringMeStore'
import CharteringNavigator from '../home/CharteringNavigator'
import { DealFilterStore } from './DealFilterStore'
import { DealLists, myCargoes } from './DealLists'
import MyCargoScreen from './MyCargoScreen'
import MyCargoSearchScreen from './MyCargoSearchScreen'

jest.mock('expo-crypto', () => require('../../../tests/phoneCrypto').phoneCrypto)

beforeAll(startSignOn)
beforeEach(() => {
  resetRecords()
  UserStore.resetData()
})

const screens: Record<string, ComponentType<never> | undefined> = {
  Home: undefined,
  MyCargoScreen: MyCargoScreen as ComponentType<never>,
  MyCargoSearchScreen: MyCargoSearchScreen as ComponentType<never>,
  CharteringNavigator: CharteringNavigator as ComponentType<never>,
  CharteringShipownerOffersScreen: undefined,
  LiftSubScreen: undefined,
  MakeOfferScreen: undefined,
  CharteringUploadRecapScreen: undefined,
}

const tab = async (name: RegExp) => fireEvent.press(await screen.findByRole('tab', { name }))

/** Between the sample charterer and the company of "both". */
const sampleIn = (status: string) =>
  deals.find(
    (deal) =>
      deal.kind === 'chartering.offer' &&
      deal.status === status &&
      isSide(deal, 'buyer', userNamed('cargoOwner')) &&
      isSide(deal, 'seller', userNamed('both')),
  ) as Offer

const agreed = { laycanFrom: Number(new Date(2031, 4, 3)), laycanTo: Number(new Date(2031, 4, 6)) }

test('a deal stands under its tab with the next step as its button, and moves on while another screen is open', async () => {
  const offer = sampleIn('S')
  Object.assign(sampleIn('F').details, agreed)
  await signInAs('cargoOwner')
  await renderScreens(screens)
  await open('MyCargoScreen')
  await tab(/On Subjects [1-9]/)
  await screen.findByText(offer.no)
  expect((await screen.findAllByText('Your turn')).length).toBeGreaterThan(0)
  expect((await screen.findAllByText(/^Valid Till/)).length).toBeGreaterThan(0)
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Lift Subjects' }))[0] as never)
  await waitFor(() => expect(route()).toBe('LiftSubScreen'))

  apply(offer, 'lift', exampleFor(offer, 'lift'))
  await act(async () => NavigationService.goBack())
  await waitFor(() => expect(screen.queryByText(offer.no)).toBeNull())
  await tab(/Fixed/)
  await screen.findByText(offer.no)
  expect(screen.getByText('03 May 2031 - 06 May 2031')).toBeTruthy()
  expect(screen.getAllByText('Delivered')).toBeTruthy()
  expect(screen.queryByText(/^Delivered Date/)).toBeNull()
})

test('a filter holds for its tab until another one is chosen, and the search finds in all tabs', async () => {
  const offer = sampleIn('Q')
  const port =
    (requestOf(offer) as Cargo).details.loadingPort ?? (requestOf(offer) as Cargo).details.deliveryPort
  await signInAs('both')
  CharteringMeStore.setSelectedIndex(CharteringMePageType.My_Order)
  await renderScreens(screens)
  await open('CharteringNavigator', { selectedTab: 'meTab' })
  await screen.findByText(offer.no)
  const cards = () => screen.queryAllByText(/^CH\d+$/).length
  const before = cards()

  await press('Filter')
  await press('See more')
  await fireEvent.press(await screen.findByRole('checkbox', { name: port?.portName }))
  await press('Confirm')
  await waitFor(() => expect(cards()).toBeLessThan(before))
  expect(screen.getByText(offer.no)).toBeTruthy()
  await tab(/Fixed/)
  await tab(/^Open/)
  await waitFor(() => expect(cards()).toBeGreaterThanOrEqual(before))

  await open('MyCargoSearchScreen', { isOrder: true })
  Object.assign(sampleIn('C').details, agreed)
  await type('My Orders', sampleIn('C').no)
  await screen.findByText(/Cancelled Date/)
  expect(screen.getByText('03 May 2031 - 06 May 2031')).toBeTruthy()
})

test('ports that were chosen stay in sight when the others fold', async () => {
  const ports = [...'ABCDEFGH'].map((portName) => ({ portId: portName, portName }))
  const choice = new DealFilterStore(async () => ({ errorCode: 0, data: ports }))
  await choice.open()
  choice.toggleAllPorts()
  choice.togglePort('H')
  choice.toggleAllPorts()
  expect(choice.portGroups.flatMap(({ data }) => data.map(({ portId }) => portId)).join('')).toBe('HABCDE')
})

test('a laycan of one day finds the cargoes of that day', async () => {
  const { details, id } = requestOf(sampleIn('Q')) as Cargo
  const day = new Date(details.laycanFrom ?? 0)
  await signInAs('cargoOwner')
  const { choice, confirmFilter, lists } = new DealLists(myCargoes)
  choice.setFrom(day)
  choice.setTo(day)
  confirmFilter()
  await lists.pages[0]?.refresh()
  expect(lists.pages[0]?.list.map(({ enquiryId }) => enquiryId)).toContain(id)
})

test('whoever has sent something comes back to the deals of that side, under the tab where they stand now', async () => {
  await signInAs('both')
  await renderScreens(screens)
  await open('CharteringNavigator')
  await open('LiftSubScreen')
  await act(async () => CharteringMeStore.goToCharteringMePage(CharteringMePageType.My_Cargo, 'FIXED'))
  expect(route()).toBe('CharteringNavigator')
  expect(await screen.findByRole('tab', { name: 'My Cargoes', selected: true })).toBeTruthy()
  expect(await screen.findByRole('tab', { name: /^Fixed/, selected: true })).toBeTruthy()
})
