// Field lists name these, and the local services read those lists: nothing here may need a phone.

export interface PaymentMethod {
  /** What a request carries. */
  code: string
  /** The same term in orders. */
  code2: string
  label: string
  labelKey: string
  /** Takes a number of days. */
  numeric?: boolean
  /** The buyer words it. */
  otherInput?: boolean
  extraHint?: string
  extraHintKey?: string
}

const method = (code: string, code2: string, label: string, labelKey: string): PaymentMethod => ({
  code,
  code2,
  label,
  labelKey,
})

/** Outside of the application. */
export const payDirectly = method(
  'dts',
  'DIRECT',
  'Pay directly to supplier',
  'lang_Pay_directly_to_supplier',
)

/** In the order in which a buyer chooses from them. */
export const PaymentMethods: PaymentMethod[] = [
  method('cash', 'CASH', 'Pay from HRB cash account', 'lang_Pay_from_HRB_cash_account'),
  method('credit', 'CREDIT', 'Pay from HRB credit account', 'lang_Pay_from_HRB_credit_account'),
  method('lc', 'LC', 'Pay with L/C, bank guarantee', 'lang_Pay_from_LC'),
  payDirectly,
  {
    ...method('cl', 'CLS', 'Apply credit line from supplier', 'lang_Pay_Apply_credit_line_from_supplier'),
    numeric: true,
    extraHint: 'Credit Term - 30 days / 60 days / 90 days',
    extraHintKey: 'lang_Pay_credit_line_from_supplier_holder',
  },
  {
    ...method('oth', 'OTHER', 'Other, please indicate', 'lang_Pay_from_other'),
    otherInput: true,
    extraHint: '',
    extraHintKey: 'lang_Pay_from_other_holder',
  },
]
