import { isPlainRecord } from '@/common/emptiness'
import { type Attachment, isUnderWay, isUnstored, storedFiles } from '@/common/files/attachments'
import { MyParseFloat } from '@/common/numbers'
import type { Fault } from '@/components/forms/Check'
import type { FieldConfig } from '@/components/forms/FieldConfig'
import type { FormStore } from '@/components/forms/FormStore'
import { isStillValid } from '@/components/forms/validity'
import { keyOf } from '@/components/forms/Widget'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { PaymentsCfg } from '@/kit/fields/requestFields'
import { priceFault } from '@/kit/prices/limits'

/**
 * Which fields of the form hold the parts of a quotation: a name, a list or a record of them. The server gives it with
 * the form.
 */
export type QuotationParams = Record<string, unknown>

export interface QuotationForm extends FormStore {
  paramsObj: QuotationParams
}

/** What is sent, or the first fault that keeps it from being sent. */
export type Assembled =
  { body: Record<string, unknown>; fault?: undefined } | { body?: undefined; fault: Fault }

/** `take` puts one part into the body, or answers what is wrong with it. */
export function assemble(
  params: QuotationParams,
  take: (part: string, named: unknown, body: Record<string, unknown>) => Fault | undefined,
): Assembled {
  const body: Record<string, unknown> = {}
  for (const [part, named] of Object.entries(params)) {
    const fault = take(part, named, body)
    if (fault) return { fault }
  }
  return { body }
}

type Price = { result: true; price: number | '' } | { result: false; error: string }

/** An optional price that is 0 counts as none. */
export function verifyPrice({ currency = '', name = translate('lang_Price'), must = false }): Price {
  const price = MyParseFloat(currency)
  if (!must && price === 0) return { result: true, price: '' }
  const error = priceFault(currency, 'lang_Quotation_Edit_between_label', 'lang_Quotation_Edit_and_lable')
  return error ? { result: false, error: name + error } : { result: true, price }
}

type Files = { success: true; attachments: Attachment[] } | { success: false; error: string }

export function verifyAttachment({
  attachments = [],
  allowEmpty = true,
}: {
  attachments?: Attachment[]
  allowEmpty?: boolean
}): Files {
  const kept = attachments.filter(({ url }) => url)
  if (!allowEmpty && kept.length === 0)
    return { success: false, error: translate('lang_Quotation_Edit_attachments_label') }
  return { success: true, attachments: kept }
}

/** What is wrong with the time until which a quotation holds. */
export function verifyValidity(time?: string, label = translate('lang_Quotation_Validity')) {
  if (!time) return phrase(label, translate('can_not_be_null'))
  return isStillValid(time) ? undefined : translate('createrfq_validity_date_info')
}

export const shownText = (form: FormStore, field: string) => form.get<string>(`${field}_display`)

/** For a line of which the request does not say how much is wanted. */
export const quantityField = (destKey: string): FieldConfig => ({
  component: 'TextInputItem',
  destKey,
  label: 'lang_quantity',
  valueCheck: 'float',
  must: true,
})

/** Takes a price of the form, which `keep` gets. */
export function takePrice(
  form: FormStore,
  field: string,
  must: boolean,
  keep: (price: number | '') => void,
): Fault | undefined {
  const checked = verifyPrice({ currency: shownText(form, field), must })
  if (!checked.result) return { at: field, message: checked.error }
  keep(checked.price)
}

export function filesFault(files: Attachment[]) {
  if (files.some(isUnderWay)) return translate('wait_documents_upload')
  return files.some(isUnstored) ? translate('documents_uploaded_failed') : undefined
}

/** The fields of unit prices among those that a list of lines names. */
export function pricesIn(lines: unknown) {
  const named = Array.isArray(lines) ? lines.filter((line) => isPlainRecord(line) && line.destKey) : []
  const prices = named.filter(({ destKey }) => /^unitPrice/.test(destKey))
  return prices.length ? prices : named
}

const isOfPayment = (part: string) => PaymentsCfg.copyKmap?.some(({ src }) => src === part)

/** The row of a time has the name without its ending. */
export const rowOf = (field: string) => field.replace(/WithTz$/, '')

/**
 * Takes what every quotation has: its files, its end, its remarks. `named` is what the server calls it; what is no name, such
 * as a version, is no field.
 */
export function takeField(
  form: FormStore,
  part: string,
  named: unknown,
  body: Record<string, unknown>,
  needsFiles = false,
): Fault | undefined {
  if (typeof named !== 'string') return
  // Where the server has described no field, ours has the name of the part.
  const field = form.has(rowOf(named)) ? named : part
  if (part === 'attachment') {
    const attachments = form.get<Attachment[]>(field) ?? []
    // They would be missing from the quotation.
    const unfinished = filesFault(attachments)
    const checked = verifyAttachment({ attachments, allowEmpty: !needsFiles })
    if (unfinished || !checked.success)
      return { at: field, message: unfinished ?? (checked.success ? '' : checked.error) }
    body[named] = storedFiles(checked.attachments)
    return
  }
  // No term was chosen, and the one that stands there could not be read: it stays with the server.
  if (field === part && isOfPayment(part) && !form.get(keyOf(PaymentsCfg)) && !form.get(part)) return
  const isTime = part === 'ovDateWithTz'
  const value = (isTime && form.get(`${rowOf(field)}WithTz`)) || form.get(field)
  const message = isTime && verifyValidity(value as string)
  if (message) return { at: rowOf(field), message }
  body[named] = value
}
