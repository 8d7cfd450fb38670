import { type DateValue, DISPLAY_TIME_V1, formatUTC } from '@/common/dates'
import { formatCurrency } from '@/common/numbers'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'

export interface Place {
  countryCode2d?: string
  portName?: string
}

/** What waits for the user, as the home screen shows it. */
export interface TaskCard {
  title: string
  status: string
  kind?: { text: string; isTimeCharter: boolean; number: string }
  /** Grey, with the time in red. */
  time?: { label: string; value: string; end?: string }
  calls?: string[]
  route?: { from: Place; to: Place }
  rows: TaskRow[]
  tags?: string[]
}

export interface TaskRow {
  /** Translation key. */
  label: string
  value: string
  look?: 'due' | 'sum'
  unit?: string
}

/** A task as its server sends it. Fields that are missing never break a card. */
export type Task = Record<string, unknown>

// What cards write with.

export const NONE = '--'
export const text = (value: unknown) => (value === undefined || value === null ? '' : String(value))
export const date = (value: unknown) => (value ? formatUTC(value as DateValue) : '')
export const time = (value: unknown) => (value ? formatUTC(value as DateValue, DISPLAY_TIME_V1) : '')
export const money = (currency: string, amount: unknown) => `${currency} ${formatCurrency(text(amount) || 0)}`
export const dollars = (amount: unknown) => money(translate('lang_USD'), amount)
export const span = (from: unknown, to: unknown) => [date(from), date(to)].filter(Boolean).join(' - ')
export const titled = (key: string, value: unknown) => labelled(translate(key), text(value) || NONE)
export const has = (value: unknown, word: string) => text(value).includes(word)
/** Nothing where no time is known. */
export const timeLine = (label: string, value: string, end?: string) =>
  value ? { label: translate(label), value, end: end && translate(end) } : undefined
