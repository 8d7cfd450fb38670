import type { ReactElement } from 'react'
import { GradeUnitPriceList } from './GradeUnitPriceList'
import { UnpaidTag } from './UnpaidTag'

export const samples: Record<string, () => ReactElement> = {
  'GradeUnitPriceList with a grade that has no price': () => (
    <GradeUnitPriceList
      productList={[
        { grade: 'VLSFO', unitPrice: 512.5 },
        { grade: 'LSMGO' },
        { grade: 'IFO380', unitPrice: 424 },
      ]}
    />
  ),
  UnpaidTag: () => <UnpaidTag />,
}
