import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native'
import { type DateValue, formatUTC } from '@/common/dates'
import { dayOf } from '@/common/dayOf'
import { EMPTY_PLACEHOLDER, isEmpty } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { TwoColumnLayout } from '@/components/named/TwoColumnLayout'

/** A label and its value as servers describe them. */
export interface DetailChild {
  title?: string
  content?: unknown
  format?: string
  /** Of a date. */
  pattern?: string
  must?: boolean
  /** Has a row to itself. */
  oneColumn?: boolean
}

export interface ItemInfoRowProps {
  name?: string
  value?: unknown
  format?: string
  pattern?: string
  must?: boolean
  layoutDirection?: 'row' | 'column'
  style?: StyleProp<ViewStyle>
  valueStyle?: StyleProp<TextStyle>
  /** In place of the value, as what it is typed in. */
  children?: ReactNode
}

function shown(value: unknown, format?: string, pattern?: string) {
  if (isEmpty(value)) return EMPTY_PLACEHOLDER
  if (format !== 'date') return String(value)
  // Without a time it is a day, and the same one for every reader.
  const isDay = typeof value === 'string' && !/h/i.test(pattern ?? '')
  return formatUTC(isDay ? dayOf(value) : (value as DateValue), pattern)
}

/** A label with its value beside or below it. A value without one is a text by itself, which can be copied. */
export const ItemInfoRow = ({ layoutDirection = 'row', children, ...props }: ItemInfoRowProps) => {
  const isBeside = layoutDirection === 'row'
  return (
    <View style={[isBeside ? styles.beside : styles.below, props.style]}>
      {(isBeside || props.name !== undefined) && (
        <Text style={[textSmallGrey, isBeside && styles.name]}>
          {props.name}
          {props.must && <Text style={styles.mark}> *</Text>}
        </Text>
      )}
      {children ?? (
        <Text
          selectable={props.name === undefined}
          style={[textNormalBlack, isBeside && styles.value, props.valueStyle]}
        >
          {shown(props.value, props.format, props.pattern)}
        </Text>
      )}
    </View>
  )
}

/** Two in a line, where neither needs it for itself. */
export const DetailRows = ({ rows }: { rows: readonly DetailChild[] }) => (
  <TwoColumnLayout
    data={rows}
    renderChild={({ childData: { title, content, ...child }, style }) => (
      <ItemInfoRow
        {...child}
        name={title}
        value={content}
        layoutDirection="column"
        style={[style, styles.column]}
      />
    )}
  />
)

const styles = StyleSheet.create({
  beside: { flexDirection: 'row', gap: AppDimens.space_min },
  below: { gap: AppDimens.space_2 },
  column: { paddingRight: AppDimens.space_min },
  name: { width: '40%' },
  value: { flex: 1 },
  mark: { color: AppColors.asteriskRed },
})
