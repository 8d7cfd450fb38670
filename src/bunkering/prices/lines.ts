import type { DayPrices } from '../records'

/** Of this year; the one with the day in front reads badly in Chinese. */
export const SHORT_DATE = 'MMM DD'

/** The grades of the chart, each in its colour. */
export interface Series {
  grade: string
  color: string
}

/** More points than a phone's width shows apart only cost time. */
const MOST_POINTS = 80

export interface Point {
  x: number
  y: number
}

/** The days to draw, the oldest first: always the first and the last, and the others evenly apart. */
export function daysToDraw(history: readonly DayPrices[]) {
  const days = history.toReversed()
  if (days.length <= MOST_POINTS) return days
  return Array.from(
    { length: MOST_POINTS },
    (_, index) => days[Math.round((index * (days.length - 1)) / (MOST_POINTS - 1))] as DayPrices,
  )
}

export const priceAt = (day: DayPrices | undefined, grade: string) =>
  day?.gradePrices.find((price) => price.grade === grade)

/** Round prices below and above all that is drawn. Equal prices still get some room. */
export function rangeOf(days: readonly DayPrices[], grades: readonly string[]) {
  const prices = days.flatMap((day) =>
    grades.flatMap((grade) => priceAt(day, grade)?.priceAtLastUpdate ?? []),
  )
  if (prices.length === 0) return undefined
  const [low, high] = [Math.floor(Math.min(...prices) / 10) * 10, Math.ceil(Math.max(...prices) / 10) * 10]
  return { low: low === high ? low - 10 : low, high: low === high ? high + 10 : high }
}

/** A day without a price leaves a gap: a piece for each run of days that have one. */
export function piecesOf(
  days: readonly DayPrices[],
  grade: string,
  place: (index: number, price: number) => Point,
) {
  const pieces: Point[][] = [[]]
  for (const [index, day] of days.entries()) {
    const price = priceAt(day, grade)?.priceAtLastUpdate
    if (price === undefined || price === null) pieces.push([])
    else pieces.at(-1)?.push(place(index, price))
  }
  return pieces.filter((piece) => piece.length > 0)
}
