import { compareInDays } from '@/common/dates'
import type { FieldConfig } from './FieldConfig'

/** Until when a request is open: from today on. */
export const isValidity = ({ component, label }: FieldConfig) =>
  component === 'DatePickerItem' && /validity|有效/i.test(label ?? '')

export const isStillValid = (date: unknown) => compareInDays(new Date(), date as string)
