import type { Dayjs } from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { format } from '@/common/dates'
import { arrowsAmong, tabStop } from '@/platform/focus'
import { Touchable } from '../buttons/Touchable'
import { AppColors } from '../look/AppColors'
import { AppDimens } from '../look/AppDimens'
import { textNormalBlack } from '../look/CommonStyles'

/** The first and the last day that are chosen, as the times at which they begin. */
export interface ChosenDays {
  first?: number
  last?: number
}

interface MonthDaysProps extends ChosenDays {
  month: Dayjs
  /** The first and the last day that can be chosen. */
  from?: number
  until: number
  /** 1 for weeks that begin on Monday. */
  weekStart?: 0 | 1
  onPress(day: number): void
}

/** The days of a month below the names of the week's days, with a chosen period among them. */
export function MonthDays({
  month,
  first,
  last = first,
  from = 0,
  until,
  weekStart = 0,
  onPress,
}: MonthDaysProps) {
  const days = Array.from({ length: month.daysInMonth() }, (_, index) => month.date(index + 1))
  const times = days.map((date) => date.valueOf())
  const stop = times.find((day) => day === first) ?? times.findLast((day) => day >= from && day <= until)
  const before = (month.day() - weekStart + 7) % 7
  return (
    <View style={styles.days} {...arrowsAmong(7)}>
      <View style={{ width: `${(before * 100) / 7}%` }} />
      {days.map((date) => {
        const day = date.valueOf()
        const isEnd = day === first || day === last
        const isWithin = first !== undefined && last !== undefined && day >= first && day <= last
        const isOut = day < from || day > until
        return (
          <Touchable
            key={day}
            accessibilityLabel={format(date)}
            aria-selected={isWithin}
            {...tabStop(day === stop)}
            disabled={isOut}
            style={[styles.day, isWithin && styles.within, isEnd && styles.end]}
            onPress={() => onPress(day)}
          >
            <Text style={[textNormalBlack, isOut && styles.out, isEnd && styles.endText]}>{date.date()}</Text>
          </Touchable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 2 },
  day: { width: `${100 / 7}%`, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  within: { backgroundColor: AppColors.lightBlue },
  end: { borderRadius: AppDimens.radius, backgroundColor: AppColors.baseColor },
  endText: { color: AppColors.white },
  out: { color: AppColors.lightGrey8 },
})
