/*
 * Draws a price difference as one short line whose arrow and colour carry the sign.
 */
import { Text } from 'react-native'
import { formatCurrency } from '@/common/numbers'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'

/** How much a price moved; nothing when it stood still. */
export function PriceChange({ diff }: { diff?: number }) {
  // Undefined, zero and NaN all end here, so the sign alone decides below.
  if (!diff) return null
  const isUp = diff > 0
  return (
    <Text
      numberOfLines={1}
      style={{ fontSize: AppDimens.font_size_11, color: isUp ? AppColors.green : AppColors.red }}
    >
      {`${isUp ? '▲' : '▼'} ${formatCurrency(Math.abs(diff))}`}
    </Text>
  )
}
