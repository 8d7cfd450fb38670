import dayjs, { type Dayjs } from 'dayjs'
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/buttons/Button'
import { Touchable } from '@/components/buttons/Touchable'
import { type ChosenDays, MonthDays } from '@/components/inputs/MonthDays'
import { List } from '@/components/lists/List'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { isChinese } from '@/core/language/language'
import { serverTime } from '@/core/session/serverTime'
import { translate } from '@/i18n/translate'
import { DATE_UNITS, DOMAIN_START_TIMESTAMP, getDateDurationByUnit, isUnit, type Period } from './period'

const ENGLISH = { days: ['Su', 'Mo', 'Tu', 'We', 'Th', 'Fr', 'Sa'], month: 'MMM YYYY' }
const CHINESE: typeof ENGLISH = { days: ['日', '一', '二', '三', '四', '五', '六'], month: 'YYYY年M月' }

interface CalendarsListProps {
  period: Period
  /** What is to come in the next year, in place of what has been. */
  isAhead?: boolean
  onChoose(period: Period): void
}

const dayOf = (time: number) => dayjs(time).startOf('day')

/** A period up to today, or from today on, by one press, or any first and last day. */
export const CalendarsList = observer(function CalendarsList({
  period,
  isAhead,
  onChoose,
}: CalendarsListProps) {
  const [choice, setChoice] = useState<ChosenDays>(
    isUnit(period) ? {} : { first: dayOf(period.startDate).valueOf(), last: dayOf(period.endDate).valueOf() },
  )
  const [[from, until]] = useState((): [Dayjs, Dayjs] => {
    const today = dayOf(serverTime())
    return isAhead ? [today, today.add(1, 'year')] : [dayOf(DOMAIN_START_TIMESTAMP), today]
  })
  const [months] = useState(() => {
    const first = from.startOf('month')
    return Array.from({ length: until.diff(first, 'month') + 1 }, (_, index) => first.add(index, 'month'))
  })
  const { first, last } = choice
  const names = isChinese() ? CHINESE : ENGLISH
  const [at] = useState(() => months.findIndex((month) => month.isSame(first ?? Number.NaN, 'month')))
  // The second day ends the period, unless it is the earlier one: then it begins again there.
  const press = (day: number) =>
    setChoice(
      first === undefined || last !== undefined || day < first ? { first: day } : { first, last: day },
    )

  return (
    <>
      <View style={styles.units}>
        {DATE_UNITS.map((unit) => (
          <Touchable
            key={unit}
            aria-selected={unit === period}
            style={[styles.unit, unit === period && styles.chosen]}
            onPress={() => onChoose(unit)}
          >
            <Text style={[textNormalBlack, unit === period && styles.chosenText]}>
              {getDateDurationByUnit(unit)}
            </Text>
          </Touchable>
        ))}
      </View>
      <View style={styles.weekdays}>
        {names.days.map((name) => (
          <Text key={name} style={styles.weekday}>
            {name}
          </Text>
        ))}
      </View>
      <List
        data={months}
        extraData={choice}
        initialScrollIndex={at < 0 ? (isAhead ? 0 : months.length - 1) : at}
        keyExtractor={(month) => month.format('YYYY-MM')}
        renderItem={({ item }) => (
          <View style={styles.month}>
            <Text style={styles.title}>{item.format(names.month)}</Text>
            <MonthDays
              month={item}
              from={from.valueOf()}
              until={until.valueOf()}
              {...choice}
              onPress={press}
            />
          </View>
        )}
      />
      <Button
        style={styles.confirm}
        title={translate('TL_Confirm')}
        disabled={first === undefined}
        onPress={() => first !== undefined && onChoose({ startDate: first, endDate: last ?? first })}
      />
    </>
  )
})

const styles = StyleSheet.create({
  confirm: { margin: AppDimens.padding, minHeight: 44, borderRadius: AppDimens.radius },
  units: {
    flexDirection: 'row',
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.margin,
    paddingBottom: AppDimens.space_small,
  },
  unit: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 40,
    borderWidth: 1,
    borderColor: AppColors.border,
    borderRadius: AppDimens.radius,
  },
  chosen: { borderColor: AppColors.baseColor, backgroundColor: AppColors.lightBlue },
  chosenText: { color: AppColors.baseColor, fontWeight: AppDimens.weight_600 },
  weekdays: {
    flexDirection: 'row',
    paddingHorizontal: AppDimens.space_min,
    paddingVertical: AppDimens.space_6,
    backgroundColor: AppColors.background,
  },
  weekday: { ...textSmallGrey, flex: 1, textAlign: 'center' },
  month: { paddingHorizontal: AppDimens.space_min },
  title: {
    ...textNormalBlack,
    paddingHorizontal: AppDimens.margin - AppDimens.space_min,
    paddingTop: AppDimens.space,
    paddingBottom: AppDimens.space_min,
    fontWeight: AppDimens.weight_600,
  },
})
