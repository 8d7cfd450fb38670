/*
 * Draws a label with one or more amounts beside it, set to the right of the row. The amounts come
 * as finished text, so whoever uses it formats them first.
 */
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textMiddleBlack, textSmallGrey } from '@/components/look/CommonStyles'

/**
 * Each amount is also its own React key, so the texts within one total have to differ from each
 * other.
 */
interface TotalProps {
  label: string
  /** Below each other. */
  amounts: readonly string[]
}

/** What the lines above come to. */
export const Total = ({ label, amounts }: TotalProps) => (
  <View style={styles.row}>
    <Text style={textSmallGrey}>{label}</Text>
    <View style={styles.amounts}>
      {amounts.map((amount) => (
        <Text key={amount} style={styles.amount}>
          {amount}
        </Text>
      ))}
    </View>
  </View>
)

/**
 * React Native does not shrink items by default; flexShrink lets the amounts give way, so that a
 * long one wraps within the row.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'flex-end',
    gap: AppDimens.space_min,
    paddingTop: AppDimens.space_small,
  },
  amounts: { flexShrink: 1 },
  amount: {
    ...textMiddleBlack,
    textAlign: 'right',
    fontWeight: AppDimens.weight_700,
    color: AppColors.baseColor,
  },
})
