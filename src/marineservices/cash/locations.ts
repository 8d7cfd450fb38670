import { cashLocations } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'

export type CashLocation = keyof typeof cashLocations

export const isLocation = (code: string): code is CashLocation => Object.hasOwn(cashLocations, code)

/** What a code means. One that is not known speaks for itself. */
export const getLocation = (code = '') => (isLocation(code) ? translate(cashLocations[code]) : code)
