import { isOver } from '@/common/dates'
import { isEmpty } from '@/common/emptiness'
import { type Attachment, isUnderWay, isUnstored, storedFiles } from '@/common/files/attachments'
import { MyParseFloat } from '@/common/numbers'
import { isEmail, Parse2TitleStr } from '@/common/texts'
import { SingleAlert } from '@/core/feedback/alerts'
import { phrase } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import { holdsFiles } from './attachedFiles'
import { Check } from './Check'
import type { FieldConfig, SuppliersField, TextField } from './FieldConfig'
import type { FormStore } from './FormStore'
import { hasWrongNumber } from './fields/phone'
import { isStillValid, isValidity } from './validity'
import { displayKey, isEnabled, isHidden, keyOf, nameOf, withExtras } from './Widget'

const required = (field: FieldConfig) => phrase(nameOf(field), translate('can_not_be_null'))
const invalid = (field: FieldConfig) => phrase(translate('createrfq_common_vaild_info'), nameOf(field))

function fileFault(store: FormStore, field: FieldConfig, isNeeded?: boolean) {
  const files = store.get<Attachment[]>(keyOf(field)) ?? []
  if (files.some(isUnderWay)) return translate('wait_documents_upload')
  if (files.some(isUnstored))
    return `${translate('createrfq_common_some_image')} (${nameOf(field)})${translate('createrfq_common_upload_failed')}`
  return isNeeded && storedFiles(files).length === 0 ? required(field) : undefined
}

/** One of several lists must hold something, unless a tick makes the choice optional. */
function choiceFault(store: FormStore, field: SuppliersField) {
  const isOptional = field.relateKey && store.get(field.relateKey) === true
  const isMade = [field.destKey ?? []].flat().some((key) => {
    const list = store.get(key)
    return Array.isArray(list) && list.length > 0
  })
  return isOptional || isMade ? undefined : required(field)
}

function rangeFault(store: FormStore, field: TextField) {
  const { lessThan = '' } = field
  const [key, limit] = [keyOf(field), store.get<string>(lessThan)]
  const number = MyParseFloat(store.get<string>(key))
  if (isEmpty(limit) || (number >= 0 && number <= MyParseFloat(limit))) return
  if (/dwt/i.test(key)) return translate('SP_error_invalidRangeEndingDWT')
  if (key.includes('Price')) return translate('SP_error_invalidRangeEndingPrice')
  return `${Parse2TitleStr(key)} ${translate('createrfq_common_less_than')} ${Parse2TitleStr(lessThan)}`
}

/** A loaded value may be there for display only. */
export function isMissing(store: FormStore, field: FieldConfig) {
  const isBlank = (value: unknown) => isEmpty(typeof value === 'string' ? value.trim() : value)
  const value = store.get(keyOf(field))
  return isBlank(value) && (Array.isArray(value) || isBlank(store.get(displayKey(field))))
}

function textFault(store: FormStore, field: TextField, isNeeded?: boolean) {
  const text = store.get<string>(keyOf(field))
  const number = MyParseFloat(text)
  const isAmount = number > 0 || (number === 0 && field.allowsZero)
  if (isNeeded && field.valueCheck && !isAmount) return invalid(field)
  if (isNeeded && isMissing(store, field)) return required(field)
  if (field.lessThan) return rangeFault(store, field)
  if (field.isemail && text && !isEmail(text)) return translate('createrfq_common_emial_unvalid')
}

/** Without a tick they say nothing, while the "no" of other fields is an answer. */
const isTick = ({ component }: FieldConfig) => component === 'CheckItem' || component === 'AgreementItem'

function neededFault(store: FormStore, field: FieldConfig) {
  const value = store.get(keyOf(field))
  if (isMissing(store, field) || (isTick(field) && value === false)) return required(field)
  if (isValidity(field) && !isStillValid(value)) return translate('createrfq_validity_date_info')
  // Of a stay, its end counts: a ship may lie there already.
  if (field.component === 'DatePickerItem' && field.laterThan && isOver(store.get<string>(keyOf(field))))
    return translate('lang_date_is_over')
}

function faultOf(store: FormStore, field: FieldConfig) {
  if (isHidden(store, field) || !field.destKey) return
  const isNeeded = field.must && isEnabled(store, field)
  if (holdsFiles(field)) return fileFault(store, field, isNeeded)
  if (field.component === 'TextInputItem') return textFault(store, field, isNeeded)
  if (field.component === 'ContactNumView' && hasWrongNumber(store, field)) return invalid(field)
  if (!isNeeded) return
  return field.component === 'MatchedButton' ? choiceFault(store, field) : neededFault(store, field)
}

function firstFault(store: FormStore, fields: readonly FieldConfig[]) {
  for (const field of withExtras(fields)) {
    const message = faultOf(store, field)
    if (message) return { at: keyOf(field), message }
  }
}

/** Whether a form can be sent. The first fault is told, and marked in its row. */
export const checkFields = (store: FormStore, fields: readonly FieldConfig[]) =>
  store.check(
    new Check(
      () => firstFault(store, fields),
      (msg) => SingleAlert.show({ msg }),
    ),
  )
