import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_DD_MMM, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import type { ChartDay, Series } from '@/components/charts/days'
import { PriceChange } from '@/components/charts/PriceChange'
import { StickyTable } from '@/components/lists/StickyTable'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { Toast } from '@/core/feedback/Toast'
import { translate } from '@/i18n/translate'
import { FeedbackEntry } from '@/rfq'

interface StickyListProps {
  header: ReactNode
  title: string
  unit: string
  /** A column for each. */
  series: readonly Series[]
  /** The newest first; nothing before they have come. */
  days?: readonly ChartDay[]
  decimals?: number
  /** Their names may be longer than the columns are wide: a press shows all of it. */
  hasLongTitles?: boolean
  /** A row or its date is pressed. */
  itemPress?(row: ChartDay): void
  /** Without one of its own, a list ends with the invitation to give feedback. */
  footer?: ReactNode
  onMore?(): void
}

const DATE_WIDTH = MySize(77)

/** Up to four fill the screen. Of more, a part of the fourth shows that there are others at the side. */
const columnWidth = (columns: number) =>
  (AppDimens.width - DATE_WIDTH - 1 - AppDimens.space_min) / (columns > 4 ? 3.4 : Math.max(2, columns))

/** Day by day what a chart shows. Days without any value of their own are left out. */
export const StickyList = observer(function StickyList({
  header,
  title,
  unit,
  series,
  days,
  decimals,
  hasLongTitles,
  itemPress,
  // Before the rows are there, they would push it away from under the user's finger.
  footer = days && (
    <FeedbackEntry index={1} total={1} screenNum={1} bizType="bunkering" style={styles.feedback} />
  ),
  onMore,
}: StickyListProps) {
  const own = ({ values }: ChartDay, key: string) => {
    const day = values[key]
    return day?.isFilled ? undefined : (day?.value ?? undefined)
  }
  return (
    <StickyTable<ChartDay>
      header={header}
      title={
        <Text accessibilityRole="header" style={styles.title}>
          {title} <Text style={styles.unit}>{unit}</Text>
        </Text>
      }
      corner={translate('TL_Date')}
      columns={series.map(({ key, name }) => ({ key, title: name }))}
      sections={[
        { rows: (days ?? []).filter((day) => series.some(({ key }) => own(day, key) !== undefined)) },
      ]}
      keyOf={({ date }) => date}
      firstWidth={DATE_WIDTH}
      columnWidth={columnWidth(series.length)}
      rowHeight={MySize(44)}
      renderFirst={({ date }) => <Text style={styles.date}>{format(date, DISPLAY_DD_MMM)}</Text>}
      renderCell={(day, { key }) => {
        const value = own(day, key)
        return (
          <>
            <Text style={styles.value}>
              {value === undefined ? EMPTY_PLACEHOLDER : formatCurrency(value, decimals)}
            </Text>
            {day.values[key]?.value ? <PriceChange diff={day.values[key]?.diff} decimals={decimals} /> : null}
          </>
        )
      }}
      onTitlePress={hasLongTitles ? ({ title }) => Toast.info(title) : undefined}
      onRowPress={itemPress}
      footer={footer}
      onMore={onMore}
    />
  )
})

const styles = StyleSheet.create({
  feedback: { margin: AppDimens.space_small },
  title: {
    ...textNormalBlack,
    paddingTop: AppDimens.space_small,
    paddingHorizontal: AppDimens.margin,
    fontWeight: AppDimens.weight_700,
  },
  unit: { ...textSmallGrey, fontWeight: AppDimens.weight_400 },
  date: { ...textSmallGrey, alignSelf: 'center', paddingLeft: AppDimens.margin },
  value: { ...textNormalBlack, fontVariant: ['tabular-nums'] },
})
