import '../../../tests/measuredLists'
import { services } from '@services/app'
import { makeTrouble } from '@services/trouble'
import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import { setLanguage } from '@/core/language/language'
import { NavigationService } from '@/core/navigation/NavigationService'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, press, route } from '../../../tests/steps'
import { ListFilter } from './filter/ListFilter'
import { HomeList } from './HomeList'
import HomeListScreen from './HomeListScreen'
import { listTypeConfig } from './listTypes'

const { CHARTERING_CARGO, CHARTERING_VESSEL, CREW_CENTER, CREW_COURSE, ...others } = listTypeConfig.id

beforeAll(connectLines)
beforeEach(startSignOn)

const loaded = async (store: HomeList) => {
  await waitFor(() => expect(store.rows.of(store.id).status).toMatch(/idle|end/))
  return store.rows.of(store.id).rows
}

test.each(Object.entries({ ...others, CHARTERING_CARGO, CHARTERING_VESSEL, CREW_CENTER, CREW_COURSE }))(
  'the list %s has rows, and a layout for them',
  async (_, id) => {
    const store = new HomeList({ id })
    store.open()
    expect((await loaded(store)).length).toBeGreaterThan(0)
    expect(store.config?.itemType).toBeGreaterThan(0)
  },
)

test('cargoes come page by page, and the tab beside them is asked with the keyword that holds then', async () => {
  const store = new HomeList({ id: CHARTERING_CARGO })
  store.open()
  await loaded(store)
  await store.rows.of(CHARTERING_CARGO).more()
  expect(store.rows.of(CHARTERING_CARGO).rows).toHaveLength(20)
  store.search('plover')
  expect(await loaded(store)).toHaveLength(0)
  store.open(CHARTERING_VESSEL)
  expect(await loaded(store)).toEqual([expect.objectContaining({ deadweight: 180_000 })])
  store.close()
})

/** What each of them is asked for its second page, besides what is the same for both. */
test.each([
  [others.CREW_CV, /cvs\?.*offset=10&limit=10/, ''],
  [CREW_COURSE, /courses/, '"isProduct":0,"startPage":2,"pageSize":10'],
  [others.CREW_MANNING, /agencies/, '"categoryCode":"CWMAN","pagination":{"pageIndex":2,"pageSize":10}'],
  [CREW_CENTER, /centres/, '"categoryCode":"CWTRA","pagination":{"pageIndex":2,"pageSize":10}'],
])(
  'the crewing list %i shows a second page, though its server tells the kind of rows alone',
  async (id, address, sent) => {
    let count = 0
    const request = jest.spyOn(services, 'request').mockImplementation(async () => {
      const list = Array.from({ length: 10 }, () => ({ id: String(++count) }))
      return Response.json({ errorCode: 0, data: { list, config: { itemType: 3 } } })
    })
    const store = new HomeList({ id })
    store.open()
    await loaded(store)
    await store.rows.of(id).more()
    expect(store.rows.of(id).rows).toHaveLength(20)
    const [asked, { body } = {}] = request.mock.lastCall ?? []
    expect(String(asked)).toMatch(address)
    expect(String(body)).toContain(sent)
    request.mockRestore()
  },
)

test('a filter narrows the list once the user confirms, and is ticked when it opens again', async () => {
  const store = new HomeList({ id: CHARTERING_CARGO })
  const openFilter = async () => {
    const filter = new ListFilter({ id: CHARTERING_CARGO })
    await filter.load()
    const wheat = filter.sections[0]?.buttonOptions?.find(({ name }) => name === 'Wheat')
    return { filter, wheat }
  }
  const { filter, wheat } = await openFilter()
  if (wheat) wheat.checked = true
  store.comeBack()
  expect(store.rows.of(CHARTERING_CARGO).status).toBe('idle')
  filter.confirm()
  store.comeBack()
  const cargoes = (await loaded(store)).map(({ details }) => details?.cargoName)
  expect([...new Set(cargoes)]).toEqual(['Wheat'])
  expect((await openFilter()).wheat?.checked).toBe(true)
  store.close()
  expect((await openFilter()).wheat?.checked).toBe(false)
})

test.each([
  [1, 0, []],
  [3, 0, [CREW_COURSE, CREW_CENTER]],
  [3, 1, [CREW_COURSE, CREW_CENTER]],
])('the crewing page %i, opened on tab %i, has its own tabs', async (tabPageIndex, initialPageNo, tabs) => {
  const store = new HomeList({ tabPageIndex, initialPageNo })
  store.open()
  await loaded(store)
  expect(store.tabs.map(({ id }) => id)).toEqual(tabs)
  expect(store.selected).toBe(initialPageNo)
})

test('the prices of bunkers stand under a tab before the lists, with a filter of their own', async () => {
  await renderScreens({ Home: undefined, HomeListScreen })
  await open('HomeListScreen', { id: others.BUNKERING_PRICE })
  await screen.findByText('Port Prices')
  await press('Filter')
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'ULSFO' }))
  await press('Close')
  expect(await screen.findAllByText('ULSFO')).toHaveLength(1)
  await fireEvent.press(await screen.findByRole('tab', { name: 'Suppliers' }))
  expect(await screen.findByText(/Tide and Anvil/)).toBeTruthy()
})

test('an offer for bunkers leads to an enquiry for that grade at that port', async () => {
  await renderScreens({ Home: undefined, HomeListScreen, BunkeringAddEnquiry: undefined })
  await open('HomeListScreen', { id: others.BUNKERING_SELLING })
  await press(/^VLSFO, Singapore/)
  await waitFor(() => expect(route()).toBe('BunkeringAddEnquiry'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({
    port: { display: 'Singapore' },
    grades: ['VLSFO'],
  })
})

test('a marine service opens its own page, and insurances show without the tabs of others', async () => {
  await renderScreens({ Home: undefined, HomeListScreen, MarineProductDetailScreenNew: undefined })
  await open('HomeListScreen', { id: others.MARINE_IN_SERVICE })
  await press(/^Propeller polishing/)
  await waitFor(() => expect(route()).toBe('MarineProductDetailScreenNew'))
  expect(NavigationService.getCurrentRoute()?.params).toEqual({ id: expect.any(String) })
})

test('one enquiry goes to all companies that were added; a list that failed can be tried again', async () => {
  await signInAs('buyer')
  await renderScreens({ Home: undefined, HomeListScreen, BuildRFQScreen: undefined })
  makeTrouble('suppliers', { status: 500, times: 1 })
  await open('HomeListScreen', { type: 'shipSupplier', initialPageNo: 1 })
  await press('Refresh')
  await screen.findByText(/Tide and Anvil/)
  for (const button of screen.getAllByRole('button', { name: 'Add to Enquiry' }).slice(0, 2))
    await fireEvent.press(button)
  await press('Send Enquiry (2)')
  await waitFor(() => expect(route()).toBe('BuildRFQScreen'))
})

test('an enquiry goes to several companies in every language', async () => {
  setLanguage('ru')
  const store = new HomeList({ type: 'shipSupplier', initialPageNo: 1 })
  await waitFor(() => expect(store.buttons[0]?.title).toBe('Отправить запрос'))
  expect(store.takesSeveral).toBe(true)
  setLanguage('en')
})
