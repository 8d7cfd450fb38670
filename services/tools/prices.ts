/*
 * Serves prices of bunkers and crude oil, and the daily freight indices. Bunker and crude prices
 * come from the price model, while the indices are computed here from its `drift`, by name and
 * day. The histories run over trading days between a start and an optional end. No handler stores
 * anything.
 */
import { Hono } from 'hono'
import { paths } from '@/core/settings/ApiEndpoints'
import { paths as toolsPaths } from '@/tools/endpoints'
import {
  crudeHistory,
  crudePrices,
  drift,
  latestPrices,
  priceHistory,
  tradingDays,
} from '../bunkering/priceModel'
import { popularPorts, ports } from '../records/ports'
import { done, nameIn, refused, route } from '../reply'

/**
 * Milliseconds. Dividing a moment by it numbers the UTC days since 1970, and `isNoted` turns down
 * those such as 7, 38 and 69, with a remainder of 7 by 31.
 */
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

marketPrices.on(...route(paths.selectPopularPortsPrices), (c) => {
  const popular = popularPorts().slice(0, 8)
  const groups = GRADES.map((grade) => {
    const portPrices = popular.map((port) => {
      const { portId, portCode, countryCode } = port
      const price = latestPrices(port).find((one) => one.grade === grade)
      return { portId, portCode, countryCode, portName: nameIn(c, port), ...price }
    })
    // The date comes from the first port that has one for this grade; a port without the grade
    // still keeps its row, without a price.
    return { grade, lastUpdateTime: portPrices.find((one) => one.obtainDate)?.obtainDate, portPrices }
  })
  return done(c, groups)
})

marketPrices.on(...route(paths.selectPortGradesPrices), async (c) => {
  const { portId, startDate, endDate } = await c.req.json<Span & { portId?: string }>()
  const port = portOf(portId)
  if (!port) return refused(c, 'There is no such port')
  // A day without notes stays in the list, so the dates have no gap; only its prices are taken
  // away.
  return done(
    c,
    priceHistory(port, startDate, endDate).map((day) =>
      isNoted(day) ? day : { ...day, gradePrices: undefined },
    ),
  )
})

marketPrices.on(...route(paths.selectGradePortsPrices), async (c) => {
  const { grade, portIds, startDate, endDate } = await c.req.json<
    Span & { grade: string; portIds: string[] }
  >()
  // Unknown ids drop out here, because `flatMap` dissolves the empty list that stands in for them.
  const histories = portIds
    .flatMap((portId) => portOf(portId) ?? [])
    .map((port) => ({ port, days: priceHistory(port, startDate, endDate) }))
  // Days and histories are matched by position, which holds only while `priceHistory` gives the
  // same days in the same order as `tradingDays` for one span. Where a price is missing, the row
  // has just its `portId`.
  const days = tradingDays(startDate, endDate).map(({ date }, index) => ({
    date,
    portPrices: histories.map(({ port, days }) => ({
      portId: port.portId,
      ...days[index]?.gradePrices.find((price) => price.grade === grade),
    })),
  }))
  return done(c, days)
})

marketPrices.on(...route(paths.selectOilIndexHistoricalData), async (c) => {
  const { startDate, endDate } = await c.req.json<Span>()
  return done(c, crudeHistory(startDate, endDate))
})
marketPrices.on(...route(paths.newsOilIndex), (c) => done(c, crudePrices()))

/** Wanders around a level, as freight does: wide over a season, and a little each day. */
const index = (name: string, level: number, day: number) =>
  Math.round(level * (1 + 0.3 * drift(name, day, 75) + 0.08 * drift(`${name} week`, day, 9)))

/**
 * The overall index is weighted from the three rounded parts: 2900, 1650 and 1180 give 1160 + 495
 * + 354 = 2009.
 */
function dryOn(day: number) {
  const [bci, bpi, bsi] = [index('bci', 2900, day), index('bpi', 1650, day), index('bsi', 1180, day)]
  return { bdi: Math.round(0.4 * bci + 0.3 * bpi + 0.3 * bsi), bci, bpi, bsi }
}
const tankersOn = (day: number) => ({ bdti: index('bdti', 980, day), bcti: index('bcti', 690, day) })

// One handler serves both indices and differs only in the function for the values. `as const`
// keeps each pair a tuple, so that path and function have their own types.
for (const [path, valuesOn] of [
  [toolsPaths.getBDI, dryOn],
  [toolsPaths.getBTI, tankersOn],
] as const) {
  marketPrices.on(...route(path), async (c) => {
    const { startDate, endDate, pagination } = await c.req.json<
      Span & { pagination: { pageIndex: number; pageSize: number } }
    >()
    const { pageIndex, pageSize } = pagination
    const days = tradingDays(startDate, endDate)
    // Pages count from 1: page 2 of 10 takes the days 10 to 19, counted from 0. A page past the
    // end is empty, while `total` still counts the whole span. Dates are written as UTC days.
    const records = days
      .slice((pageIndex - 1) * pageSize, pageIndex * pageSize)
      .map(({ day, date }) => ({ date: new Date(date).toISOString().slice(0, 10), ...valuesOn(day) }))
    return done(c, { records, total: days.length })
  })
}
