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
  /** Shown for a missing value. */
  valuePlaceHolder?: string
  format?: string
  pattern?: string
  must?: boolean
  /** Beside each other, the value ends at the right edge. */
  bothSideStyle?: boolean
  /** Follows the name. */
  renderNameExtra?(): ReactNode
  layoutDirection?: 'row' | 'column'
  style?: StyleProp<ViewStyle>
  valueStyle?: StyleProp<TextStyle>
  /** In place of the value, as what it is typed in. */
  children?: ReactNode
}

function shown({ value, valuePlaceHolder = EMPTY_PLACEHOLDER, format, pattern }: ItemInfoRowProps) {
  if (isEmpty(value)) return valuePlaceHolder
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
        <View style={[styles.label, isBeside && !props.bothSideStyle && styles.name]}>
          <Text style={[textSmallGrey, styles.text]}>
            {props.name}
            {props.must && <Text style={styles.mark}> *</Text>}
          </Text>
          {props.renderNameExtra?.()}
        </View>
      )}
      {children ?? (
        <Text
          selectable={props.name === undefined}
          style={[
            textNormalBlack,
            isBeside && styles.value,
            props.bothSideStyle && styles.atEnd,
            props.valueStyle,
          ]}
        >
          {shown(props)}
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
  label: { flexDirection: 'row', alignItems: 'center', gap: AppDimens.space_4 },
  text: { flexShrink: 1 },
  name: { width: '40%' },
  value: { flex: 1 },
  atEnd: { textAlign: 'right' },
  mark: { color: AppColors.asteriskRed },
})
