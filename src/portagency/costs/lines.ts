import { writtenNumber } from '@/common/numbers'
import { inARow } from '@/i18n/inARow'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { ExpenseLine, Purpose } from '../records'

/** Where an account has the costs of each purpose. */
export const jobOf = {
  CARGO_OPERATIONS: 'cargoOperationsJobInfo',
  BUNKERING_OPERATIONS: 'bunkeringOperationsJobInfo',
  HUSBANDRY: 'husbandryJobInfo',
} as const satisfies Record<Purpose, string>

export const tonnes = (quantity: number | string) =>
  `${writtenNumber(String(quantity), 3)} ${translate('CH_quantity_mt')}`

/** What a line is for, or how much of it the owner has asked for: some of it may be left open. */
export const noteOf = ({ expenseItemLabel, expenseItemFields = [] }: ExpenseLine) =>
  expenseItemLabel ??
  inARow(
    expenseItemFields.flatMap(({ fieldName, fieldValue, filedUnit = '' }) =>
      fieldValue ? labelled(fieldName, `${fieldValue} ${filedUnit}`) : [],
    ),
  )
