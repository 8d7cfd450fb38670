/*
 * Writes a difference with its sign, green for up and red for down.
 */
import { StyleSheet, Text } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

/** How much a price moved; nothing when it stood still. */
export function PriceChange({ diff, decimals }: { diff?: number; decimals?: number }) {
  // Covers a missing diff as well as 0.
  if (!diff) return null
  // The sign is written separately from the amount: -2 becomes a minus before the formatted 2.
  const isUp = diff > 0
  return (
    <Text numberOfLines={1} style={[styles.change, isUp ? styles.up : styles.down]}>
      {`${isUp ? '+' : '-'}${formatCurrency(Math.abs(diff), decimals)}`}
    </Text>
  )
}

const styles = StyleSheet.create({
  change: { fontSize: AppDimens.font_size_11, fontVariant: ['tabular-nums'] },
  up: { color: AppColors.green },
  down: { color: AppColors.red },
})
