/*
 * Turns the terms of a financing into label and value rows, where a field without a value still
 * gets its row.
 */
import { translate } from '@/i18n/translate'
import type { FinancingTerms } from '../FinanceApi'

/**
 * The position picks the label: `financeId` comes first and gets `finance_repayment_field1`.
 * Moving a field changes its label.
 */
const FIELDS = [
  'financeId',
  'rfqNo',
  'charterCompanyName',
  'amount',
  'duration',
  'approvalDate',
  'dueDate',
  'remainDays',
] as const

/** On what terms the money is lent. */
export const termRows = (financing?: FinancingTerms) =>
  FIELDS.map((field, index) => ({
    leftText: translate(`finance_repayment_field${index + 1}`),
    rightText: financing?.[field],
  }))
