import { latestPrices } from '../bunkering/priceModel'
import { portAt } from '../records/ports'

interface PortCall {
  LegType?: string
  VoyageDays?: number
  PortDaysWork?: number
  PortDaysIdle?: number
}

export interface Voyage {
  [entry: string]: unknown
  PortDtls: PortCall[]
}

const sum = (values: (number | undefined)[]) => values.reduce<number>((all, value) => all + (value ?? 0), 0)
/** The phone shows days with one decimal, and reckons with what it shows. */
const tenths = (days: number) => Math.round(days * 10) / 10
const cents = (amount: number) => Math.round(amount * 100) / 100

/** What a voyage costs and brings, in US dollars. */
export function voyageReport({ PortDtls: calls, ...entries }: Voyage) {
  const of = (entry: string) => Number(entries[entry]) || 0
  const legs = calls.slice(0, -1)
  const isLaden = ({ LegType }: PortCall) => LegType === 'Laden'
  const atSea = (some: PortCall[]) => tenths(sum(some.map((leg) => leg.VoyageDays)))
  const laden = atSea(legs.filter(isLaden))
  const ballast = atSea(legs.filter((leg) => !isLaden(leg)))
  const work = sum(calls.map((call) => call.PortDaysWork))
  const idle = sum(calls.map((call) => call.PortDaysIdle))
  const days = ballast + laden + work + idle

  const fuel = of('Ballast') * ballast + of('Laden') * laden + of('fWork') * work + of('fIdle') * idle
  const diesel = of('AtSea') * (ballast + laden) + of('dWork') * work + of('dIdle') * idle
  const bunkers = fuel * of('FOUnitPrice') + diesel * of('DOUnitPrice')
  const hire = days * of('DailyHireRate')
  const freight = of('CargoQty') * of('PerUnit')
  const related = of('OtherCost') + (freight * of('TotalCommissionPer')) / 100
  const cost = bunkers + hire + related
  return {
    TotalFreight: cents(freight),
    TotalVoyageDays: cents(days),
    TotalProfitLoss: cents(freight - cost),
    // What each day earns once the voyage is paid for, before the hire.
    NetEarningPerDay: days > 0 ? cents((freight - bunkers - related) / days) : 0,
    CharterHireCost: cents(hire),
    BunkerCost: cents(bunkers),
    VoyageRelatedCost: cents(related),
    TotalVoyageCost: cents(cost),
    FreightPerUnit: of('CargoQty') > 0 ? cents(cost / of('CargoQty')) : 0,
  }
}

/** Of Singapore, where most voyages take bunkers. */
export function bunkerPrices() {
  const prices = latestPrices(portAt('SGSIN'))
  const priceOf = (wanted: string) => prices.find(({ grade }) => grade === wanted)?.priceAtLastUpdate
  return [
    { type: 'FO', grade: 'VLSFO', price: priceOf('VLSFO') },
    { type: 'DO', grade: 'MGO', price: priceOf('MGO') },
  ]
}
