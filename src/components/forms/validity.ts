import { compareInDays, newDate } from '@/common/dates'
import { serverTime } from '@/core/session/serverTime'
import type { FieldConfig } from './FieldConfig'

/** Until when a request is open. */
export const isValidity = ({ component, label }: FieldConfig) =>
  component === 'DatePickerItem' && /validity|有效/i.test(label ?? '')

/** A day is valid to its end, a time until it has come: what is sent with one that has passed would be over at once. */
export const isStillValid = (date: unknown) =>
  String(date).includes(':')
    ? newDate(date as string, true).getTime() > serverTime()
    : compareInDays(serverTime(), date as string)
