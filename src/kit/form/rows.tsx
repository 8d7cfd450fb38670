import dayjs from 'dayjs'
import { observer } from 'mobx-react-lite'
import { DISPLAY_DATE_V4, format, momentOfDay } from '@/common/dates'
import type { DateMode } from '@/components/inputs/dateColumns'
import { FieldRow, type FieldRowProps } from '@/components/inputs/FieldRow'
import { openDateWheels } from '@/components/inputs/wheels'
import { openChoice } from '@/components/overlay/openChoice'
import { openCountryPicker } from '@/components/select/CountryCodeList'
import { countryOfCode } from '@/components/select/countries'
import { openPortPicker, type PopularPortType, type Port } from '@/components/select/PortPickerModal'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { Pair } from './Pair'

const ChoiceRow = observer(function ChoiceRow(props: FieldRowProps) {
  return <FieldRow layout="above" frame="line" placeholder={translate('CH_Select')} {...props} />
})

export interface PortRowProps extends FieldRowProps {
  port?: Partial<Port>
  onPort(port: Port): void
  popular?: PopularPortType
}

export const PortRow = observer(function PortRow({ port, onPort, popular, ...row }: PortRowProps) {
  const choose = async () => {
    const chosen = await openPortPicker({ type: popular, port })
    if (chosen) onPort(chosen)
  }
  return <ChoiceRow value={port?.display} flag={port?.countryCode} onPress={() => void choose()} {...row} />
})

export interface CountryRowProps extends FieldRowProps {
  /** Two letters. */
  code?: string
  onCountry(code: string): void
  /** Of the list, and of the countries on top of it. */
  title?: string
  popularTitle?: string
}

export const CountryRow = observer(function CountryRow({
  code,
  onCountry,
  title,
  popularTitle,
  ...row
}: CountryRowProps) {
  const country = countryOfCode(code)
  const choose = async () => {
    const list = { title, popularSectionTitle: popularTitle, itemSubTextKey: '' }
    const chosen = await openCountryPicker({ ...list, selectedId: code })
    if (chosen) onCountry(chosen.iso)
  }
  return (
    <ChoiceRow
      value={isChinese() ? country?.nameZh : country?.name}
      flag={country?.iso}
      onPress={() => void choose()}
      {...row}
    />
  )
})

export interface Option {
  value: string
  label: string
}

export interface OptionRowProps extends Omit<FieldRowProps, 'value'> {
  options: readonly Option[]
  value?: string
  onOption(value: string): void
}

/** One of a few. */
export const OptionRow = observer(function OptionRow({ options, value, onOption, ...row }: OptionRowProps) {
  const selected = options.findIndex((option) => option.value === value)
  const choose = async () => {
    const chosen = await openChoice({
      title: row.label,
      options: options.map(({ label }) => label),
      selected,
    })
    const option = options[chosen ?? -1]
    if (option) onOption(option.value)
  }
  return (
    <ChoiceRow value={options[selected]?.label ?? value} end="down" onPress={() => void choose()} {...row} />
  )
})

export interface DateRowProps extends FieldRowProps {
  date?: Date
  /** Without a `mode` it is a day, which readers in other time zones see as the same day. */
  onDate(date: Date): void
  /** Where the wheels start while there is no date. */
  start?: Date
  min?: Date
  max?: Date
  mode?: DateMode
  /** How the date is written. */
  pattern?: string
}

export const DateRow = observer(function DateRow({
  date,
  onDate,
  start,
  min,
  max,
  mode,
  pattern = DISPLAY_DATE_V4,
  ...row
}: DateRowProps) {
  const choose = async () => {
    const wheels = { mode, defDate: date ?? start, minDate: min, maxDate: max, title: row.label }
    const chosen = await openDateWheels(wheels)
    if (chosen) onDate(mode ? chosen : momentOfDay(chosen))
  }
  return <ChoiceRow value={date && format(date, pattern)} onPress={() => void choose()} {...row} />
})

export interface PeriodRowsProps {
  labels: readonly [from: string, to: string]
  from?: Date
  to?: Date
  onFrom(date: Date): void
  onTo(date: Date): void
  /** Days between the two, at least. */
  apart?: number
  required?: boolean
  /** Of each other, where there is room. */
  beside?: boolean
}

/** From today on, and the end never before the start. One that is over moves along with its new start. */
export function PeriodRows({ labels, from, to, onFrom, onTo, apart = 0, required, beside }: PeriodRowsProps) {
  const today = new Date(serverTime())
  const latestStart = to && dayjs(to).subtract(apart, 'day')
  const isOver = latestStart?.isBefore(today, 'day')
  const earliestEnd = dayjs(from && from > today ? from : today)
    .add(apart, 'day')
    .toDate()
  const begin = (start: Date) => {
    onFrom(start)
    const days = Math.max(apart, from ? dayjs(to).endOf('day').diff(from, 'day') : 0)
    if (isOver) onTo(momentOfDay(dayjs(start).add(days, 'day').toDate()))
  }
  const rows = [
    <DateRow
      key="from"
      label={labels[0]}
      required={required}
      date={from}
      onDate={begin}
      min={today}
      max={isOver ? undefined : latestStart?.toDate()}
    />,
    <DateRow key="to" label={labels[1]} required={required} date={to} onDate={onTo} min={earliestEnd} />,
  ]
  return beside ? <Pair>{rows}</Pair> : rows
}
