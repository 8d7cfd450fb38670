/*
 * Walks through the price board and the screens around it as a user would, by pressing buttons and
 * reading what appears; one test drives `PriceBoardStore` directly. `makeTrouble` lets chosen
 * requests fail. The stores and the storage are shared by the tests, so each test starts from a
 * fresh setup with Busan as the saved port. Tests that need other screens unmount the first ones
 * and render again.
 */
import '../../../tests/measuredLists'
import { portAt } from '@services/records/ports'
import { clearTrouble, makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { UserStore } from '@/account'
import { BunrkerPricePortSelectedKey, SelectPortStore } from '@/components/named/SelectPortStore'
import { ToolsStorage } from '@/components/prices/ToolsStorage'
import { NavigationService } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { StorageManager } from '@/core/storage/StorageManager'
import type { FoundRow } from '@/kit/found/FoundRow'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { paths } from '../endpoints'
import BunkeringAddEnquiry from '../enquiry/BunkeringAddEnquiry'
import SendingBunkeringEnquiryScreen from '../enquiry/SendingBunkeringEnquiryScreen'
import BunkeringPrices from './BunkeringPrices'
import BunkerSelectedPortsScreen from './BunkerSelectedPortsScreen'
import FoundPrices from './FoundPrices'
import { bunkeringPricesStore } from './PortPricesStore'
import { PriceBoardStore } from './PriceBoardStore'

/**
 * Most tests only need to arrive at this route, so it is registered without a screen. The test
 * about the port picked in the form renders the real one.
 */
const FORM = 'SendingBunkeringEnquiryScreen'

const Found = () => <FoundPrices row={{ dataId: portAt('SGSIN').portId } as FoundRow} />

// The stores outlive a single test, so they are emptied first. The port has to be saved before a
// board opens, since the tests expect to find Busan on it.
beforeEach(async () => {
  clearTrouble()
  bunkeringPricesStore.grades.clear()
  bunkeringPricesStore.prices.clear()
  SelectPortStore.setSelectedItems([])
  await StorageManager.save(BunrkerPricePortSelectedKey, [portAt('KRPUS')])
  await renderScreens({
    Home: undefined,
    BunkeringPrices,
    BunkeringAddEnquiry,
    BunkerSelectedPortsScreen,
    [FORM]: undefined,
  })
})

test('one press leads from a price to an enquiry for it, once the prices have come', async () => {
  // Only the first request fails, so the press on Refresh is what brings the prices.
  makeTrouble('prices/port', { status: 500, times: 1 })
  await open('BunkeringPrices')
  await press('Refresh')
  // The label of a cell ends in its price, so the digit makes this wait for a real figure and skip
  // the placeholder.
  await press(/^Busan MGO \d/)
  await waitFor(() => expect(route()).toBe(FORM))
  const { portId } = portAt('KRPUS')
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ port: { portId }, grades: ['MGO'] })
})

test('an enquiry also begins at the port of a link, and a search shows what bunkers cost there', async () => {
  const { portId, name } = portAt('SGSIN')
  await open('BunkeringAddEnquiry', { port: { portId } })
  await fireEvent.press(await screen.findByRole('checkbox', { name: /MGO/ }))
  await press(/\(1\)/)
  await waitFor(() => expect(route()).toBe(FORM))
  // The link carried only the id. The name expected here must have been looked up on the way to
  // the form.
  const begun = { port: { portId, display: name }, grades: ['MGO'] }
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject(begun)

  await screen.unmount()
  await renderScreens({ Found })
  expect(await screen.findAllByText('USD / MT')).toHaveLength(3)
})

test('a buyer who has scrolled past the chart keeps its latest prices in sight', async () => {
  // The spy lets the real method run and only records its calls.
  const steps = jest.spyOn(UsageReporter, 'onBunkeringHomeScreen')
  // Told by hand before and after the opening, so that the reporter sees the board follow Home.
  // `useBoardReports` counts F1 only for that change.
  UsageReporter.onNavigationStateChange()
  await open('BunkeringPrices')
  UsageReporter.onNavigationStateChange()
  await screen.findByRole('button', { name: /^Busan IFO380/ })
  const port = await screen.findByRole('button', { name: 'Busan' })
  // Climbs from the button to the nearest ancestor that has the handler, so the test need not know
  // how the screen is nested.
  const around = (property: string, inner = port): typeof port =>
    inner.props[property] ? inner : around(property, inner.parent as typeof port)
  // Puts the block around the port button at 200 to 600. The offset 700 is therefore past its end,
  // while 300 is still within it.
  await fireEvent(around('onLayout'), 'layout', { nativeEvent: { layout: { y: 200, height: 400 } } })
  const scrollTo = (y: number) =>
    fireEvent.scroll(around('onScroll'), {
      nativeEvent: {
        contentOffset: { y },
        contentSize: { height: 2000 },
        layoutMeasurement: { height: 600 },
      },
    })
  // Counted rather than looked up, since the grade already stands elsewhere on the board. Past the
  // chart there is exactly one more.
  const shown = () => screen.getAllByText('IFO380').length
  const before = shown()
  await scrollTo(700)
  expect(shown()).toBe(before + 1)
  await press('Bunker Enquiry')
  await act(async () => NavigationService.goBack())
  await scrollTo(300)
  expect(shown()).toBe(before)
  await press('Bunker Enquiry')
  // In `reportOnBoard`, B3 reads the same whether or not the user has scrolled, while B01 is B1
  // before `isPageScroll` is set.
  expect(steps.mock.calls.flat()).toEqual(['F1', 'B3', 'B01'])
})

test('the latest prices of one port do not stand there for another', async () => {
  const store = new PriceBoardStore()
  // Looks only at whether each grade has a price. The three grades stay in the list even when
  // their prices are gone.
  const prices = () => store.portGradesLatestPrices.map(({ price }) => Boolean(price))
  void store.portStore.onPortSelect(portAt('KRPUS'))
  await store.getPortGradesLatestPrices()
  expect(prices()).toEqual([true, true, true])
  // Without `times` the failure has to last for both calls below. The first is for the same port
  // and keeps its prices; the second comes after a change of port and must drop them.
  makeTrouble(paths.selectPortGradesLatestPrices, { status: 500 })
  await store.getPortGradesLatestPrices()
  expect(prices()).toEqual([true, true, true])
  void store.portStore.onPortSelect(portAt('NLRTM'))
  await store.getPortGradesLatestPrices()
  expect(prices()).toEqual([false, false, false])
})

test('the chart follows the port that is picked in the form', async () => {
  // Replaces the screens of `beforeEach`, because here the form has to be real for a port to be
  // picked in it.
  await screen.unmount()
  await renderScreens({ BunkeringPrices, [FORM]: SendingBunkeringEnquiryScreen })
  await screen.findByRole('button', { name: 'Busan' })
  await press('Bunker Enquiry')
  await press(/Delivery Port/)
  await fireEvent.press((await screen.findAllByText('Rotterdam'))[0] as never)
  await act(async () => NavigationService.goBack())
  expect(await screen.findByRole('button', { name: 'Rotterdam' })).toBeTruthy()
})

test('the board shows the grades that are ticked, and one at least', async () => {
  await open('BunkeringPrices')
  await screen.findByRole('button', { name: /^Busan IFO380/ })
  await press('Select Bunker Grade')
  // The order matters: the first two grades can be unticked, but IFO380 is then the last one left.
  // Unticking it brings up the message, and its column stays.
  for (const grade of ['VLSFO', 'MGO', 'IFO380'])
    await fireEvent.press(await screen.findByRole('checkbox', { name: grade }))
  await press('Close')
  await screen.findByText('Please select at least 1 bunker grade')
  expect(screen.queryByRole('button', { name: /^Busan VLSFO/ })).toBeNull()
  expect(screen.getByRole('button', { name: /^Busan IFO380/ })).toBeTruthy()
})

test('who takes away every port sees none, until the popular ones are asked for', async () => {
  await ToolsStorage.saveSettingPort('true')
  await open('BunkeringPrices')
  await screen.findByRole('button', { name: /^Busan VLSFO/ })
  await press('Edit')
  // Busan is the only port that was saved, so this leaves the list empty.
  await press('Remove Busan')
  await screen.findByText('Port Settings')
  await act(async () => NavigationService.goBack())
  await press('Popular Ports')
  // Rotterdam was never saved in this test, so its row can only come from the popular ports.
  await screen.findByRole('button', { name: /^Rotterdam VLSFO/ })
  expect(screen.queryByText('You have no ports to manage')).toBeNull()
})

test('who signs in on the board finds the own ports there, and adds to them', async () => {
  startSignOn()
  await signInAs('buyer')
  // Saved while the buyer is signed in. After the sign-out the board shows Busan, so finding
  // Rotterdam later proves that signing in switched the ports.
  await ToolsStorage.saveBoardPorts([portAt('NLRTM')] as never)
  await act(() => UserStore.logout())
  await open('BunkeringPrices')
  await screen.findByRole('button', { name: /^Busan VLSFO/ })
  await act(() => signInAs('buyer'))
  await press('Edit')
  expect(await screen.findByRole('button', { name: 'Remove Rotterdam' })).toBeTruthy()
  // Signs out again, so that the session does not reach the next test.
  await act(() => UserStore.logout())
})

test('marked ports go together, after a question', async () => {
  // Clears what `beforeEach` saved, so the list read back at the end must have been written by the
  // removal.
  await StorageManager.save(BunrkerPricePortSelectedKey, null)
  SelectPortStore.setSelectedItems(['KRPUS', 'SGSIN', 'NLRTM'].map(portAt) as never)
  await open('BunkerSelectedPortsScreen')
  await press('Edit')
  for (const name of ['Busan', 'Rotterdam']) await fireEvent.press(await screen.findByText(name))
  await press('Remove')
  await press('Yes')
  const names = (ports?: { name: string }[]) => ports?.map(({ name }) => name)
  // The removal has to reach both the store in memory and the saved list, or the ports would
  // differ after a restart.
  expect(names(SelectPortStore.selectedItems)).toEqual(['Singapore'])
  expect(names(await StorageManager.awaitLoad(BunrkerPricePortSelectedKey))).toEqual(['Singapore'])
})

test('all that can be pressed on the board has a name before the figures are there', async () => {
  // Fails for the whole test, so the oil figures never arrive and their buttons must have names
  // without them.
  makeTrouble('newsOilIndex', { status: 500 })
  await open('BunkeringPrices')
  await screen.findByRole('button', { name: /^Busan MGO/ })
  for (const button of screen.getAllByRole('button')) expect(button).toHaveAccessibleName()
})
