/*
 * Tests the calculator through its screens and the stores behind them: where the report sends the
 * user, when the list of ports refuses to close, which prices are filled in, and how days at sea
 * and the report follow from the inputs. Each test starts in the list of ports, opened from the
 * calculator.
 */
import { findPorts } from '@services/records/ports'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { runInAction } from 'mobx'
import { fillPort } from '@/core/api/ports'
import { renderScreens } from '../../../tests/renderScreens'
import { open, press, route, type } from '../../../tests/steps'
import type { BunkerQuote } from './TceApi'
import { TceReport } from './TceCalculate'
import TCE from './TceNavigator'
import { type TceKeyword, TceParams, TceParseBunkerList } from './TceParams'
import TcePortListNav from './TcePortListScreen'
import { TcePortStore } from './TcePortStore'
import { voyageReport } from './voyageReport'

// It is drawn natively.
jest.mock('../MapboxComponent', () => ({ MapboxComponent: () => null }))

// Both screens are needed, because "Add Port" navigates from the calculator to the list.
beforeEach(async () => {
  await renderScreens({ Home: undefined, TCE, TcePortListNav })
  await open('TCE')
  await press('Add Port')
})

// Laden is required and gets marked. AtSea may stay empty, and CargoQty, though missing, belongs
// to freight, which has to wait until the bunkers are complete.
test('the report leads to what is missing, and marks it there', async () => {
  await choosePorts('Singapore', 'Fujairah')
  await press('Done')
  await waitFor(() => expect(route()).toBe('TCE'))
  await fireEvent.press(screen.getByRole('tab', { name: 'Report' }))
  await press('Continue')
  const missing = (keyword: TceKeyword) => TceParams[keyword].error
  expect([missing('Laden'), missing('AtSea'), missing('CargoQty')]).toEqual([
    ...[expect.stringMatching(/./), undefined, undefined],
  ])
})

/** The list of ports need not say where they lie. */
const choosePorts = (...names: string[]) =>
  act(async () => {
    // Fills the rows directly, without the port picker. A name beyond the last row is skipped.
    for (const [index, name] of names.entries()) {
      const { id, countryCode } = findPorts(name)[0] ?? {}
      TcePortStore.displayPortList[index]?.set({ port: fillPort({ id, name, countryCode }) })
    }
  })

// The blank second row doesn't count, so one port brings up the alert. Later, speed 0 is below the
// least of 0.01, and finish stops before it asks for a route.
test('a single port is no voyage, and a leg needs a speed: the list stays open', async () => {
  await choosePorts('Singapore')
  await press('Done')
  await press('OK')
  expect(route()).toBe('TcePortListNav')
  await choosePorts('Singapore', 'Fujairah')
  await type('Speed (kn)', '0')
  await press('Done')
  expect(await screen.findByText('Wrong value')).toBeTruthy()
  expect(TceParams.PortDtls).toEqual([])
})

// Quotes, then the expected FOUnitPrice and DOUnitPrice. VLSFO and IFO380 both match FO but at 600
// and 450, so neither is taken; LNG matches no cell.
test.each<[string, BunkerQuote[], string[]]>([
  [
    'by their grades',
    [
      { grade: 'VLSFO', price: 600 },
      { grade: 'MGO', price: 800 },
    ],
    ['600', '800'],
  ],
  ['by their types', [{ type: 'DO', price: 800 }], ['', '800']],
  ['of fuels that nobody can tell', [{ price: 600 }, { grade: 'LNG', price: 900 }], ['', '']],
  [
    'of two fuel oils',
    [
      { grade: 'VLSFO', price: 600 },
      { grade: 'IFO380', price: 450 },
    ],
    ['', ''],
  ],
])('prices stand in for what nobody has typed: %s', (_, quotes, filledIn) => {
  // Emptied before, because a filled cell is left alone, and after, so that no price stays behind.
  const cells = [TceParams.FOUnitPrice, TceParams.DOUnitPrice]
  for (const cell of cells) cell.clear()
  TceParseBunkerList(quotes)
  expect(cells.map(({ value }) => value)).toEqual(filledIn)
  for (const cell of cells) cell.clear()
})

// At 10 knots a day covers 240 miles, hence the divisor.
test('sea days follow from distance and speed; the report waits for what is missing', async () => {
  await choosePorts('Singapore', 'Fujairah')
  await type('Speed (kn)', '10')
  await press('Done')
  await waitFor(() => expect(route()).toBe('TCE'))
  await waitFor(() => expect(TcePortStore.places).toHaveLength(2))
  const [miles = 0] = TcePortStore.legs.map(({ Distance }) => Distance)
  expect(TceParams.PortDtls[0]?.VoyageDays).toBeCloseTo(miles / 240)

  // The amounts are still missing, so no report has been asked for.
  expect(voyageReport.data).toBeUndefined()
  const typed: Partial<Record<TceKeyword, string>> = {
    Ballast: '25',
    Laden: '30',
    fWork: '5',
    fIdle: '3',
    FOUnitPrice: '500',
    DOUnitPrice: '700',
    DailyHireRate: '10000',
    CargoQty: '50000',
    PerUnit: '20',
  }
  // One action for all nine inputs, so the reactions see them together and not half filled.
  await act(async () =>
    runInAction(() => {
      for (const [keyword, text] of Object.entries(typed)) TceParams[keyword as TceKeyword].type(text)
    }),
  )
  await waitFor(() => expect(voyageReport.data).toBeDefined())
  // 50,000 of cargo at 20 each.
  expect(TceReport.TotalFreight).toBe('1,000,000')

  // Other amounts, and no answer: the former profit is not theirs.
  makeTrouble('/tools/tce', { status: 500 })
  // A new rate changes what TceBean returns, so the server is asked again after the pause and now
  // fails.
  await act(async () => TceParams.PerUnit.type('10'))
  await waitFor(() => expect(voyageReport.isError).toBe(true))
})
