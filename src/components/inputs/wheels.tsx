import dayjs, { type Dayjs } from 'dayjs'
import { useState } from 'react'
import { getDatePickerConfig } from '@/common/dates'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import {
  type DateLimits,
  type DateMode,
  type DateUnit,
  dateRows,
  limitsOf,
  turned,
  unitsOf,
  valueAt,
  within,
} from './dateColumns'
import { type WheelRow, Wheels } from './Wheel'
import { openWheelSheet, type WheelTexts } from './WheelSheet'

export interface WheelOptions<Row> extends WheelTexts {
  /** The rows of one column, or those of several. */
  data: readonly Row[] | readonly (readonly Row[])[]
  /** One value for each column. */
  value?: readonly unknown[]
  /** The field of a row that holds its value: by default `value`. */
  daValKey?: string
  /** The field of a row that holds its text: by default `label`. */
  daLabKey?: string
}

export interface DateWheelOptions extends WheelTexts {
  mode?: DateMode
  defDate?: Date | null
  minDate?: Date
  maxDate?: Date
  use12Hours?: boolean
}

interface ValueColumn {
  rows: WheelRow[]
  value: unknown
}

const valuesOf = (columns: ValueColumn[]) => columns.map((column) => column.value)

function ValueWheels({
  start,
  label,
  report,
}: {
  start: ValueColumn[]
  label?: string
  report(values: unknown[]): void
}) {
  const [columns, setColumns] = useState(start)
  const turn = (place: number, value: unknown) => {
    const next = columns.map((column, index) => (index === place ? { ...column, value } : column))
    setColumns(next)
    report(valuesOf(next))
  }
  return (
    <Wheels
      label={label}
      columns={columns.map((column, place) => ({
        ...column,
        id: String(place),
        onTurn: (value) => turn(place, value),
      }))}
    />
  )
}

/** Answers the values that the user turns to, one for each column, or nothing. */
export async function openWheels<Row>({
  data,
  value = [],
  daValKey = 'value',
  daLabKey = 'label',
  ...texts
}: WheelOptions<Row>): Promise<unknown[] | undefined> {
  const lists = (Array.isArray(data[0]) ? data : [data]) as Record<string, unknown>[][]
  const columns = lists.map((list, place) => {
    const rows = list.map((row) => ({ label: String(row[daLabKey] ?? ''), value: row[daValKey] }))
    return { rows, value: (rows.find((row) => row.value === value[place]) ?? rows[0])?.value }
  })
  const answer = await openWheelSheet(texts, valuesOf(columns), (report) => (
    <ValueWheels start={columns} label={texts.title} report={report} />
  ))
  return columns.some(({ rows }) => rows.length === 0) ? undefined : answer
}

const UNIT_NAMES: Partial<Record<DateUnit, string>> = {
  year: 'Year',
  month: 'lang_wheel_month',
  date: 'lang_wheel_day',
  day: 'lang_wheel_day',
  hour: 'lang_wheel_hour',
  hour12: 'lang_wheel_hour',
  minute: 'lang_wheel_minute',
}

/** "AM" and "PM" speak for themselves. */
function nameOf(unit: DateUnit) {
  const key = UNIT_NAMES[unit]
  return key && translate(key)
}

interface DateWheelsProps {
  start: Dayjs
  limits: DateLimits
  units: DateUnit[]
  label?: string
  report(date: Dayjs): void
}

function DateWheels({ start, limits, units, label, report }: DateWheelsProps) {
  const [{ at, day }, setChosen] = useState({ at: start, day: start.date() })
  // Hundreds of days, which no turn changes.
  const [days] = useState(() => (units.includes('day') ? dateRows('day', start, limits) : []))
  const turn = (unit: DateUnit, value: number) => {
    const next = within(turned(at, unit, value, day), limits)
    setChosen({ at: next, day: unit === 'date' ? value : day })
    report(next)
  }
  return (
    <Wheels
      label={label}
      visibleRows={getDatePickerConfig().rows}
      columns={units.map((unit) => ({
        id: unit,
        name: nameOf(unit),
        rows: unit === 'day' ? days : dateRows(unit, at, limits),
        value: valueAt(unit, at),
        flex: unit === 'day' ? 2.4 : 1,
        onTurn: (value) => turn(unit, value as number),
      }))}
    />
  )
}

/** What the wheels do not show, such as the time of a date, stays as it was in `defDate`, or is that of now. */
export async function openDateWheels({
  mode = 'date',
  defDate,
  minDate,
  maxDate,
  use12Hours,
  title = translate('cash_account_topup_label3'),
  ...texts
}: DateWheelOptions): Promise<Date | undefined> {
  const wanted = dayjs(defDate ?? serverTime())
  const limits = limitsOf(mode, wanted, minDate, maxDate)
  const start = within(wanted, limits)
  const answer = await openWheelSheet({ title, ...texts }, start, (report) => (
    <DateWheels
      start={start}
      limits={limits}
      units={unitsOf(mode, use12Hours)}
      label={title}
      report={report}
    />
  ))
  return answer?.toDate()
}
