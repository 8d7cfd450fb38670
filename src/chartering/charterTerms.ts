import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { translate } from '@/i18n/translate'

/** A cargo, a request for one or an offer. The services write some fields in several ways. */
export type CharterRecord = Record<string, unknown>

/** Units by their codes, with the keys of their texts. */
const DAILY_HIRE: Record<string, string | undefined> = {
  USD_DAY: 'CH_USD_DAY',
  LUMPSUM: 'CH_lumpsump',
  WS: 'CH_world_scale',
}
const FREIGHT: Record<string, string | undefined> = {
  LUMPSUM: 'CH_lumpsump',
  PER_MT: 'CH_prMT',
  FORMULA: 'CH_formula',
  WS: 'CH_world_scale',
}

/** They are points of a scale, or a text, and no amounts. */
const NO_AMOUNTS = ['FORMULA', 'WS']

const first = (record: CharterRecord, ...fields: string[]) =>
  String(fields.map((field) => record[field]).find((value) => !isEmpty(value)) ?? '')

const amountIn = (amount: string, unit: string) =>
  NO_AMOUNTS.includes(unit) ? amount : formatCurrency(amount)

export function getDailyHire(record: CharterRecord) {
  const unit = first(record, 'tcDailyHireUnit', 'dailyHireUnit', 'dayliyHireUnit', 'dayilyHireUnit')
  const label = DAILY_HIRE[unit]
  if (!label) return EMPTY_PLACEHOLDER
  return `${amountIn(first(record, 'tcDailyHire', 'dailyHire', 'dayilyHire'), unit)} ${translate(label)}`
}

export function getFreight(record: CharterRecord) {
  const amount = first(record, 'freight')
  const unit = first(record, 'freightType')
  const label = FREIGHT[unit]
  return amount
    ? [amountIn(amount, unit), label && translate(label)].filter(Boolean).join(' ')
    : EMPTY_PLACEHOLDER
}

export function getDemurrage(record: CharterRecord) {
  const amount = first(record, 'demurrage')
  return amount ? `${formatCurrency(amount)} ${translate('CH_USD_DAY')}` : EMPTY_PLACEHOLDER
}

/** One weight, or a range. */
export function getVolume(record: CharterRecord) {
  const volumes = [first(record, 'volumeFrom', 'volume'), first(record, 'volumeTo')].filter(Boolean)
  if (volumes.length === 0) return EMPTY_PLACEHOLDER
  const range = volumes.map((volume) => formatCurrency(volume, 2, 3, ',', '.', true)).join(' - ')
  return `${range} ${first(record, 'volumeUnit') || 'MT'}`
}
