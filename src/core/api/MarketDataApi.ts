import { send, unasked, withIds } from '@/core/api/calls'
import type { Result } from '@/core/request/ErrorCode'
import { paths } from '@/core/settings/ApiEndpoints'
import { readAs, silent } from './calls'
import { fillPort } from './ports'

/** The price of one thing on one day. */
export interface PriceCell {
  /** US dollars for a tonne of bunkers, or for a barrel of crude oil. */
  priceAtLastUpdate?: number | null
  /** Since the price before. */
  diff?: number
  /** Below 0 when it fell. */
  status?: number
  /** 1: there was no price on this day, and that of an earlier one was filled in. */
  fillType?: number
}

export interface GradePrice extends PriceCell {
  grade: string
}

export interface PortPrice extends PriceCell {
  portId: string
  portName?: string
  portCode?: string
  countryCode?: string
}

export interface CrudePrice extends PriceCell {
  name: string
}

/** The prices of one grade at the popular ports. */
export interface PopularPrices {
  grade: string
  lastUpdateTime?: number
  portPrices?: PortPrice[]
}

/** What a barrel costs now. */
export interface LatestCrude {
  /** "WTI" or "Brent". */
  indexType?: string
  index?: number | string
  /** Since the value before. */
  indexDifference?: number
}

/** Of one crude oil on one day. */
export interface CrudeValue extends Omit<PriceCell, 'priceAtLastUpdate'> {
  indexValue?: number | null
}

export interface CrudeDay {
  date: number
  WTI?: CrudeValue
  Brent?: CrudeValue
}

const crudePrice = (name: string, { indexValue, ...cell }: CrudeValue): CrudePrice => ({
  ...cell,
  name,
  priceAtLastUpdate: indexValue,
})

/** These name their values in other words than the bunkers do. */
async function asPrices<Row, Priced>(call: Promise<Result<Row[]>>, read: (row: Row) => Priced) {
  const answer = await call
  return { ...answer, data: answer.data?.map(read) }
}

/** Some servers wrap it once more. */
interface TodaysRate {
  rate?: number
  data?: { rate?: number }
}

/** In epoch milliseconds. */
export interface TimeSpan {
  startDate: number
  endDate: number
}

/** Histories begin with the newest day. */
export const MarketDataApi = {
  /** Around a port, within 200 nautical miles. */
  portDistanceRangePrice: (portId: string) =>
    send<{ portName: string; prices?: GradePrice[] }>(withIds(paths.portDistanceRangePrice, portId), silent),
  selectPopularPortsPrices: () =>
    readAs(send<PopularPrices[]>(paths.selectPopularPortsPrices, {}, silent), (grades) =>
      grades.map((grade) => ({ ...grade, portPrices: grade.portPrices?.map(fillPort) })),
    ),
  /** All grades at one port. */
  selectPortGradesPrices: (query: TimeSpan & { portId: string }) =>
    send<{ date: number | string; gradePrices?: GradePrice[] }[]>(
      paths.selectPortGradesPrices,
      query,
      silent,
    ),
  /** One grade at several ports. */
  selectGradePortsPrices: (query: TimeSpan & { grade: string; portIds: string[]; fillType: 1 }) =>
    send<{ date: number; portPrices?: PortPrice[] }[]>(paths.selectGradePortsPrices, query, silent),
  getWTIBreant: (query: TimeSpan) =>
    asPrices(
      send<CrudeDay[]>(paths.selectOilIndexHistoricalData, query, silent),
      ({ date, WTI = {}, Brent = {} }) => ({
        date,
        crudePrices: [crudePrice('WTI', WTI), crudePrice('Brent', Brent)],
      }),
    ),
  /** Screens ask for it again and again: a refusal is none of the user's business. */
  getLatestWTIBreant: () =>
    asPrices(send<LatestCrude[]>(paths.newsOilIndex, unasked), ({ indexType = '', index, indexDifference }) =>
      crudePrice(indexType, {
        indexValue: index === undefined ? index : Number(index),
        diff: indexDifference,
      }),
    ),
  /** How many Singapore dollars a US dollar is today. */
  currenciesSGP: () =>
    readAs(send<TodaysRate>(paths.currenciesSGP, silent), ({ rate, data }) => rate ?? data?.rate),
}
