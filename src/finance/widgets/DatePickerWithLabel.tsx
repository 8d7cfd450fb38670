import { useEffect, useState } from 'react'
import { DISPLAY_DATE, format, getYear, newDate } from '@/common/dates'
import { useEvent } from '@/common/useEvent'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openDateWheels } from '@/components/inputs/wheels'
import { images } from '@/components/look/images'
import type { PictureSource } from '@/components/look/Picture'
import { serverTime } from '@/core/session/serverTime'

export interface PickerLabelRowProps {
  text: string
  placeholder?: string
  iconSource?: PictureSource
  /** Without it the row takes no press. */
  onPress?: () => void
}

/** The box that opens a picker. */
export const PickerLabelRow = ({ text, placeholder, iconSource, onPress }: PickerLabelRowProps) => (
  <FieldRow
    frame="box"
    value={text}
    placeholder={placeholder}
    lines={1}
    end={iconSource ?? images.icon.calendar}
    onPress={onPress}
  />
)

const FIRST = new Date(1987, 0, 1)
/** 2026, or later the end of the year that it is. */
const lastDay = () => new Date(Math.max(2026, getYear(serverTime())), 11, 31)

interface Props extends Pick<PickerLabelRowProps, 'placeholder' | 'iconSource'> {
  /** "2026-05-31". */
  defaultDate?: string
  onSelected?: (date: Date) => void
  /** Gets what empties the box, for whoever resets a form. */
  clearData?: (clear: () => void) => void
}

/** One day of the calendar. */
export function DatePickerWithLabel({ defaultDate = '', onSelected, clearData, ...box }: Props) {
  const [date, setDate] = useState(() => (defaultDate ? newDate(defaultDate) : undefined))
  const handOver = useEvent(() => clearData?.(() => setDate(undefined)))
  useEffect(handOver, [])
  const pick = async () => {
    const picked = await openDateWheels({ defDate: date, minDate: FIRST, maxDate: lastDay() })
    if (!picked) return
    setDate(picked)
    onSelected?.(picked)
  }
  return <PickerLabelRow {...box} text={date ? format(date, DISPLAY_DATE) : ''} onPress={() => void pick()} />
}
