import type { ExpenseLine, Purpose } from '../records'

/** Where an account has the costs of each purpose. */
export const jobOf = {
  CARGO_OPERATIONS: 'cargoOperationsJobInfo',
  BUNKERING_OPERATIONS: 'bunkeringOperationsJobInfo',
  HUSBANDRY: 'husbandryJobInfo',
} as const satisfies Record<Purpose, string>

/** What a line is for, or how much of it the owner has asked for. */
export const noteOf = ({ expenseItemLabel, expenseItemFields = [] }: ExpenseLine) =>
  expenseItemLabel ??
  expenseItemFields
    .map(({ fieldName, fieldValue, filedUnit = '' }) => `${fieldName}: ${fieldValue} ${filedUnit}`.trim())
    .join(', ')
