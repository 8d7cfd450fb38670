/** Shown where a value is missing. */
export const EMPTY_PLACEHOLDER = '--'

const kindOf = (value: unknown) => Object.prototype.toString.call(value).slice(8, -1)

export function isPlainRecord(value: unknown): value is Record<string, unknown> {
  if (kindOf(value) !== 'Object') return false
  const prototype = Object.getPrototypeOf(value)
  return prototype === null || prototype === Object.prototype
}

/** Nothing, '', [] and {}. The number 0 and blanks are values. */
export function isEmpty(value: unknown): value is undefined | null | '' {
  if (value === undefined || value === null || value === '') return true
  return Array.isArray(value) ? value.length === 0 : isPlainRecord(value) && Object.keys(value).length === 0
}

/** Like `isEmpty`, but 0, an empty map, set or file and an error without a message count as empty too. */
export function isEmptyNew(value: unknown) {
  if (value === 0 || isEmpty(value)) return true
  if (value instanceof Error) return value.message === ''
  return ['Map', 'Set', 'File'].includes(kindOf(value)) && (value as { size: number }).size === 0
}

export const isEmptyArray = (value: unknown) => Array.isArray(value) && value.length === 0
export const isNotEmptyArray = (value: unknown) => Array.isArray(value) && value.length > 0
export const isEmptyString = (value: unknown) => value === ''
export const isNotEmptyString = (value: unknown): value is string => typeof value === 'string' && value !== ''

const blank = { boolean: false, string: '', number: 0 }

/** Resets every field in place, however deep, so that whoever holds the record sees it emptied. */
export function EraseObject(target: unknown): boolean {
  if (!target || typeof target !== 'object' || isEmptyArray(target)) return false
  const fields = target as Record<string, unknown>
  for (const key of Object.keys(fields)) {
    const kind = typeof fields[key]
    if (kind in blank) fields[key] = blank[kind as keyof typeof blank]
    else EraseObject(fields[key])
  }
  return true
}
