/*
 * Writes the price line of a product in a list, with the promotion's words below it. The reduced
 * price is worked out first, since both the price shown and the one struck through depend on it.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { money } from '@/kit/prices/money'
import type { ProductSummary } from '../records'
import { getPromotionStr, priceBefore, priceText, reducedPrice } from './prices'

/** What a product of a list costs, what it cost before, and what is taken off. */
export const ListPrice = observer(function ListPrice({ product }: { product: ProductSummary }) {
  // priceMax is renamed because priceText takes the upper end as maxPrice.
  const { price, priceMax: maxPrice, promotion, currency } = product
  // Undefined where the promotion sets no price; the ordinary price then stands in. A reduced
  // price of 0 would still be used, as ?? passes over only null and undefined.
  const reduced = reducedPrice(promotion)
  // Undefined means there is nothing to strike through.
  const before = priceBefore({ ...product, promotePrice: reduced })
  return (
    <>
      <View style={styles.line}>
        <Text style={styles.price}>{priceText({ ...product, price: reduced ?? price, maxPrice })}</Text>
        {before !== undefined && <Text style={styles.before}>{money(before, currency)}</Text>}
      </View>
      {promotion && (
        <Text numberOfLines={3} style={styles.promotion}>
          {getPromotionStr(promotion, currency)}
        </Text>
      )}
    </>
  )
})

/**
 * The two prices share a baseline despite their different sizes, and wrap when the line is too
 * narrow.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: AppDimens.space_6 },
  price: { ...textNormalBlack, fontWeight: AppDimens.weight_600, color: AppColors.red },
  before: { ...textSmallGrey, textDecorationLine: 'line-through' },
  promotion: {
    alignSelf: 'flex-start',
    overflow: 'hidden',
    paddingHorizontal: AppDimens.space_4,
    borderRadius: AppDimens.space_4,
    fontSize: AppDimens.font_size_small,
    color: AppColors.red,
    backgroundColor: AppColors.lightRed,
  },
})
