import { runInAction } from 'mobx'
import { TceCalculate, TceDays, TceParseReport, TceReport } from './TceCalculate'
import { type PortCall, type TceKeyword, TceParams, TceParamsCfg } from './TceParams'

const voyage: PortCall[] = [
  { VoyageDays: 3.04, PortDaysWork: 1, PortDaysIdle: 0.5 },
  { LegType: 'Laden', VoyageDays: 10.26, PortDaysWork: 2, PortDaysIdle: 0 },
  { LegType: 'Laden', VoyageDays: 99, PortDaysWork: 1.5, PortDaysIdle: 0.25 },
]

const typed: Partial<Record<TceKeyword, string>> = {
  Ballast: '25',
  Laden: '28.5',
  fWork: '5',
  fIdle: '3',
  FOUnitPrice: '450.55',
  AtSea: '2',
  dWork: '1.5',
  dIdle: '0.5',
  DOUnitPrice: '700',
  DailyHireRate: '12000',
  CargoQty: '50000',
  PerUnit: '15.25',
}

function calculate(changes: typeof typed = {}, calls = voyage) {
  for (const keyword of Object.keys(TceParamsCfg) as TceKeyword[])
    TceParams[keyword].type({ ...typed, ...changes }[keyword] ?? '')
  runInAction(() => {
    TceParams.PortDtls = calls
  })
  TceCalculate()
  return { ...TceReport }
}

test('a voyage reckoned by hand', () => {
  const report = calculate()
  // 3.04 and 10.26 days at sea are rounded, 4.5 and 0.75 in port are cut.
  expect(TceDays).toMatchObject({ Ballast: 3, Laden: 10.3, Work: 4.5, Idle: 0.7, total: 18.5 })
  // Fuel oil: (75 + 293.55 + 22.5 + 2.1) t × 450.55. Diesel oil: (26.6 + 6.75 + 0.35) t × 700.
  expect(report).toMatchObject({
    BunkerCost: '200,723.73',
    CharterHireCost: '222,000',
    TotalFreight: '762,500',
  })
})

test.each<[string, typeof typed, Partial<typeof TceReport>]>([
  ['no cent gets lost on the way', { PerUnit: '4.35' }, { TotalFreight: '217,500' }],
  ['without a price there is no cost', { DOUnitPrice: '' }, { BunkerCost: '0' }],
  ['a wrong hire costs nothing', { DailyHireRate: '99999999' }, { CharterHireCost: '0' }],
  ['a wrong consumption leaves the rest', { Laden: '5000' }, { BunkerCost: '0', CharterHireCost: '222,000' }],
])('%s', (_, changes, expected) => {
  expect(calculate(changes)).toMatchObject(expected)
})

test('a single port is no voyage', () => {
  expect(calculate({}, voyage.slice(0, 1))).toMatchObject({ BunkerCost: '0', CharterHireCost: '0' })
})

test('the report of the server as it is shown', () => {
  TceParseReport({
    TotalVoyageDays: 18.55,
    TotalProfitLoss: -1234.567,
    BunkerCost: '2500',
    TotalFreight: 'n/a',
  })
  expect(TceReport).toMatchObject({
    TotalVoyageDays: '18.6',
    TotalProfitLoss: '-1,234.57',
    BunkerCost: '2,500',
    TotalFreight: '0',
    NetEarningPerDay: '0',
  })
})
