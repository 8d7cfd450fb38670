import { isEmpty } from '@/common/emptiness'
import { MyParseFloat } from '@/common/NumberFormat'
import { isEmail, Parse2TitleStr } from '@/common/texts'
import type { Attachment } from '@/components/media/AttachmentUploader'
import { SingleAlert } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import { holdsFiles, isUnstored, storedFiles } from './attachedFiles'
import type { FieldConfig } from './FieldConfig'
import type { FormStore } from './FormStore'
import { isStillValid, isValidity } from './validity'
import { displayKey, isEnabled, isHidden, keyOf, nameOf, withExtras } from './Widget'

const isMissing = (value: unknown) => isEmpty(value) || value === false

const required = (field: FieldConfig) => `${nameOf(field)} ${translate('can_not_be_null')}`

function fileFault(store: FormStore, field: FieldConfig) {
  const files = store.get<Attachment[]>(keyOf(field)) ?? []
  if (files.some(isUnstored))
    return `${translate('createrfq_common_some_image')} (${nameOf(field)})${translate('createrfq_common_upload_failed')}`
  const isNeeded = field.must && isEnabled(store, field)
  return isNeeded && storedFiles(files).length === 0 ? required(field) : undefined
}

/** One of several lists must hold something, unless a tick makes the choice optional. */
function choiceFault(store: FormStore, field: FieldConfig, keys: string[]) {
  const isOptional = field.relateKey && store.get(field.relateKey) === true
  const isMade = keys.some((key) => Array.isArray(store.get(key)) && !isEmpty(store.get(key)))
  return isOptional || isMade ? undefined : required(field)
}

function rangeFault(store: FormStore, field: FieldConfig) {
  const { lessThan = '' } = field
  const [key, limit] = [keyOf(field), store.get<string>(lessThan)]
  const number = MyParseFloat(store.get<string>(key))
  if (isEmpty(limit) || (number >= 0 && number <= MyParseFloat(limit))) return
  if (/dwt/i.test(key)) return translate('SP_error_invalidRangeEndingDWT')
  if (key.includes('Price')) return translate('SP_error_invalidRangeEndingPrice')
  return `${Parse2TitleStr(key)} ${translate('createrfq_common_less_than')} ${Parse2TitleStr(lessThan)}`
}

function neededFault(store: FormStore, field: FieldConfig) {
  const value = store.get(keyOf(field))
  if (field.valueCheck && (isMissing(value) || value === '0'))
    return `${translate('createrfq_common_vaild_info')} ${nameOf(field)}`
  if (Array.isArray(value)) return isEmpty(value) ? required(field) : undefined
  // A loaded value may be there for display only.
  if (isMissing(value) && isMissing(store.get(displayKey(field)))) return required(field)
  if (field.lessThan) return rangeFault(store, field)
  if (field.isemail && !isEmail(value as string)) return translate('createrfq_common_emial_unvalid')
  if (isValidity(field) && !isStillValid(value)) return translate('createrfq_validity_date_info')
}

function faultOf(store: FormStore, field: FieldConfig) {
  if (isHidden(store, field)) return
  if (holdsFiles(field)) return fileFault(store, field)
  const isNeeded = field.must && isEnabled(store, field)
  if (Array.isArray(field.destKey)) return isNeeded ? choiceFault(store, field, field.destKey) : undefined
  if (!field.destKey) return
  if (isNeeded) return neededFault(store, field)
  return field.lessThan ? rangeFault(store, field) : undefined
}

/** Whether a form can be sent. The first fault is told, and marked in its row. */
export function checkFields(store: FormStore, fields: readonly FieldConfig[]) {
  store.mark()
  for (const field of withExtras(fields)) {
    const fault = faultOf(store, field)
    if (!fault) continue
    store.mark(keyOf(field), fault)
    SingleAlert.show({ msg: fault })
    return false
  }
  return true
}
