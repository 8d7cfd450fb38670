import { observer } from 'mobx-react-lite'
import {
  DISPLAY_TIME_V1,
  dateCompare,
  dateToSend,
  format,
  getDateWithoutTz,
  getYear,
  isDate,
  newDate,
} from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { FieldRow } from '@/components/inputs/FieldRow'
import { openDateWheels } from '@/components/inputs/wheels'
import { images } from '@/components/look/images'
import { SingleAlert } from '@/core/feedback/alerts'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import type { DateField, YearField } from '../FieldConfig'
import type { FormStore } from '../FormStore'
import { isStillValid, isValidity } from '../validity'
import {
  displayKey,
  enabling,
  keyOf,
  loadEnabling,
  nameOf,
  plainDefault,
  rowOf,
  say,
  textOf,
  type Widget,
} from '../Widget'

type AnyDate = DateField | YearField

const DAY = 86_400_000

/** A date that is held against another one is a day: its time would be lost. */
export const hasTime = ({ withTime, earlyThan, laterThan }: DateField) =>
  withTime === true && !earlyThan && !laterThan

/** The date itself, from which the wheels start. */
const cacheKey = (field: AnyDate) => `${keyOf(field)}_cache`

/** Where the wheels start: suppliers need some time to answer. */
function startOf(store: FormStore, field: AnyDate) {
  const chosen = store.get<Date>(cacheKey(field)) || undefined
  return isValidity(field) && !isStillValid(chosen) ? new Date(serverTime() + DAY) : chosen
}

const emptyDate = (field: AnyDate) => ({
  [keyOf(field)]: '',
  [cacheKey(field)]: '',
  [displayKey(field)]: '',
  ...enabling(field),
})

function show(store: FormStore, field: AnyDate, date: Date, value: string | number, shown = textOf(value)) {
  store.set(cacheKey(field), date)
  store.set(keyOf(field), value)
  store.set(displayKey(field), shown)
}

function faultOf(store: FormStore, field: DateField) {
  const { earlyThan, laterThan } = field
  const date = store.get<string>(keyOf(field))
  const end = earlyThan && store.get<string>(earlyThan)
  if (end && dateCompare(date, end) > 0) return 'createrfq_common_wrong_start_date'
  const start = laterThan && store.get<string>(laterThan)
  if (start && dateCompare(date, start) < 0) return 'createrfq_common_wrong_end_date'
  return isValidity(field) && !isStillValid(date) ? 'createrfq_validity_date_info' : undefined
}

function take(store: FormStore, field: DateField, date: Date) {
  const withTime = hasTime(field)
  show(store, field, date, dateToSend(date, withTime), format(date, withTime ? DISPLAY_TIME_V1 : undefined))
  if (withTime) store.set(`${keyOf(field)}WithTz`, getDateWithoutTz(date))
}

function pickDate(store: FormStore, field: DateField, date: Date) {
  take(store, field, date)
  const fault = faultOf(store, field)
  if (!fault) return
  const clear = () => {
    show(store, field, new Date(), '')
    store.set(`${keyOf(field)}WithTz`, undefined)
  }
  SingleAlert.show({ msg: translate(fault), delay: 350, onOkPress: clear })
}

/** A saved date is judged when the form is sent: a request whose validity has passed opens without a word. */
function loadDate(store: FormStore, field: DateField) {
  const text = textOf(plainDefault(field))
  if (isDate(text)) take(store, field, hasTime(field) ? newDate(text, true) : newDate(dayOf(text)))
}

interface DateRowProps {
  field: AnyDate
  store: FormStore
  wheels(): Parameters<typeof openDateWheels>[0]
  onPick(date: Date): void
}

const DateRow = observer(function DateRow({ field, store, wheels, onPick }: DateRowProps) {
  const pick = async () => {
    const defDate = startOf(store, field)
    const date = await openDateWheels({ title: say(field.title) || nameOf(field), defDate, ...wheels() })
    if (date) onPick(date)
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

export const DatePickerItem: Widget<DateField> = {
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create(emptyDate(field))
    if (isNew && field.initDefValue) loadDate(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    loadDate(store, field)
  },
  View: ({ field, store }) => (
    <DateRow
      field={field}
      store={store}
      wheels={() => ({
        mode: hasTime(field) ? 'datetime' : 'date',
        use12Hours: hasTime(field),
        minDate: new Date(serverTime()),
      })}
      onPick={(date) => pickDate(store, field, date)}
    />
  ),
}

function pickYear(store: FormStore, field: YearField, date: Date) {
  const year = getYear(date)
  show(store, field, date, year)
  if (field.dateKey) store.set(field.dateKey, getDateWithoutTz(date, year))
}

function loadYear(store: FormStore, field: YearField) {
  const text = textOf(plainDefault(field))
  if (isDate(text)) pickYear(store, field, newDate(field.dateMode === 'year' ? text.slice(0, 4) : text))
}

/** A year, with the date it stands for under `dateKey`. */
export const TimePickerItem: Widget<YearField> = {
  create(store, field) {
    const isNew = !store.has(keyOf(field))
    store.create(emptyDate(field))
    if (isNew && field.initDefValue) loadYear(store, field)
  },
  load(store, field) {
    loadEnabling(store, field)
    loadYear(store, field)
  },
  View: ({ field, store }) => (
    <DateRow
      field={field}
      store={store}
      wheels={() => ({
        mode: field.dateMode,
        maxDate: field.dateMode === 'year' ? new Date() : undefined,
      })}
      onPick={(date) => pickYear(store, field, date)}
    />
  ),
}
