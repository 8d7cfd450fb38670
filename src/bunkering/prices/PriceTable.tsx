import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import Animated, { type AnimatedRef, type SharedValue, useAnimatedStyle } from 'react-native-reanimated'
import { format } from '@/common/dates'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { formatCurrency } from '@/common/numbers'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import type { PortPrices } from '../records'
import { SHORT_DATE } from './lines'
import { PriceChange } from './PriceChange'

const PORT_WIDTH = MySize(104)
/** Of the fourth column a part shows: there is more at the side. */
const CELL_WIDTH = MySize(72)
const CELL_HEIGHT = MySize(52)

interface PriceTableHeadProps {
  title: string
  grades: readonly string[]
  /** How far the columns are scrolled. */
  offset: SharedValue<number>
}

/** The names of the columns, which stay above them. */
export function PriceTableHead({ title, grades, offset }: PriceTableHeadProps) {
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.value }] }))
  return (
    <View style={styles.head}>
      <Text style={[textSmallGrey, styles.port]}>{title}</Text>
      <View style={styles.clipped}>
        <Animated.View style={[styles.cells, moved]}>
          {grades.map((grade) => (
            <Text key={grade} style={[styles.cell, styles.grade]}>
              {grade}
            </Text>
          ))}
        </Animated.View>
      </View>
    </View>
  )
}

interface PriceTableProps {
  sections: readonly { title?: string; rows: readonly PortPrices[] }[]
  grades: readonly string[]
  scroll: AnimatedRef<Animated.ScrollView>
  /** A port, or the price of one grade there. */
  onPress(row: PortPrices, grade?: string): void
}

/** The latest price of each grade at each port. */
export const PriceTable = observer(function PriceTable({
  sections,
  grades,
  scroll,
  onPress,
}: PriceTableProps) {
  const column = (draw: (row: PortPrices) => ReactNode, isFirst?: boolean) =>
    sections.map(({ title, rows }) => (
      <View key={title ?? ''}>
        {title && <Text style={[textSmallGrey, styles.section]}>{isFirst ? title : ''}</Text>}
        {rows.map(draw)}
      </View>
    ))
  return (
    <View style={styles.table}>
      <View style={styles.ports}>
        {column(
          (row) => (
            <Touchable key={row.portId} style={[styles.row, styles.port]} onPress={() => onPress(row)}>
              <Text numberOfLines={2} style={styles.name}>
                {row.portName}
              </Text>
              {row.lastUpdateTime ? (
                <Text style={styles.date}>{format(row.lastUpdateTime, SHORT_DATE)}</Text>
              ) : null}
            </Touchable>
          ),
          true,
        )}
      </View>
      <Animated.ScrollView ref={scroll} horizontal showsHorizontalScrollIndicator={false}>
        <View>
          {column((row) => (
            <View key={row.portId} style={[styles.row, styles.cells]}>
              {grades.map((grade) => {
                const price = row.gradeprices.find((one) => one.grade === grade)
                const value = price?.priceAtLastUpdate
                return (
                  <Touchable
                    key={grade}
                    accessibilityLabel={`${row.portName} ${grade} ${value ?? EMPTY_PLACEHOLDER}`}
                    disabled={!value}
                    style={styles.cell}
                    onPress={() => onPress(row, grade)}
                  >
                    <Text style={value ? styles.price : textSmallGrey}>
                      {value ? formatCurrency(value) : EMPTY_PLACEHOLDER}
                    </Text>
                    <PriceChange diff={price?.diff} />
                  </Touchable>
                )
              })}
            </View>
          ))}
        </View>
      </Animated.ScrollView>
    </View>
  )
})

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 32,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
    backgroundColor: AppColors.white,
  },
  clipped: { flex: 1, overflow: 'hidden' },
  table: { flexDirection: 'row', backgroundColor: AppColors.white },
  ports: { borderRightWidth: StyleSheet.hairlineWidth, borderRightColor: AppColors.line },
  section: {
    minHeight: 30,
    paddingTop: AppDimens.space_min,
    paddingLeft: AppDimens.margin,
    backgroundColor: AppColors.background,
  },
  row: {
    height: CELL_HEIGHT,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
  port: { width: PORT_WIDTH, justifyContent: 'center', paddingLeft: AppDimens.margin },
  name: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
  date: { fontSize: AppDimens.font_size_min, color: AppColors.textLabel },
  cells: { flexDirection: 'row', alignItems: 'center', paddingRight: AppDimens.space_min },
  cell: {
    width: CELL_WIDTH,
    flexShrink: 0,
    height: '100%',
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  grade: { ...textSmallGrey, height: undefined, textAlign: 'right' },
  price: { ...textNormalBlack, color: AppColors.baseColor, fontVariant: ['tabular-nums'] },
})
