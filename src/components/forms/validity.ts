import { compareInDays, newDate } from '@/common/dates'
import { serverTime } from '@/core/session/serverTime'
import type { FieldConfig } from './FieldConfig'

/** Until when a request or an offer is open, whatever the server calls it: in all forms it has this key. */
export const isValidity = ({ destKey }: FieldConfig) => destKey === 'ovDate'

/** A day is valid to its end, a time until it has come: what is sent with one that has passed would be over at once. */
export const isStillValid = (date: unknown) =>
  String(date).includes(':')
    ? newDate(date as string, true).getTime() > serverTime()
    : compareInDays(serverTime(), date as string)
