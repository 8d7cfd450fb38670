import { observer } from 'mobx-react-lite'
import { DISPLAY_TIME_V1, dateCompare, format, getDateWithoutTz, getYear, newDate } from '@/common/DateUtils'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openDateWheels } from '@/components/inputs/Picker'
import { images } from '@/components/look/images'
import { SingleAlert } from '@/core/feedback/alerts'
import { translate } from '@/i18n/translate'
import type { FieldConfig } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { isStillValid, isValidity } from '../validity'
import {
  displayKey,
  enabling,
  type FieldProps,
  keyOf,
  loadEnabling,
  nameOf,
  plainDefault,
  rowOf,
  say,
  textOf,
  type Widget,
} from '../Widget'

/** The date itself, from which the wheels start. */
const cacheKey = (field: FieldConfig) => `${keyOf(field)}_cache`

const emptyDate = (field: FieldConfig) => ({
  [keyOf(field)]: '',
  [cacheKey(field)]: '',
  [displayKey(field)]: '',
  ...enabling(field),
})

function show(store: FormStore, field: FieldConfig, date: Date, text: string | number) {
  store.set(cacheKey(field), date)
  store.set(keyOf(field), text)
  store.set(displayKey(field), textOf(text))
}

function faultOf(store: FormStore, field: FieldConfig) {
  const { earlyThan, laterThan } = field
  const date = store.get<string>(keyOf(field))
  const end = earlyThan && store.get<string>(earlyThan)
  if (end && dateCompare(date, end) > 0) return 'createrfq_common_wrong_start_date'
  const start = laterThan && store.get<string>(laterThan)
  if (start && dateCompare(date, start) < 0) return 'createrfq_common_wrong_end_date'
  return isValidity(field) && !isStillValid(date) ? 'createrfq_validity_date_info' : undefined
}

function pickDate(store: FormStore, field: FieldConfig, date: Date) {
  // Dates that are compared with each other are days.
  if (field.withTime && !field.earlyThan && !field.laterThan) {
    show(store, field, date, format(date, DISPLAY_TIME_V1))
    store.set(`${keyOf(field)}WithTz`, getDateWithoutTz(date))
  } else show(store, field, date, format(date))

  const fault = faultOf(store, field)
  if (!fault) return
  const clear = () => {
    show(store, field, new Date(), '')
    store.set(`${keyOf(field)}WithTz`, undefined)
  }
  SingleAlert.show({ msg: translate(fault), delay: 350, onOkPress: clear })
}

function loadDate(store: FormStore, field: FieldConfig) {
  const text = textOf(plainDefault(field))
  if (text) pickDate(store, field, newDate(text, field.withTime))
}

interface DateRowProps extends FieldProps {
  wheels(field: FieldConfig): Parameters<typeof openDateWheels>[0]
  onPick(store: FormStore, field: FieldConfig, date: Date): void
}

const DateRow = observer(function DateRow({ field, store, wheels, onPick }: DateRowProps) {
  const pick = async () => {
    const defDate = store.get<Date>(cacheKey(field)) || undefined
    const date = await openDateWheels({ title: say(field.title) || nameOf(field), defDate, ...wheels(field) })
    if (date) onPick(store, field, date)
  }
  return (
    <FieldRow
      {...rowOf({ field, store })}
      value={store.get(displayKey(field))}
      end={images.icon.calendar}
      onPress={() => void pick()}
    />
  )
})

const fromNowOn = ({ withTime }: FieldConfig) => ({
  mode: withTime ? ('datetime' as const) : ('date' as const),
  use12Hours: withTime,
  minDate: new Date(),
})

export const DatePickerItem: Widget = {
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create(emptyDate(field))
    if (isNew && field.initDefValue) loadDate(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    loadDate(store, field)
  },
  View: (props) => <DateRow {...props} wheels={fromNowOn} onPick={pickDate} />,
}

function pickYear(store: FormStore, field: FieldConfig, date: Date) {
  const year = getYear(date)
  show(store, field, date, year)
  if (field.dateKey) store.set(field.dateKey, getDateWithoutTz(date, year))
}

function loadYear(store: FormStore, field: FieldConfig) {
  const text = textOf(plainDefault(field))
  if (text) pickYear(store, field, newDate(field.dateMode === 'year' ? text.slice(0, 4) : text))
}

const untilNow = ({ dateMode }: FieldConfig) => ({
  mode: dateMode,
  maxDate: dateMode === 'year' ? new Date() : undefined,
})

/** A year, with the date it stands for under `dateKey`. */
export const TimePickerItem: Widget = {
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create(emptyDate(field))
    if (isNew && field.initDefValue) loadYear(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    loadYear(store, field)
  },
  View: (props) => <DateRow {...props} wheels={untilNow} onPick={pickYear} />,
}
