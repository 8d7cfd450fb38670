import * as paths from '@/core/settings/endpoints/market'
import { base, pathOf, silent } from './calls'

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

/** In epoch milliseconds. */
export interface TimeSpan {
  startDate: number
  endDate: number
}

/** Histories begin with the newest day. */
export const MarketDataApi = {
  /** Around a port, within 200 nautical miles. */
  portDistanceRangePrice: (portId: string) =>
    base.get<{ portName: string; prices?: GradePrice[] }>(
      pathOf(paths.portDistanceRangePrice, portId, 200),
      silent,
    ),
  selectPopularPortsPrices: () => base.post<PopularPrices[]>(paths.selectPopularPortsPrices, {}, silent),
  /** All grades at one port. */
  selectPortGradesPrices: (query: TimeSpan & { portId: string }) =>
    base.post<{ date: number; gradePrices?: GradePrice[] }[]>(paths.selectPortGradesPrices, query, silent),
  /** One grade at several ports. */
  selectGradePortsPrices: (query: TimeSpan & { grade: string; portIds: string[]; fillType: 1 }) =>
    base.post<{ date: number; portPrices?: PortPrice[] }[]>(paths.selectGradePortsPrices, query, silent),
  getWTIBreant: (query: TimeSpan) =>
    base.post<{ date: number; crudePrices?: CrudePrice[] }[]>(
      paths.selectOilIndexHistoricalData,
      query,
      silent,
    ),
  /** Screens ask for it again and again: a refusal is none of the user's business. */
  getLatestWTIBreant: () => base.get<CrudePrice[]>(paths.newsOilIndex, { ...silent, background: true }),
}
