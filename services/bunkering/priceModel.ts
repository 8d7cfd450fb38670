import { DAY, HOUR } from '../market/times'
import { type Port, portAt } from '../records/ports'

// Prices as a function of the day: the same after each start, and every day continues the last one.

/** Between 0 and 1, and always the same for the same seed. */
function chance(seed: string) {
  let hash = 2166136261
  for (const letter of seed) hash = Math.imul(hash ^ letter.charCodeAt(0), 16777619)
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507)
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32
}

/** Wanders between -1 and 1, and takes `days` from one turn to the next. */
export function drift(name: string, day: number, days: number) {
  const turn = Math.floor(day / days)
  const way = day / days - turn
  const [from, to] = [chance(`${name}${turn}`), chance(`${name}${turn + 1}`)]
  return 2 * (from + (to - from) * way * way * (3 - 2 * way)) - 1
}

/** US dollars for a barrel of Brent. */
const crudeOn = (day: number) =>
  71 +
  9 * drift('year', day, 130) +
  4 * drift('month', day, 31) +
  1.8 * drift('week', day, 6) +
  chance(`d${day}`)

/** What a tonne costs in Singapore when a barrel costs 71 dollars, and how much of each dollar more. */
const GRADES = {
  VLSFO: [512, 7.1],
  MGO: [704, 9.4],
  IFO380: [424, 6.2],
  ULSFO: [586, 7.6],
  LSMGO: [712, 9.5],
} as const

type Grade = keyof typeof GRADES
export const grades = Object.keys(GRADES) as Grade[]

/** What a tonne costs more than in Singapore. */
const PORTS: Record<string, number> = {
  SGSIN: 0,
  AEFJR: 4,
  NLRTM: -24,
  CNZOS: 9,
  HKHKG: 11,
  KRPUS: 26,
  USHOU: -12,
  GIGIB: 18,
  MYPKG: 14,
  BEANR: -19,
  CNSHA: 16,
  JPYOK: 41,
  GRPIR: 23,
  DEHAM: -8,
  LKCMB: 47,
  ZADUR: 38,
  BRSSZ: 29,
  USNYC: 7,
  ESALG: 20,
  PABLB: 24,
}
export const pricedPorts = Object.keys(PORTS).map(portAt)

/** Not every port sells every grade. */
const isSold = (port: string, grade: Grade) =>
  grade in { VLSFO: 1, MGO: 1 } || chance(`${port}${grade}`) > (grade === 'IFO380' ? 0.1 : 0.35)

function priceOn(day: number, port: string, grade: Grade) {
  const [price, slope] = GRADES[grade]
  const local = 7 * drift(port + grade, day, 17) + 6 * chance(`${port}${grade}${day}`)
  return price + (PORTS[port] ?? 0) + slope * (crudeOn(day) - 71) + local
}

/** When the prices of a day come out: from Honolulu to Auckland, calendars show the same day then. */
const timeOf = (day: number) => day * DAY + 10 * HOUR

/** Nobody trades at weekends, and at Christmas and New Year. */
function isTraded(day: number) {
  const date = new Date(day * DAY)
  const isHoliday = ['12-25', '12-26', '01-01'].includes(date.toISOString().slice(5, 10))
  return !isHoliday && date.getUTCDay() % 6 !== 0
}

/** The latest day whose prices were out at this time. */
function tradingDay(time: number) {
  let day = Math.floor((time - timeOf(0)) / DAY)
  while (!isTraded(day)) day--
  return day
}

const dayBefore = (day: number) => tradingDay(timeOf(day - 1))

/** The newest first. */
export function tradingDays(from: number, to = Date.now()) {
  const days = []
  const first = Math.max(from, EARLIEST)
  for (let day = tradingDay(Math.min(to, Date.now())); timeOf(day) >= first; day = dayBefore(day))
    days.push(day)
  return days.map((day) => ({ day, date: timeOf(day) }))
}

const EARLIEST = Date.UTC(2019, 11, 8)

const toCents = (price: number) => Math.round(price * 100) / 100

/** A price with its change since the last one. */
function quoted(day: number, price: (day: number) => number) {
  const now = toCents(price(day))
  const diff = toCents(now - toCents(price(dayBefore(day))))
  return { priceAtLastUpdate: now, diff, status: Math.sign(diff), obtainDate: timeOf(day) }
}

const pricesOn = (day: number, { portCode }: Port) =>
  grades
    .filter((grade) => portCode in PORTS && isSold(portCode, grade))
    .map((grade) => ({ grade, ...quoted(day, (on) => priceOn(on, portCode, grade)) }))

export const latestPrices = (port: Port) => pricesOn(tradingDay(Date.now()), port)

/** The newest first. */
export const priceHistory = (port: Port, from: number, to?: number) =>
  tradingDays(from, to).map(({ day, date }) => ({ date, gradePrices: pricesOn(day, port) }))

function barrel(day: number, price: (day: number) => number) {
  const { priceAtLastUpdate: indexValue, diff, status } = quoted(day, price)
  return { indexValue, diff, status }
}

const crudeOf = (day: number) => ({
  WTI: barrel(day, (on) => crudeOn(on) - 3.6 + 0.6 * drift('wti', on, 20)),
  Brent: barrel(day, crudeOn),
})

export const crudePrices = () =>
  Object.entries(crudeOf(tradingDay(Date.now()))).map(([indexType, { indexValue, diff }]) => ({
    indexType,
    index: indexValue,
    indexDifference: diff,
  }))
export const crudeHistory = (from: number, to?: number) =>
  tradingDays(from, to).map(({ day, date }) => ({ date, ...crudeOf(day) }))
