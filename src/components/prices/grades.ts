import type { Series } from '@/components/charts/days'
import { AppColors } from '@/components/look/AppColors'

/** As shown and as sent. */
export const BunkerGrade = {
  VLSFO: 'VLSFO',
  LSMGO: 'MGO',
  IFO380: 'IFO380',
  IFO180: 'IFO180',
  ULSFO: 'ULSFO',
} as const

const { VLSFO, LSMGO, IFO380 } = BunkerGrade

/** The grades that every port sells, and the price boards show. */
export const GRADES: readonly string[] = [VLSFO, LSMGO, IFO380]

export const GRADE_PRICES_CHART_LEGENDS: readonly Series[] = [
  { key: VLSFO, name: VLSFO, color: AppColors.red },
  { key: LSMGO, name: LSMGO, color: AppColors.legendGreen },
  { key: IFO380, name: IFO380, color: AppColors.legendYellow },
]
