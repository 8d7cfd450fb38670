import { translate } from '@/i18n/translate'

/** How something is paid; with the text that orders show for it, or none. */
const LABELS = {
  CREDIT: 'BU_Ledra',
  PAYPAL: 'PayPal',
  OFF_CREDIT: 'BU_Debit_Card',
  OFF_CASH_HRB: 'BU_Cash',
  OFF_CASH: undefined,
  SUPPLIER_CREDIT: 'BU_Credit_Supplier',
  LETTER_OF_CREDIT: 'BU_Letter_Credit',
  UNION_PAY: 'SS_union_pay',
  GLO_CASH: undefined,
  AIRWALLEX_T_T: undefined,
  CHEQUE_PROMISSORY_NOTES: 'BU_Cheque_promissory_notes',
  T_T: 'BU_BR_TT_Detail',
  COD: 'SS_cash_on_delivery',
  CREDIT_FROM_SUPPLIER: 'BU_Credit_Supplier',
} as const

export type PaymentType = keyof typeof LABELS

const isPaymentType = (code: string): code is PaymentType => Object.hasOwn(LABELS, code)

/** What an order shows for a stored method; "--" where there is no word for it. */
export function getPayMethod(code?: string | null) {
  const label = code && isPaymentType(code) ? LABELS[code] : undefined
  if (!label) return '--'
  return label === 'PayPal' ? label : translate(label)
}
