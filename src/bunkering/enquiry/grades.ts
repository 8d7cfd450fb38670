import { MyParseFloat } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import { translate } from '@/i18n/translate'
import { ofGrade } from '../deal/amounts'

/** A grade that is asked for, with its quantities in tonnes as they are typed. Without a maximum it is not sent. */
export interface GradeRow {
  grade: string
  minQty: string
  maxQty: string
}

const LEAST = 20
/** Distillates, of which ships take less. */
const LOW_MINIMUM_GRADES = new Set(['MGO', 'LSMGO'])
const LOW_LEAST = 10

export const newRow = (grade: string): GradeRow => ({ grade, minQty: `${LEAST}`, maxQty: '' })

export const spotOf = ({ grade }: GradeRow) => `grade ${grade}`

const isAbove = (minQty: string, maxQty: string) =>
  maxQty !== '' && MyParseFloat(minQty) > MyParseFloat(maxQty)

/** Each row needs a minimum, and one of them a maximum. */
export function missingQuantity(rows: readonly GradeRow[]): Fault | undefined {
  const fault = (row: GradeRow, quantity: string) => ({
    at: spotOf(row),
    message: ofGrade(translate(quantity), row) + translate('BU_can_not_be_null'),
  })
  const open = rows.find(({ minQty }) => !minQty)
  if (open) return fault(open, 'BU_minimum_quantity')
  const [first] = rows
  if (first && !rows.some(({ maxQty }) => maxQty)) return fault(first, 'BU_maximum_quantity')
}

/** What is wrong with the quantities of a row. */
export function quantityFault(row: GradeRow): Fault | undefined {
  const { grade, minQty, maxQty } = row
  const isLow = LOW_MINIMUM_GRADES.has(grade)
  const fault = (text: string) => ({
    at: spotOf(row),
    message: ofGrade(translate('BU_minimum_quantity'), row) + text,
  })
  if (minQty === '') return fault(translate('BU_can_not_be_null'))
  if (MyParseFloat(minQty) < (isLow ? LOW_LEAST : LEAST))
    return fault(translate(isLow ? 'BU_must_more_than_10_mt' : 'BU_must_more_than_100_mt'))
  if (isAbove(minQty, maxQty)) return fault(translate('BU_must_less_than') + translate('BU_maximum_quantity'))
}

/** The same, for who has just typed the maximum. */
export const maximumFault = ({ minQty, maxQty }: GradeRow) =>
  isAbove(minQty, maxQty)
    ? ['BU_maximum_quantity', 'BU_must_more_than', 'BU_minimum_quantity'].map(translate).join('')
    : undefined
