import { translate } from '@/i18n/translate'

const BUNKER_STATUS_KEYS: Record<string, string> = {
  O: 'BU_New_Orders',
  Q: 'MS_quoted',
  U: 'MS_unpaid',
  A: 'BU_Confirmed_Orders',
  V: 'BU_Delivered_Orders',
  X: 'BU_expired',
  E: 'BU_expired',
  Z: 'BU_Closed',
}

const PAYMENT_KEYS: Record<string, string> = {
  CASH: 'lang_Pay_from_HRB_cash_account',
  CREDIT: 'lang_Pay_from_HRB_credit_account',
  LC: 'lang_Pay_from_LC',
  DIRECT: 'lang_Pay_directly_to_supplier',
  CLS: 'lang_Pay_Apply_credit_line_from_supplier',
  OTHER: 'lang_Pay_from_other',
}

/** The key of the text, not the text: callers compare it. */
export const bunkerStatus = (status?: string | null) => BUNKER_STATUS_KEYS[(status ?? '').toUpperCase()] ?? ''

export function payMethod(requirement?: string | null) {
  const key = PAYMENT_KEYS[requirement ?? '']
  return key ? translate(key) : (requirement ?? '')
}
