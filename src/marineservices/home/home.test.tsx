/*
 * Runs the home page, the lists and the search against the local services, from store level up to
 * whole visits through several screens. Troubles put on a path delay or fail a set number of its
 * answers, which lets the tests fix the order in which answers arrive. The chosen port, the user
 * and the troubles outlive a single test, so they are cleared after each one.
 */
import '../../../tests/measuredLists'
import { services as offered } from '@services/marineservices/catalogue/services'
import type { Wanted } from '@services/marineservices/orders/records'
import { dealsOf } from '@services/market/deals'
import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { UserStore } from '@/account'
import { currentUser } from '@/core/user/currentUser'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route, type } from '../../../tests/steps'
import { paths } from '../endpoints'
import MarineServiceListScreen from '../list/MarineServiceListScreen'
import MarineServiceSearch from '../list/MarineServiceSearch'
import { MarineServicePortStore } from '../service/servicePort'
import { MarineServiceHomeStore } from './MarineServiceHomeStore'
import MarineServiceNavigator from './MarineServiceNavigator'

beforeAll(startSignOn)
// Without this, a port chosen or a user signed in by one test would decide what the next one sees.
afterEach(() => {
  clearTrouble()
  UserStore.resetData()
  MarineServicePortStore.initData()
})

/**
 * The name is set by hand, since the tests compare the name of the chosen port with it.
 */
const rotterdam = { ...portAt('NLRTM'), portName: 'Rotterdam' }
/**
 * A service that lists no ports counts as offered everywhere, so it passes at Rotterdam too.
 */
const isAtRotterdam = ({ id }: { id: string }) => {
  const { ports } = offered.find((service) => service.id === id) ?? {}
  return ports?.includes('NLRTM') ?? true
}

/**
 * The routes without a component are only destinations here: the tests look at the name of the
 * route they reach, not at what it draws.
 */
const start = () =>
  renderScreens({
    MarineServiceNavigator: MarineServiceNavigator as ComponentType<never>,
    MarineServiceListScreen: MarineServiceListScreen as ComponentType<never>,
    MarineServiceSearch: MarineServiceSearch as ComponentType<never>,
    MarineProductDetailScreenNew: undefined,
    EmergencyForm: undefined,
    CustomServiceSupport: undefined,
  })

// Two loads overlap: the one for the earlier port is held back, the one for Rotterdam is not.
test('late answers for an earlier port show nowhere, and nothing is recommended twice', async () => {
  const home = new MarineServiceHomeStore()
  // The delay is used up by one request, so the early load has to start before the port changes
  // and the second load begins.
  makeTrouble(paths.msRecommend, { delay: 200, times: 1 })
  const early = home.load()
  MarineServicePortStore.saveSelectPort(rotterdam)
  // Both are awaited, so the late answer has surely come in before anything is checked.
  await Promise.all([home.load(), early])
  // Duplicates could turn up on any page, hence the list is read to its end first.
  while (home.services.status !== 'end') await home.services.more()

  expect(home.bannerList.length).toBe(3)
  const shown = [...home.bannerList, ...home.services.list]
  expect(shown.every(isAtRotterdam)).toBe(true)
  // A set keeps each id once, so equal sizes mean no repeats: 3 banners and 50 listed services
  // must give 53 different ids.
  expect(new Set(shown.map(({ id }) => id)).size).toBe(shown.length)
  expect(home.services.list.length).toBe(50)
})

// Three cases in turn: the recent port is taken over, a choice made meanwhile wins over it, and a
// visitor who has moved on to a product keeps the port.
test('a visit goes on at the port of the last order, unless the user has chosen one', async () => {
  await signInAs('buyer')
  const { userId } = currentUser.userInformation
  const last = dealsOf<Wanted>('marineservices.request').find(({ buyer }) => buyer?.userId === userId)
  // The order is changed in place, so that the service answers with Rotterdam as the port last
  // used.
  if (last) last.details.orderInfo.portId = rotterdam.portId
  new MarineServiceHomeStore().open()
  await waitFor(() => expect(MarineServicePortStore.selectPort.portName).toBe('Rotterdam'))

  // The answer takes 100 ms and Hamburg is chosen before it; the wait of 200 ms lets the answer
  // arrive, so that the check shows it was ignored.
  makeTrouble(paths.getMaineServicesRecentPort, { delay: 100, times: 1 })
  new MarineServiceHomeStore().open()
  MarineServicePortStore.saveSelectPort({ ...portAt('DEHAM'), portName: 'Hamburg' })
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(MarineServicePortStore.selectPort.portName).toBe('Hamburg')

  // Whoever is reading about a service is not taken to another port.
  makeTrouble(paths.getMaineServicesRecentPort, { delay: 300, times: 1 })
  // The product screen opens within the 300 ms of the delay, and the 500 ms after it outlast the
  // answer.
  await start()
  await open('MarineProductDetailScreenNew')
  await new Promise((resolve) => setTimeout(resolve, 500))
  expect(MarineServicePortStore.selectPort.portName).toBe('Singapore')
})

test('a guest finds a service by its category, also when the first answer failed', async () => {
  // Only the first request for the categories fails, so the reload that follows succeeds.
  makeTrouble(paths.getBusiness, { status: 500, times: 1 })
  await start()
  await screen.findByRole('button', { name: 'Reload' })
  // The telephone has to be within reach even while the categories are missing.
  expect(screen.getByRole('button', { name: /^Call \+/ })).toBeOnTheScreen()
  await press('Reload')
  fireEvent.press(await screen.findByRole('tab', { name: 'Port and logistics' }))
  // Nine of them: the last ones are in the sheet.
  await press('More')
  await press('Crew transport')
  await waitFor(() => expect(route()).toBe('MarineServiceListScreen'))
  await press(/^Van for crew, airport to jetty/)
  await waitFor(() => expect(route()).toBe('MarineProductDetailScreenNew'))
})

// The call is offered first, and the same place leads on to the form.
test('in an emergency, the telephone comes first, and a request can follow', async () => {
  await start()
  await press('Oil Spill, Tug Boat, Diver')
  expect(await screen.findByRole('button', { name: 'Call' })).toBeOnTheScreen()
  await press('Submit Enquiry Online')
  await waitFor(() => expect(route()).toBe('EmergencyForm'))
})

test('a search finds while the user types, and shows the way on where it finds nothing', async () => {
  await start()
  await open('MarineServiceSearch')
  // The trailing space is deliberate: the search must find the service in spite of it, and must
  // not take it out of the field while the user is still typing.
  await type('Search for marine services', 'hull ')
  await screen.findByRole('button', { name: /^Hull cleaning afloat/ }, { timeout: 3000 })
  expect(screen.getByLabelText('Search for marine services')).toHaveDisplayValue('hull ')
  await type('Search for marine services', 'zeppelin')
  // A word that matches nothing brings up the empty state, whose button leads to the request for a
  // quotation.
  fireEvent.press(await screen.findByRole('button', { name: 'Submit RFQ' }, { timeout: 3000 }))
  await waitFor(() => expect(route()).toBe('CustomServiceSupport'))
})
