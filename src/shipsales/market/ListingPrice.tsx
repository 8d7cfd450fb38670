import { StyleSheet, Text, View } from 'react-native'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import type { Listing } from '../records'

/** What a vessel costs, and above it what she has cost before. */
export const ListingPrice = ({
  listing: { platformPriceDisplay, linePrice },
}: {
  listing: Pick<Listing, 'platformPriceDisplay' | 'linePrice'>
}) => (
  <View>
    {linePrice ? (
      <Text numberOfLines={1} style={styles.before}>
        {linePrice}
      </Text>
    ) : null}
    <Text numberOfLines={2} style={styles.price}>
      {platformPriceDisplay || EMPTY_PLACEHOLDER}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  price: {
    fontSize: AppDimens.font_size_normal,
    fontWeight: AppDimens.weight_600,
    color: AppColors.red,
  },
  before: {
    fontSize: AppDimens.font_size_small,
    color: AppColors.textLabel,
    textDecorationLine: 'line-through',
  },
})
