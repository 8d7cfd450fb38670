/*
 * Lays out ports as rows and grades as columns in a `StickyTable`. The caller supplies the
 * sections, header and scroll handlers, while this code fixes the keys, the sizes and what each
 * cell shows. A press on the port's name reports the row alone, and a press on a price reports the
 * grade as well.
 */
import { StyleSheet, Text } from 'react-native'
import { DISPLAY_DD_MMM, format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { PriceChange } from '@/components/charts/PriceChange'
import { StickyTable, type StickyTableProps } from '@/components/lists/StickyTable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize, width } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { PortPrices } from '../records'

interface PriceTableProps
  extends Pick<
    StickyTableProps<PortPrices>,
    | 'header'
    | 'title'
    | 'corner'
    | 'sections'
    | 'footer'
    | 'refreshControl'
    | 'onScrollBeginDrag'
    | 'onScroll'
  > {
  /**
   * Each string is both the title and the key of its column, and has to equal the `grade` in a
   * row's prices to find one.
   */
  grades: readonly string[]
  /** A port, or the price of one grade there. */
  onPress(row: PortPrices, grade?: string): void
}

const PORT = MySize(104)
/**
 * Worked out once, when the module loads, and then shared among the grades. If `MySize(72)` came
 * to 72, a room of 240 would give three grades 80 each, while four would keep 72 instead of
 * shrinking to 60.
 */
const ROOM = width - PORT - AppDimens.space_min

/** The latest price of each grade at each port. */
export const PriceTable = ({ grades, onPress, ...table }: PriceTableProps) => (
  <StickyTable<PortPrices>
    {...table}
    columns={grades.map((grade) => ({ key: grade, title: grade }))}
    keyOf={({ portId }) => portId}
    firstWidth={PORT}
    // Of a fourth column a part shows: there is more at the side.
    columnWidth={Math.max(MySize(72), ROOM / Math.max(1, grades.length))}
    rowHeight={MySize(52)}
    renderFirst={(row) => (
      <Touchable style={styles.port} onPress={() => onPress(row)}>
        <Text numberOfLines={2} style={styles.name}>
          {row.portName}
        </Text>
        {row.lastUpdateTime ? (
          <Text style={styles.date}>{format(row.lastUpdateTime, DISPLAY_DD_MMM)}</Text>
        ) : null}
      </Touchable>
    )}
    renderCell={(row, { key: grade }) => {
      // A row without prices and a row that lacks this grade both give undefined here, and the
      // cell shows the placeholder.
      const price = row.gradeprices?.find((one) => one.grade === grade)
      // A price of zero counts as none: it shows the placeholder, and the cell cannot be pressed.
      const value = price?.priceAtLastUpdate
      const text = value ? formatCurrency(value) : EMPTY_PLACEHOLDER
      return (
        <Touchable
          accessibilityLabel={`${row.portName} ${grade} ${text}`}
          disabled={!value}
          style={styles.cell}
          onPress={() => onPress(row, grade)}
        >
          <Text style={value ? styles.price : textSmallGrey}>{text}</Text>
          <PriceChange diff={price?.diff} />
        </Touchable>
      )
    }}
  />
)

/**
 * The cell fills its whole place, so a press beside the figure counts too. Digits of equal width
 * keep the prices aligned from row to row.
 */
const styles = StyleSheet.create({
  port: { flex: 1, justifyContent: 'center', paddingLeft: AppDimens.margin },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  date: { fontSize: AppDimens.font_size_min, color: AppColors.textLabel },
  cell: { width: '100%', height: '100%', alignItems: 'flex-end', justifyContent: 'center' },
  price: { ...textNormalBlack, color: AppColors.baseColor, fontVariant: ['tabular-nums'] },
})
