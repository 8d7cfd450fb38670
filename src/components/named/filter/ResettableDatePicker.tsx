/*
 * A form row that opens a date picker and shows the chosen date. The date comes from the caller
 * or, without one, from the state here; choosing and resetting update that state and tell the
 * caller through `onOk`.
 */
import { type Ref, useImperativeHandle, useState } from 'react'
import { format } from '@/common/dates'
import { images } from '@/components/look/images'
import { FormRow, type FormRowProps } from '@/components/named/FormRow'
import { DatePicker } from '../Picker'
import type { ResetHandle } from './ResettablePicker'

export interface ResettableDatePickerProps extends FormRowProps {
  ref?: Ref<ResetHandle>
  /** When given, also as null, it is the date shown. */
  date?: Date | null
  title?: string
  minDate?: Date
  maxDate?: Date
  /** Receives the date chosen, and an empty text after a reset. */
  onOk?(date: Date | ''): void
}

const EARLIEST = new Date(1950, 0, 1)
const LATEST = new Date(2050, 11, 31)

export function ResettableDatePicker({
  ref,
  date,
  title = '',
  minDate = EARLIEST,
  maxDate = LATEST,
  onOk,
  ...row
}: ResettableDatePickerProps) {
  const [held, hold] = useState<Date | null>(null)
  // Null counts as given and shows no date; only undefined falls back to the held one. While the
  // caller gives a date, a reset clears the row only once the caller passes null.
  const shown = date === undefined ? held : date
  useImperativeHandle(ref, () => ({
    onReset() {
      hold(null)
      onOk?.('')
    },
  }))
  return (
    <DatePicker
      title={title}
      defDate={shown}
      minDate={minDate}
      maxDate={maxDate}
      onOk={(chosen) => {
        hold(chosen)
        onOk?.(chosen)
      }}
    >
      <FormRow rightImg={images.icon.calendar} {...row} text={shown ? format(shown) : ''} />
    </DatePicker>
  )
}
