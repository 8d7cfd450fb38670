import { isIOS } from '@/platform/system'

/** Heights of the field that a message is written in. */
export const MIN_COMPOSER_HEIGHT = isIOS ? 33 : 34
export const MAX_COMPOSER_HEIGHT = 200

/** Localized patterns of the date library. */
export const DATE_FORMAT = 'll'
export const TIME_FORMAT = 'LT'

export const WWW_URL_PATTERN = /^www\./i

/** Groups for names. Never filled in place: take a deep copy. */
export const Bucket = [...'ABCDEFGHIJKLMNOPQRSTUVWXYZ#'].map((key) => ({ key, data: [] as unknown[] }))
