import { translate } from '@/i18n/translate'

/** Where a master can get the cash, by the codes that orders keep. */
export const locations = {
  ANCHORAGE: 'MS_at_anchorage',
  BERTH: 'MS_at_berth',
  SHIPYARD: 'MS_in_shipyard',
} as const

export type CashLocation = keyof typeof locations

export const isLocation = (code: string): code is CashLocation => Object.hasOwn(locations, code)

/** What a code means. One that is not known speaks for itself. */
export const getLocation = (code = '') => (isLocation(code) ? translate(locations[code]) : code)
