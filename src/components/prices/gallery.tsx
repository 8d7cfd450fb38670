import type { ReactElement } from 'react'
import { LatestGradeStrip, latestGrades } from './LatestGradeStrip'

export const samples: Record<string, () => ReactElement> = {
  'LatestGradeStrip with a grade that has no price': () => (
    <LatestGradeStrip
      data={latestGrades([
        { grade: 'VLSFO', priceAtLastUpdate: 512.5, diff: 3.25 },
        { grade: 'MGO', priceAtLastUpdate: 1204, diff: -12.5 },
      ])}
    />
  ),
}
