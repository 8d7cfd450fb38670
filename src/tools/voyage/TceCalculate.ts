import { observable, runInAction } from 'mobx'
import { isNumber, MyFormatting, MyParseFloat, MyParseInt } from '@/common/numbers'
import { TceBunkerHasError, type TceKeyword, TceParams } from './TceParams'

interface Days {
  Ballast: number
  Laden: number
  Work: number
  Idle: number
}

const totalOf = ({ Ballast, Laden, Work, Idle }: Days) => Number((Ballast + Laden + Work + Idle).toFixed(2))

/** How long the voyage takes, by what the vessel does. */
export const TceDays = observable({
  Ballast: 0,
  Laden: 0,
  Work: 0,
  Idle: 0,
  get total() {
    return totalOf(this)
  },
})

const NOTHING = '0'

/** As texts to show: the days, and else US dollars. */
export const TceReport = observable({
  TotalFreight: NOTHING,
  TotalVoyageDays: NOTHING,
  TotalProfitLoss: NOTHING,
  NetEarningPerDay: NOTHING,
  CharterHireCost: NOTHING,
  BunkerCost: NOTHING,
  VoyageRelatedCost: NOTHING,
  TotalVoyageCost: NOTHING,
  FreightPerUnit: NOTHING,
})

/** Whole tenths or cents, the rest cut off. The detour over text keeps 4.35 from turning into 434 on the way. */
const cut = (value: number, parts: 10 | 100) => Math.trunc(Number((value * parts).toFixed(6)))

const shown = (value: number, decimals = 2) => (value ? MyFormatting(value.toFixed(6), decimals) : NOTHING)

function countDays(): Days {
  const calls = TceParams.PortDtls.length < 2 ? [] : TceParams.PortDtls
  const sum = (days: (number | undefined)[]) => days.reduce<number>((all, some) => all + (some ?? 0), 0)
  const legs = calls.slice(0, -1)
  const atSea = (isLaden: boolean) =>
    sum(legs.filter(({ LegType }) => (LegType === 'Laden') === isLaden).map(({ VoyageDays }) => VoyageDays))
  return {
    Ballast: Number(atSea(false).toFixed(1)),
    Laden: Number(atSea(true).toFixed(1)),
    Work: cut(sum(calls.map(({ PortDaysWork }) => PortDaysWork)), 10) / 10,
    Idle: cut(sum(calls.map(({ PortDaysIdle }) => PortDaysIdle)), 10) / 10,
  }
}

/** Nothing typed is no consumption, but no price either. */
const tenthsOf = (keyword: TceKeyword) => cut(Number(TceParams[keyword].value), 10)
const centsOf = (keyword: TceKeyword) =>
  TceParams[keyword].value ? cut(MyParseFloat(TceParams[keyword].value), 100) : Number.NaN

/** US dollars. */
function bunkerCost({ Ballast, Laden, Work, Idle }: Days) {
  if (TceBunkerHasError()) return 0
  const cost = (consumption: [keyword: TceKeyword, days: number][], price: TceKeyword) =>
    (consumption.reduce((sum, [keyword, days]) => sum + tenthsOf(keyword) * cut(days, 10), 0) / 100) *
    (centsOf(price) / 100)
  const fuel = cost(
    [
      ['Ballast', Ballast],
      ['Laden', Laden],
      ['fWork', Work],
      ['fIdle', Idle],
    ],
    'FOUnitPrice',
  )
  const diesel = cost(
    [
      ['AtSea', Ballast + Laden],
      ['dWork', Work],
      ['dIdle', Idle],
    ],
    'DOUnitPrice',
  )
  return fuel + diesel
}

/** What the phone can tell by itself, as the user types; the rest of the report is the server's. */
export function TceCalculate() {
  const days = countDays()
  const { DailyHireRate, PerUnit, CargoQty } = TceParams
  const hire = DailyHireRate.hasErr ? 0 : totalOf(days) * MyParseInt(DailyHireRate.value)
  const freight =
    PerUnit.hasErr || CargoQty.hasErr
      ? 0
      : (cut(MyParseFloat(PerUnit.value), 100) * MyParseInt(CargoQty.value)) / 100
  const report = {
    BunkerCost: shown(bunkerCost(days)),
    CharterHireCost: shown(hire),
    TotalFreight: shown(freight),
  }
  runInAction(() => {
    Object.assign(TceDays, days)
    Object.assign(TceReport, report)
  })
}

export function TceParseReport(report: Record<string, unknown>) {
  runInAction(() => {
    for (const field of Object.keys(TceReport) as (keyof typeof TceReport)[]) {
      const value = report[field]
      TceReport[field] = isNumber(value) ? shown(Number(value), field === 'TotalVoyageDays' ? 1 : 2) : NOTHING
    }
  })
}
