import { format, longFormatUTC } from '@/common/dates'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { formatCurrency, isNumber } from '@/common/numbers'
import { commissionTypes, laytimeTerms, toleranceOptions } from '@/core/settings/codes'
import { translate } from '@/i18n/translate'
import { CargoStatus, COURSE } from '../records'
import {
  capacityUnit,
  dailyHireUnit,
  freightType,
  getNewDurationUnit,
  getRateUnitByValue,
  layTimeUnit,
} from './units'

/** A cargo, a request for one or an offer. The services write some fields in several ways. */
export type CharterRecord = Partial<
  Record<
    | 'tcDailyHire'
    | 'dailyHire'
    | 'dayilyHire'
    | 'tcDailyHireUnit'
    | 'dailyHireUnit'
    | 'dayliyHireUnit'
    | 'dayilyHireUnit'
    | 'freight'
    | 'freightType'
    | 'demurrage'
    | 'volume'
    | 'volumeFrom'
    | 'volumeTo'
    | 'volumeUnit'
    | 'capacity'
    | 'capacityUnit'
    | 'duration'
    | 'durationUnit'
    | 'commission'
    | 'commissionType'
    | 'cargoQuantity'
    | 'cargoQuantityUnit'
    | 'cargoQuantityRate'
    | 'cargoQuantityRateType'
    | 'layTimeOption'
    | 'loadRateType'
    | 'loadRate'
    | 'loadRateUnit'
    | 'dischargeRate'
    | 'dischargeRateUnit'
    | 'loadLayTime'
    | 'loadLayTimeUnit'
    | 'dischargeLayTime'
    | 'dischargeLayTimeUnit',
    unknown
  >
>

/** They are points of a scale, or a text, and no amounts. */
export const NO_AMOUNTS = ['FORMULA', 'WS']

const first = (record: CharterRecord, ...fields: (keyof CharterRecord)[]) =>
  String(fields.map((field) => record[field]).find((value) => !isEmpty(value)) ?? '')

const amountIn = (amount: string, unit: string) =>
  NO_AMOUNTS.includes(unit) ? amount : formatCurrency(amount)

/** Without decimals that say nothing. */
export const whole = (amount: string | number) => formatCurrency(amount, 2, 3, ',', '.', true)

/** Whichever names the hire and its unit have. */
export const hireOf = (record: CharterRecord) => ({
  dailyHire: first(record, 'tcDailyHire', 'dailyHire', 'dayilyHire') || undefined,
  dailyHireUnit:
    first(record, 'tcDailyHireUnit', 'dailyHireUnit', 'dayliyHireUnit', 'dayilyHireUnit') || undefined,
})

export function getDailyHire(record: CharterRecord) {
  const { dailyHire: amount = '', dailyHireUnit: unit = '' } = hireOf(record)
  const label = dailyHireUnit(unit)
  // Some owners name a hire in words among the remarks: that is not one of 0.00.
  return amount && label ? `${amountIn(amount, unit)} ${label}` : EMPTY_PLACEHOLDER
}

export function getFreight(record: CharterRecord) {
  const amount = first(record, 'freight')
  const unit = first(record, 'freightType')
  return amount ? [amountIn(amount, unit), freightType(unit)].filter(Boolean).join(' ') : EMPTY_PLACEHOLDER
}

export function getDemurrage(record: CharterRecord) {
  const amount = first(record, 'demurrage')
  return amount ? `${formatCurrency(amount)} ${translate('CH_USD_DAY')}` : EMPTY_PLACEHOLDER
}

const weightUnit = (unit: string) => (unit && unit !== 'MT' ? unit : translate('CH_quantity_mt'))

/** One weight, or a range. */
export function getVolume(record: CharterRecord) {
  const volumes = [first(record, 'volumeFrom', 'volume'), first(record, 'volumeTo')].filter(Boolean)
  if (volumes.length === 0) return EMPTY_PLACEHOLDER
  return `${volumes.map(whole).join(' - ')} ${weightUnit(first(record, 'volumeUnit'))}`
}

export function getCapacity(record: CharterRecord) {
  const amount = first(record, 'capacity')
  const unit = first(record, 'capacityUnit')
  return amount ? `${whole(amount)} ${capacityUnit(unit) ?? (unit || 'CBM')}` : EMPTY_PLACEHOLDER
}

export function getDuration(record: CharterRecord) {
  const duration = first(record, 'duration')
  return duration
    ? `${duration} ${getNewDurationUnit(duration, first(record, 'durationUnit'))}`
    : EMPTY_PLACEHOLDER
}

/** "2.5 %" or "1,500.00 USD". One in words says by itself what it is. */
export function getCommission(record: CharterRecord) {
  const amount = first(record, 'commission')
  // It goes out as its owner types it, with whichever signs between the digits.
  if (!/^[\d.,\s]+$/.test(amount)) return amount || EMPTY_PLACEHOLDER
  if (first(record, 'commissionType') !== commissionTypes.amount) return `${amount} %`
  return `${isNumber(amount) ? formatCurrency(amount) : amount} USD`
}

export function getCargoQuantity(record: CharterRecord) {
  const amount = first(record, 'cargoQuantity')
  return amount ? `${whole(amount)} ${weightUnit(first(record, 'cargoQuantityUnit'))}` : EMPTY_PLACEHOLDER
}

/** In GMT, as its label says. */
export const getSubjectDueTime = ({ subjectDueTime }: { subjectDueTime?: number | '' }) =>
  subjectDueTime ? longFormatUTC(subjectDueTime) : EMPTY_PLACEHOLDER

export const getDeliveryLaycan = ({ deliveryLaycan }: { deliveryLaycan?: number }) => format(deliveryLaycan)

/** Users read the names of these codes. Whatever else an offer says stays as it is. */
const nameIn = (codes: Readonly<Record<string, string>>, code: string) =>
  Object.keys(codes).find((name) => codes[name] === code) ?? code

/** At whose option the quantity may differ. */
export const getCargoQuantityRateType = (record: CharterRecord) =>
  nameIn(toleranceOptions, first(record, 'cargoQuantityRateType'))

export const laytimeNames = (record: CharterRecord) =>
  first(record, 'layTimeOption')
    .split(',')
    .filter(Boolean)
    .map((code) => nameIn(laytimeTerms, code))

/** How laytime counts. */
export const getLayTimeType = (record: CharterRecord) => laytimeNames(record).join(',')

/** By how much the quantity may differ. */
export function getCargoQuantityRate(record: CharterRecord) {
  const rate = first(record, 'cargoQuantityRate')
  return rate && `${rate} %`
}

/** For loading and discharging: "36 hours / 48 hours". */
export function getLoadLayTime(record: CharterRecord) {
  const unit = first(record, 'loadLayTimeUnit')
  const [load, discharge] = [first(record, 'loadLayTime'), first(record, 'dischargeLayTime')]
  if (!load && !discharge) return EMPTY_PLACEHOLDER
  const inUnit = (time: string, its: string) =>
    time ? `${time}\u00a0${layTimeUnit(its)}`.trim() : EMPTY_PLACEHOLDER
  return `${inUnit(load, unit)} / ${inUnit(discharge, first(record, 'dischargeLayTimeUnit') || unit)}`
}

export function getLoadDischargeRate(record: CharterRecord) {
  const [load, discharge] = [first(record, 'loadRate'), first(record, 'dischargeRate')]
  if (!load && !discharge) return EMPTY_PLACEHOLDER
  const inUnit = (rate: string, unit: string) =>
    rate ? `${whole(rate)}\u00a0${getRateUnitByValue(unit)}`.trim() : EMPTY_PLACEHOLDER
  return `${inUnit(load, first(record, 'loadRateUnit'))} / ${inUnit(discharge, first(record, 'dischargeRateUnit'))}`
}

const { STATUS_ACCEPTED, STATUS_ON_SUB, STATUS_FIXED, STATUS_DELIVERED, ...others } = CargoStatus

const STATUS_TEXTS: Readonly<Record<string, string | undefined>> = {
  [others.STATUS_OPEN]: 'CH_co_open',
  [others.STATUS_INVITED]: 'CH_co_open',
  [others.STATUS_NEW_OFFER]: 'CH_co_open',
  [others.STATUS_NEW_OFFER_UNKONW]: 'CH_co_open',
  [STATUS_ACCEPTED]: 'CH_co_accept_offer',
  [STATUS_ON_SUB]: 'CH_onSub',
  [STATUS_FIXED]: 'CH_co_fixed',
  [STATUS_DELIVERED]: 'CH_delivered',
  [others.STATUS_CANCELLED]: 'CH_cancelled',
  CANCELLED: 'CH_cancelled',
  [others.STATUS_EXPIRED]: 'CH_expired',
  [others.STATUS_INVALID]: 'CH_invalid',
}

export function getType(status = '') {
  const key = STATUS_TEXTS[status]
  return key ? translate(key) : status
}

/** It came to nothing. */
export const isCancelledType = (status = '') =>
  ['CH_cancelled', 'CH_expired', 'CH_invalid'].includes(STATUS_TEXTS[status] ?? '')

export const isAnonymous = ({ anonymous }: { anonymous?: unknown }) =>
  ['1', 'true'].includes(String(anonymous))

/** Also where it has come to nothing since. */
export const wasAccepted = (deal: { offerStatus?: string; preStatus?: string }) =>
  COURSE.includes(deal.offerStatus) || COURSE.includes(deal.preStatus)

/** Whoever has posted a cargo without a name is known to the owner of a deal, from the acceptance on. */
export const isHidden = (deal: { anonymous?: unknown; offerStatus?: string; preStatus?: string }) =>
  isAnonymous(deal) && !wasAccepted(deal)

/** Its owner keeps back which vessel it is. Some servers leave out the name, others leave it to us to hide it. */
export const isNameless = (vessel: { anonymous?: unknown; vesselName?: string }) =>
  isAnonymous(vessel) || !vessel.vesselName

/** What stands for a name that its owner keeps back. */
export const getUndisClosedStr = (isHidden = true, value = '') =>
  isHidden ? translate('CH_undisclosed') : value
