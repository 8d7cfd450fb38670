import { reports } from '@services/reports'
import { clearTrouble, makeTrouble, withoutDelay } from '@services/trouble'
import { AlertConfirmStatus } from '@/common/access'
import { NavigationService } from '@/core/navigation/NavigationService'
import { StorageManager } from '@/core/storage/StorageManager'
import { Reporter } from './UsageReporter'

// The clock of these tests runs ahead of answers that take real time.
withoutDelay()

let reporter: Reporter
const later = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds)
const sent = () => reports.flatMap(({ events }) => events)

async function addEvents(count: number, first = 0) {
  for (let number = first; number < first + count; number++) reporter.add({ element: 'test', number })
  await later(100)
}

/** What the next start of the application sends. */
async function restart() {
  reporter = new Reporter()
  await reporter.loadDataFromCache()
  await later(1600)
}

beforeEach(async () => {
  jest.useFakeTimers()
  await StorageManager.saveReportData('')
  reports.length = 0
  reporter = new Reporter()
  AlertConfirmStatus.setPolicy(true)
})
afterEach(() => jest.useRealTimers())

test('ten events make a batch, with where and who', async () => {
  await addEvents(9)
  expect(reports).toHaveLength(0)
  await addEvents(1, 9)
  expect(reports).toMatchObject([{ ip: '203.0.113.7', city: 'Singapore', chan: 'HRB-IOS', user_id: '' }])
  expect(sent()).toHaveLength(10)
})

test('a day without a server and a restart lose nothing, and send nothing twice', async () => {
  makeTrouble('report/events', { status: 500 })
  await addEvents(25)
  expect(reports).toHaveLength(0)

  clearTrouble()
  reporter = new Reporter()
  await addEvents(1, 25)
  await restart()
  expect(sent().map(({ number }) => number)).toEqual([...Array(26).keys()])
  await restart()
  expect(sent()).toHaveLength(26)
})

test('before the privacy policy is accepted nothing leaves the phone', async () => {
  AlertConfirmStatus.setPolicy(false)
  await addEvents(12)
  expect(reports).toHaveLength(0)
  AlertConfirmStatus.setPolicy(true)
  await restart()
  expect(sent()).toHaveLength(12)
})

test.each([
  ['ShipSupplyNavigator', { scrollCount: 2, isClickMore: true }, 'B3：supply'],
  ['FindCargo', { isClickMore: true }, 'B015：chartering2 more'],
  ['FindCargoAndVessel', {}, ''],
  ['InsuranceHome', { isClickBanner: true, scrollCount: 1 }, 'B1：Banner'],
])('a home click on %s after %p is %s', (routeName, visit, code) => {
  Object.assign(reporter.homeData, visit)
  reporter.onAppHomeClick(routeName)
  expect(reporter.dataQueue).toMatchObject([{ element: 'Home_PV_Click', Home_S_BX: code }])
  expect(reporter.homeData.isClickBanner).toBe(false)
})

test('leaving the home page counts once, and not for a sign-in', () => {
  const goTo = (name: string) => {
    const state = { routes: [{ name, key: name }] }
    NavigationService.setNavigator({ isReady: () => true, getRootState: () => state, dispatch() {} } as never)
    reporter.onNavigationStateChange()
  }
  goTo('Home')
  goTo('BunkerNavigator')
  goTo('Home')
  reporter.onAppHomeMoreClick('FindCargo')
  goTo('FindCargo')
  goTo('Home')
  reporter.homeData.disableNavigationStateChange = true
  goTo('login')
  const codes = reporter.dataQueue.map((event) => event.Home_S_BX)
  expect(codes).toEqual(['B08：Bunkering', 'B015：chartering2 more'])
})

test('a script error is reported without its message', () => {
  reporter.onScriptError(new Error('Unexpected token in "token=secret"'), true)
  expect(reporter.dataQueue).toMatchObject([{ element: 'script_error', name: 'Error', isFatal: true }])
  expect(JSON.stringify(reporter.dataQueue)).not.toContain('secret')
})
