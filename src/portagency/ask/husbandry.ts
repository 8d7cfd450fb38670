import { isChinese } from '@/core/language/language'
import type { HusbandryField, HusbandryService } from '../records'

/** How a service is entered. */
export const FieldType = {
  CUSTOM: 'CUSTOM',
  CHECKBOX: 'CHECKBOX',
  TEXT_INPUT: 'TEXT_INPUT',
  UNKNOWN: 'UNKNOWN',
  MULTI_FIELDS: 'MULTI_FIELDS',
  TEXT_INPUT_WITH_SELECT: 'TEXT_INPUT_WITH_SELECT',
  /** Of a field: one of its values is chosen. */
  SELECT: 'SELECT',
} as const

export const nameOf = ({ serviceName, serviceNameZh }: HusbandryService) =>
  (isChinese() && serviceNameZh) || serviceName

/** Those that the user fills in. A service of the user's own, and one that is only ticked, have none. */
export function fieldsOf({ serviceType, fields = [] }: HusbandryService): HusbandryField[] {
  if (serviceType === FieldType.CUSTOM || serviceType === FieldType.CHECKBOX) return []
  const hasOne = serviceType === FieldType.TEXT_INPUT || serviceType === FieldType.UNKNOWN
  return hasOne ? fields.slice(0, 1) : fields
}

const LENGTHS: Record<string, number | undefined> = { 'Crew Change': 2, 'Cash to Master': 9 }

export const longestIn = ({ serviceName }: HusbandryService) => LENGTHS[serviceName] ?? 6

export const ownService = (serviceName: string): HusbandryService => ({
  ...{ serviceId: '', serviceName, serviceType: FieldType.CUSTOM, isCustom: true, fields: [] },
})

/** Services of the user's own have no id. */
export const isSame = (one: HusbandryService, other: HusbandryService) =>
  one.serviceId === other.serviceId && (Boolean(one.serviceId) || one.serviceName === other.serviceName)
