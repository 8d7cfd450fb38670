import dayjs from 'dayjs'
import { DISPLAY_DATE_V4, DISPLAY_DD_MMM, dayMeant, format } from '@/common/dates'
import type { PriceCell } from '@/core/api/MarketDataApi'

/** What a chart and the table below it show of one day: a value for each series. */
export interface ChartDay {
  date: number
  values: Readonly<Record<string, DayValue | undefined>>
}

export interface DayValue {
  value?: number | null
  /** Since the value before. */
  diff?: number
  /** An earlier value, carried on over a day without one of its own. */
  isFilled?: boolean
}

export interface Series {
  key: string
  name: string
  color: string
}

/** Nothing is sold for nothing: a price of 0 is a missing one. */
export const priceValue = ({ priceAtLastUpdate, diff, fillType }: PriceCell): DayValue => ({
  value: priceAtLastUpdate || null,
  diff,
  isFilled: fillType === 1,
})

/** What a server has of one day, which may be a numeric text. A day without prices leaves a gap. */
export const priceDay = <Cell extends PriceCell>(
  date: number | string,
  prices: readonly Cell[] | undefined,
  keyOf: (price: Cell) => string,
): ChartDay => ({
  date: dayMeant(date).getTime(),
  values: Object.fromEntries((prices ?? []).map((price) => [keyOf(price), priceValue(price)])),
})

export const valueAt = (day: ChartDay | undefined, key: string) => day?.values[key]?.value ?? undefined

/** Five round values from below the lowest to above the highest. Equal ones still get some room. */
export function ticksOf(days: readonly ChartDay[], series: readonly Series[]) {
  const values = days.flatMap((day) => series.flatMap(({ key }) => valueAt(day, key) ?? []))
  if (values.length === 0) return undefined
  const low = values.reduce((least, value) => Math.min(least, value))
  const high = values.reduce((most, value) => Math.max(most, value))
  const [first, last] = [Math.floor(low), Math.ceil(high)]
  const span = last - first
  if (span < 40) {
    // Rounded one by one, so few units would lie unevenly.
    const step = Math.max(1, Math.ceil(span / 4))
    const start = first - Math.floor((4 * step - span) / 2)
    return [0, 1, 2, 3, 4].map((index) => start + index * step)
  }
  return [...[0, 1, 2, 3].map((step) => Math.floor(low + (step * (high - low)) / 4)), last]
}

/** Which of so many days are named below the chart: the first, the last, and others evenly between them. */
export function getTickIndexes(count: number, most: number) {
  if (count <= most) return Array.from({ length: count }, (_, index) => index)
  return Array.from({ length: most }, (_, index) => Math.ceil((index * (count - 1)) / (most - 1)))
}

/** The year stands where it begins. */
export function dateLabels(days: readonly ChartDay[], most: number) {
  let year: number | undefined
  return getTickIndexes(days.length, most).map((index) => {
    const date = dayjs(days[index]?.date)
    const isNewYear = year !== undefined && year !== date.year()
    year = date.year()
    return { index, isNewYear, text: format(date, isNewYear ? DISPLAY_DATE_V4 : DISPLAY_DD_MMM) }
  })
}

export interface Point {
  x: number
  y: number
}

/** A day without a value leaves a gap: a piece for each run of days that have one. */
export function piecesOf(
  days: readonly ChartDay[],
  key: string,
  place: (index: number, value: number) => Point,
) {
  const pieces: Point[][] = [[]]
  for (const [index, day] of days.entries()) {
    const value = valueAt(day, key)
    if (value === undefined) pieces.push([])
    else pieces.at(-1)?.push(place(index, value))
  }
  return pieces.filter((piece) => piece.length > 0)
}
