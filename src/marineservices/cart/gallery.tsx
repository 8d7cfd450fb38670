import type { ReactElement } from 'react'
import { DiscountNote } from './DiscountNote'

export const samples: Record<string, () => ReactElement> = {
  DiscountNote: () => <DiscountNote isProductDetails />,
}
