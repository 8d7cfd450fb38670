/*
 * Builds sample elements of both price components from two prices; IFO380 is left out of them, so
 * its column takes the way without a price.
 */
import type { ReactElement } from 'react'
import { LatestGradePricesBar } from './LatestGradePricesBar'
import { LatestGradeStrip, latestGrades } from './LatestGradeStrip'

const PRICES = latestGrades([
  { grade: 'VLSFO', priceAtLastUpdate: 512.5, diff: 3.25 },
  { grade: 'MGO', priceAtLastUpdate: 1204, diff: -12.5 },
])

export const samples: Record<string, () => ReactElement> = {
  'LatestGradeStrip with a grade that has no price': () => <LatestGradeStrip data={PRICES} />,
  LatestGradePricesBar: () => <LatestGradePricesBar data={PRICES} port="Singapore" />,
}
