import { MyParseFloat } from '@/common/numbers'
import { isChinese } from '@/core/language/language'
import { FieldType } from '@/core/settings/codes'
import type { HusbandryField, HusbandryService } from '../records'

export const nameOf = ({ serviceName, serviceNameZh }: HusbandryService) =>
  (isChinese() && serviceNameZh) || serviceName

/** Those that the user fills in. A service of the user's own, and one that is only ticked, have none. */
export function fieldsOf({ serviceType, fields = [] }: HusbandryService): HusbandryField[] {
  if (serviceType === FieldType.CUSTOM || serviceType === FieldType.CHECKBOX) return []
  const hasOne = serviceType === FieldType.TEXT_INPUT || serviceType === FieldType.UNKNOWN
  return hasOne ? fields.slice(0, 1) : fields
}

/** How many decimals the numbers among them have. */
export const DECIMALS: Record<string, number | undefined> = { number: 0, decimal: 2 }

/** Nobody needs 0 of something. */
export const hasValue = ({ fieldType, fieldInputValue = '' }: HusbandryField) =>
  fieldType in DECIMALS ? MyParseFloat(fieldInputValue) > 0 : fieldInputValue.trim() !== ''

const isTicked = ({ fieldType = '' }: HusbandryField) => fieldType.toUpperCase() === FieldType.CHECKBOX

export const isChoice = ({ fieldType }: HusbandryField) => fieldType === FieldType.SELECT

export const optionsOf = ({ fieldValue = '' }: HusbandryField) => fieldValue.split(',').filter(Boolean)

/** Where the server does not say it, the fields tell how a service is entered. */
function typeOf({ isCustom, fields = [] }: HusbandryService) {
  if (isCustom) return FieldType.CUSTOM
  // An amount in a currency, say.
  if (fields.length === 2 && fields.filter(isChoice).length === 1) return FieldType.TEXT_INPUT_WITH_SELECT
  if (fields.length > 1) return FieldType.MULTI_FIELDS
  return fields.every(isTicked) ? FieldType.CHECKBOX : FieldType.TEXT_INPUT
}

/** As it stands in a call. Of what the server says besides, nothing goes back. */
export const inCall = (service: HusbandryService): HusbandryService => {
  const { serviceId, serviceName, serviceNameZh, serviceType, isCustom = false, fields = [] } = service
  return {
    serviceId,
    serviceName,
    serviceNameZh,
    isCustom,
    serviceType: serviceType || typeOf(service),
    fields: fields.map(({ fieldId, fieldName, fieldType, fieldValue, fieldInputValue, fieldUnit }) => ({
      fieldId,
      fieldName,
      fieldType,
      fieldValue,
      fieldInputValue,
      fieldUnit,
    })),
  }
}

const LENGTHS: Record<string, number | undefined> = { 'Crew Change': 2, 'Cash to Master': 9 }

export const longestIn = ({ serviceName }: HusbandryService) => LENGTHS[serviceName] ?? 6

export const ownService = (serviceName: string): HusbandryService => ({
  serviceId: '',
  serviceName,
  serviceType: FieldType.CUSTOM,
  isCustom: true,
  fields: [],
})

/** Services of the user's own have no id. */
export const isSame = (one: HusbandryService, other: HusbandryService) =>
  one.serviceId === other.serviceId && (Boolean(one.serviceId) || one.serviceName === other.serviceName)
