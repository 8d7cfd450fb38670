import dayjs, { type Dayjs } from 'dayjs'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { MonthDays } from '@/components/inputs/MonthDays'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { openSheet } from '@/components/overlay/Sheet'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'

const ENGLISH = {
  days: ['Mon', 'Tues', 'Wed', 'Thur', 'Fri', 'Sat', 'Sun'],
  longDays: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday', 'Sunday'],
  start: 'Start',
  end: 'End',
  date: 'Date',
  confirm: 'Confirm',
  clear: 'Clear',
  day: 'DD/MM/YYYY',
  month: 'MMM YYYY',
}

const CHINESE: typeof ENGLISH = {
  days: ['一', '二', '三', '四', '五', '六', '日'],
  longDays: ['星期一', '星期二', '星期三', '星期四', '星期五', '星期六', '星期日'],
  start: '开 始',
  end: '结 束',
  date: '日 期',
  confirm: '保 存',
  clear: '清除',
  day: 'M月D日',
  month: 'YYYY年M月',
}

const FIRST_MONTH = dayjs('2019-01-01')

/** Weeks begin on Monday. */
const weekday = (date: Dayjs) => (date.day() + 6) % 7

const dayOf = (date?: Dayjs) => date?.startOf('day').valueOf()

/** Starts anew once both ends are chosen, and where the second would come before the first. */
function withDay(range: Dayjs[], day: Dayjs) {
  const [start] = range
  return range.length === 1 && start && !day.isBefore(start) ? [start, day] : [day]
}

const Chosen = observer(function Chosen({ label, date }: { label: string; date?: Dayjs }) {
  const { date: empty, day, longDays } = isChinese() ? CHINESE : ENGLISH
  return (
    <View style={styles.chosen}>
      <Text style={textSmallGrey}>{label}</Text>
      <Text style={styles.strong}>{date ? date.format(day) : empty}</Text>
      <Text style={textSmallGrey}>{date ? longDays[weekday(date)] : ' '}</Text>
    </View>
  )
})

interface CalendarProps {
  first: Dayjs[]
  onConfirm: (range: Dayjs[]) => void
}

const Calendar = observer(function Calendar({ first, onConfirm }: CalendarProps) {
  const [range, setRange] = useState(first)
  const [today] = useState(() => dayjs(serverTime()).startOf('day'))
  const [month, setMonth] = useState(() => (first[1] ?? today).startOf('month'))
  const texts = isChinese() ? CHINESE : ENGLISH
  const turn = (months: number) => {
    const next = month.add(months, 'month')
    const isOpen = !next.isBefore(FIRST_MONTH) && !next.isAfter(today)
    const title = next.format(texts.month)
    return (
      <Touchable
        accessibilityLabel={title}
        disabled={!isOpen}
        style={[styles.turn, months < 0 && styles.back, !isOpen && styles.hidden]}
        onPress={() => setMonth(next)}
      >
        <Picture source={images.icon.next} size={24} />
        {Math.abs(months) > 1 && <Picture source={images.icon.next} size={24} style={styles.second} />}
      </Touchable>
    )
  }
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <Chosen label={texts.start} date={range[0]} />
        <Chosen label={texts.end} date={range[1]} />
      </View>
      <View style={styles.row}>
        {turn(-12)}
        {turn(-1)}
        <Text accessibilityRole="header" style={[styles.strong, styles.title]}>
          {month.format(texts.month)}
        </Text>
        {turn(1)}
        {turn(12)}
      </View>
      <View style={styles.month}>
        {texts.days.map((day) => (
          <Text key={day} style={[textSmallGrey, styles.weekday]}>
            {day}
          </Text>
        ))}
      </View>
      <MonthDays
        month={month}
        first={dayOf(range[0])}
        last={dayOf(range[1])}
        until={today.valueOf()}
        weekStart={1}
        onPress={(day) => setRange(withDay(range, dayjs(day)))}
      />
      <ActionBar
        actions={[
          { title: texts.clear, onPress: () => setRange([]) },
          { title: texts.confirm, disabled: range.length < 2, onPress: () => onConfirm(range) },
        ]}
      />
    </View>
  )
})

/** Answers two days from 2019 on, none after today, or nothing when it is closed. */
export function openRangeCalendar(start?: Date, end?: Date): Promise<[Date, Date] | undefined> {
  return new Promise((resolve) => {
    let chosen: [Date, Date] | undefined
    openSheet(
      (close) => (
        <Calendar
          first={start && end ? [dayjs(start), dayjs(end)] : []}
          onConfirm={([from, to]) => {
            if (from && to) chosen = [from.toDate(), to.toDate()]
            close()
          }}
        />
      ),
      { onClose: () => resolve(chosen) },
    )
  })
}

const styles = StyleSheet.create({
  page: { gap: AppDimens.space_min, padding: AppDimens.space_small },
  row: { flexDirection: 'row', alignItems: 'center' },
  chosen: { flex: 1, alignItems: 'center', gap: AppDimens.space_4 },
  strong: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  title: { flex: 1, textAlign: 'center' },
  turn: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minWidth: 44, minHeight: 44 },
  back: { transform: [{ rotate: '180deg' }] },
  second: { marginLeft: -16 },
  hidden: { opacity: 0 },
  month: { flexDirection: 'row', flexWrap: 'wrap' },
  weekday: { width: `${100 / 7}%`, textAlign: 'center' },
})
