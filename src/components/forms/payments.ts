import { translate } from '@/i18n/translate'
import { PaymentMethods } from './paymentMethods'

/** By all other terms, buyers pay their suppliers outside of the application. */
export const isPaidHere = (code: string) => code === 'cash' || code === 'credit'

const entry = (code: string, code2: string, label: string) => ({ code, code2, label })
const DIRECT = entry('dts', 'DIRECT', 'lang_Pay_directly_to_supplier')

/** Stored terms by their code in upper case; `label` is a key. */
export const PaymentRequement = {
  CASH: entry('cash', 'CASH', 'lang_Pay_from_HRB_cash_account'),
  CREDIT: entry('credit', 'CREDIT', 'lang_Pay_from_HRB_credit_account'),
  LC: entry('lc', 'LC', 'lang_Pay_from_LC'),
  DIRECT,
  DTS: DIRECT,
  CLS: entry('cl', 'CLS', 'lang_Pay_Apply_credit_line_from_supplier'),
  OTHER: entry('oth', 'OTHER', 'lang_Pay_from_other_holder'),
}

const storedTerms = new Map(Object.entries(PaymentRequement))

interface ChosenPayment {
  code?: string
  label?: string
  labelKey?: string
  title?: string
  /** How the buyer words it. */
  description?: string
  lineDays?: number | string
}

/** A chosen term, in the current language. */
export function paymentText({ code, label = '', labelKey, title, description, lineDays }: ChosenPayment) {
  if (code === 'oth' && (description || title)) return description || title || ''
  const key = labelKey ?? PaymentMethods.find((one) => one.code === code)?.labelKey
  const name = key ? translate(key) : label
  return lineDays ? `${name}${translate('rfq_payment_for')}${lineDays}${translate('rfq_payment_days')}` : name
}

/** The term that a text names, as it would have been chosen; nothing where it says more, or leaves out a part. */
export function paymentNamed(text: string): ChosenPayment | undefined {
  const named = text.trim()
  for (const method of PaymentMethods) {
    const { code, code2, label, labelKey, numeric, otherInput } = method
    const isCode = [code, code2].some((one) => one.toLowerCase() === named.toLowerCase())
    const name = isCode ? named : [label, translate(labelKey)].find((one) => named.startsWith(one))
    if (name === undefined) continue
    const more = named.slice(name.length).replace(/^[^\p{L}\p{N}]+/u, '')
    const lineDays = numeric ? Number(/\d+/.exec(more)?.[0]) || '' : ''
    const description = otherInput ? more : ''
    const isWhole = numeric ? lineDays : otherInput ? description : !more
    return isWhole ? { ...method, description, title: description, lineDays } : undefined
  }
}

/** The term that an order is stored under: it has two codes for "directly". */
export function storedMethod(requirement?: string | null) {
  const code2 = storedTerms.get((requirement ?? '').toUpperCase())?.code2
  return PaymentMethods.find((method) => method.code2 === code2)
}

/** Its name; the server's own words stay. */
export function payMethod(requirement?: string | null) {
  const method = storedMethod(requirement)
  return method ? translate(method.labelKey) : (requirement ?? '')
}

const delivery = (code: string, key: string) => ({ label: key, labelKey: key, hint: `${key}_hint`, code })

/** The delivery options of a ship-supply request; all texts are keys. */
export const DeliveryConfig = [
  delivery('onshore', 'lang_DeliveryToShoreAddress'),
  delivery('onBoard', 'lang_DeliveryToOnBoardTheShip'),
]

/** The key of a stored option's text, by the option in lower case. */
export const DeliveryRequement = {
  onboard: 'lang_DeliveryToOnBoardTheShip',
  onshore: 'lang_DeliveryToShoreAddress',
}
