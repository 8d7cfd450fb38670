import { Hono } from 'hono'
import { BASE_URL, HRBMockURL } from '@/core/settings/ApiEndpoints'
import * as paths from '@/core/settings/endpoints/market'
import { getBDI, getBTI } from '@/tools/endpoints'
import {
  crudeHistory,
  crudePrices,
  drift,
  latestPrices,
  priceHistory,
  tradingDays,
} from '../bunkering/priceModel'
import { popularPorts, ports } from '../records/ports'
import { at, done, nameIn, refused } from '../reply'

const DAY = 86_400_000

interface Span {
  startDate: number
  endDate?: number
}

/** On some days nobody has noted the prices, and the record of the day is empty. */
const isNoted = ({ date }: { date: number }) => Math.floor(date / DAY) % 31 !== 7

/** What bunkers, crude oil and freight cost. Anybody may read it. */
export const marketPrices = new Hono()

const GRADES = ['VLSFO', 'MGO', 'IFO380']
const portOf = (portId?: string) => ports.find(({ id }) => id === portId)

marketPrices.post(at(BASE_URL, paths.selectPopularPortsPrices), (c) => {
  const popular = popularPorts().slice(0, 8)
  const groups = GRADES.map((grade) => {
    const portPrices = popular.map((port) => {
      const { portId, portCode, countryCode } = port
      const price = latestPrices(port).find((one) => one.grade === grade)
      return { portId, portCode, countryCode, portName: nameIn(c, port), ...price }
    })
    return { grade, lastUpdateTime: portPrices.find((one) => one.obtainDate)?.obtainDate, portPrices }
  })
  return done(c, groups)
})

marketPrices.post(at(BASE_URL, paths.selectPortGradesPrices), async (c) => {
  const { portId, startDate, endDate } = await c.req.json<Span & { portId?: string }>()
  const port = portOf(portId)
  if (!port) return refused(c, 'There is no such port')
  return done(
    c,
    priceHistory(port, startDate, endDate).map((day) =>
      isNoted(day) ? day : { ...day, gradePrices: undefined },
    ),
  )
})

marketPrices.post(at(BASE_URL, paths.selectGradePortsPrices), async (c) => {
  const { grade, portIds, startDate, endDate } = await c.req.json<
    Span & { grade: string; portIds: string[] }
  >()
  const histories = portIds
    .flatMap((portId) => portOf(portId) ?? [])
    .map((port) => ({ port, days: priceHistory(port, startDate, endDate) }))
  const days = tradingDays(startDate, endDate).map(({ date }, index) => ({
    date,
    portPrices: histories.map(({ port, days }) => ({
      portId: port.portId,
      ...days[index]?.gradePrices.find((price) => price.grade === grade),
    })),
  }))
  return done(c, days)
})

marketPrices.post(at(BASE_URL, paths.selectOilIndexHistoricalData), async (c) => {
  const { startDate, endDate } = await c.req.json<Span>()
  return done(c, crudeHistory(startDate, endDate))
})
marketPrices.get(at(BASE_URL, paths.newsOilIndex), (c) => done(c, crudePrices()))

/** Wanders around a level, as freight does: wide over a season, and a little each day. */
const index = (name: string, level: number, day: number) =>
  Math.round(level * (1 + 0.3 * drift(name, day, 75) + 0.08 * drift(`${name} week`, day, 9)))

function dryOn(day: number) {
  const [bci, bpi, bsi] = [index('bci', 2900, day), index('bpi', 1650, day), index('bsi', 1180, day)]
  return { bdi: Math.round(0.4 * bci + 0.3 * bpi + 0.3 * bsi), bci, bpi, bsi }
}
const tankersOn = (day: number) => ({ bdti: index('bdti', 980, day), bcti: index('bcti', 690, day) })

for (const [path, valuesOn] of [
  [getBDI, dryOn],
  [getBTI, tankersOn],
] as const) {
  marketPrices.post(at(HRBMockURL, path), async (c) => {
    const { startDate, endDate, pagination } = await c.req.json<
      Span & { pagination: { pageIndex: number; pageSize: number } }
    >()
    const { pageIndex, pageSize } = pagination
    const days = tradingDays(startDate, endDate)
    const records = days
      .slice((pageIndex - 1) * pageSize, pageIndex * pageSize)
      .map(({ day, date }) => ({ date: new Date(date).toISOString().slice(0, 10), ...valuesOn(day) }))
    return done(c, { records, total: days.length })
  })
}
