import { useState } from 'react'
import { DISPLAY_DATE, format, newDate } from '@/common/dates'
import { translate } from '@/i18n/translate'
import { PickerLabelRow, type PickerLabelRowProps } from './DatePickerWithLabel'
import { openRangeCalendar } from './RangeCalendar'

export interface SelectedRange {
  /** "2026-05-31". */
  startDate: string
  endDate: string
  /** Both, as they are shown. */
  dateString: string
  startMoment: Date
  endMoment: Date
}

interface Props extends Pick<PickerLabelRowProps, 'placeholder' | 'iconSource'> {
  startDate?: string
  endDate?: string
  dateString?: string
  onSelected?: (range: SelectedRange) => void
}

/** The days from one to another. */
export function CalenderPickerWithLabel({
  startDate = '',
  endDate = '',
  dateString = '',
  onSelected,
  ...box
}: Props) {
  const [chosen, choose] = useState({ startDate, endDate, dateString })
  const pick = async () => {
    const range = await openRangeCalendar(
      chosen.startDate ? newDate(chosen.startDate) : undefined,
      chosen.endDate ? newDate(chosen.endDate) : undefined,
    )
    if (!range) return
    const [startMoment, endMoment] = range
    const start = format(startMoment, DISPLAY_DATE)
    const end = format(endMoment, DISPLAY_DATE)
    const next = { startDate: start, endDate: end, dateString: start + translate('to_dash') + end }
    choose(next)
    onSelected?.({ ...next, startMoment, endMoment })
  }
  return <PickerLabelRow {...box} text={chosen.dateString} onPress={() => void pick()} />
}
