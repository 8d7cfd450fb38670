import { VesselType } from '@/common/VesselTypes'
import { isChinese } from '@/core/language/language'
import { finalPayments } from '@/core/settings/codes'
import { formFor } from '@/i18n/countOf'
import { translate } from '@/i18n/translate'

/** What is sent, and what is shown for it. */
export interface Unit {
  value: string
  label: string
}

type Keys = Readonly<Record<string, string | undefined>>

const DAILY_HIRE: Keys = { USD_DAY: 'CH_USD_DAY', LUMPSUM: 'CH_lumpsump', WS: 'CH_world_scale' }
const FREIGHT: Keys = {
  LUMPSUM: 'CH_lumpsump',
  PER_MT: 'CH_prMT',
  FORMULA: 'CH_formula',
  WS: 'CH_world_scale',
}
const CAPACITY: Keys = { DWT: 'lang_DWT_unit', CBM: 'CH_quantity_cbm', TEU: 'CH_TEU', PAX: 'CH_PAX' }
const LAY_TIMES: Keys = { Hours: 'lang_hours', Days: 'lang_days' }
const PAYMENT: Keys = {
  [finalPayments.paid]: 'lang_Paid',
  [finalPayments.partlyPaid]: 'CH_partly_paid',
  [finalPayments.unpaid]: 'lang_Unpaid',
}
const AGES: Keys = {
  YEARS_LT_5: 'CH_less5years',
  YEARS_5_10: 'CH_tc_10years',
  YEARS_10_15: 'CH_tc_15years',
  YEARS_15_20: 'CH_tc_20years',
  YEARS_GT_20: 'CH_tc_morethan20years',
}

const labelIn = (keys: Keys, code = '') => {
  const key = keys[code]
  return key && translate(key)
}
const unitsOf = (keys: Keys): Unit[] =>
  Object.keys(keys).map((value) => ({ value, label: labelIn(keys, value) ?? value }))
/** Only tankers are chartered by the Worldscale. */
const forSector = (units: Unit[], sector?: string) =>
  units.filter(({ value }) => value !== 'WS' || sector === VesselType.TANKER)

export const getDailyHireUnitArray = (sector?: string) => forSector(unitsOf(DAILY_HIRE), sector)
export const getFreightTypeArray = (sector?: string) => forSector(unitsOf(FREIGHT), sector)
export const layTimeUnits = () => unitsOf(LAY_TIMES)
export const AgeRangeArray = () => unitsOf(AGES)
export const AgeRange = () => Object.fromEntries(AgeRangeArray().map(({ value, label }) => [value, label]))
export const AgeRagneArrayNew = () => AgeRangeArray().map(({ label }) => label)
export const getVesselCapacityUnitArray = () => unitsOf(CAPACITY)
export const paymentStatuses = () => unitsOf(PAYMENT)

export const dailyHireUnit = (code?: string) => labelIn(DAILY_HIRE, code)
export const freightType = (code?: string) => labelIn(FREIGHT, code)
export const capacityUnit = (code?: string) => labelIn(CAPACITY, code)
export const layTimeUnit = (code = '') => labelIn(LAY_TIMES, code) ?? code
export const ageRange = (code?: string) => labelIn(AGES, code)
export const paymentStatus = (code?: string) => labelIn(PAYMENT, code) ?? code

/** After an amount, where "Worldscale" would be too long. */
const short = (code: string | undefined, label: string | undefined) => (code === 'WS' ? 'WS' : (label ?? ''))
export const getDailyHireUnitForFooter = (code?: string) => short(code, dailyHireUnit(code))
export const getFreightTypeForFooter = (code?: string) =>
  code === 'FORMULA' ? '' : short(code, freightType(code))

const AGE_LIMITS = [
  [5, 'YEARS_LT_5'],
  [10, 'YEARS_5_10'],
  [15, 'YEARS_10_15'],
  [20, 'YEARS_15_20'],
] as const
/** The range in which a vessel of so many years is. */
export const ageOf = (years: number) => AGE_LIMITS.find(([limit]) => years < limit)?.[1] ?? 'YEARS_GT_20'

const DURATIONS: Keys = {
  Years: 'CH_duration_years',
  Months: 'CH_duration_months',
  Days: 'CH_duration_days',
}

/** With a number, "2 Months". */
export const getNewDurationUnit = (count: number | string | undefined, code = '') =>
  formFor(Math.max(Number(count) || 1, 1), labelIn(DURATIONS, code) ?? code)
export const durationUnits = (): Unit[] =>
  Object.keys(DURATIONS).map((value) => ({ value, label: getNewDurationUnit(1, value) }))

export const getDurationUnitByValue = (code?: string) => getNewDurationUnit(1, code)

/** Loading and discharging, the same in every language. */
export const RateUnit: readonly Unit[] = [
  { value: 'MT_HOUR', label: 'MT/Hour' },
  { value: 'MT_DAY', label: 'MT/Day' },
  { value: 'MT_PWWD', label: 'MT/PWWD' },
  { value: 'MT_SHINC', label: 'MT/SHINC' },
]
/** Offers carry the label itself. */
export const getRateUnitByValue = (code = '') => RateUnit.find(({ value }) => value === code)?.label ?? code

export const PostType = { POST_VESSEL: 'post_vessel', POST_CARGO: 'post_cargo' } as const

/** Whether the market shows what is posted. */
export function getCargoStatusUnits(kind: string = PostType.POST_CARGO): Unit[] {
  const what = kind === PostType.POST_VESSEL ? '船' : '货'
  const texts = isChinese()
    ? [`公开${what}盘，获得更多报价机会`, `保密${what}盘，仅用于系统后台匹配`]
    : [translate('CH_market_order_for_more'), translate('CH_private_order_for_only')]
  return ['MARKET_ORDER', 'PRIVATE_ORDER'].map((value, index) => ({ value, label: texts[index] ?? '' }))
}
