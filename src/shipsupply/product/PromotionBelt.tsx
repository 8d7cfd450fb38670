import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { Product, Promotion } from '../records'
import type { ShipSupplyProductSpecStore } from './ShipSupplyProductSpecStore'

/** What a promotion takes off each piece. All others ask for more than one, or for a sum. */
function lessOf({ promotionType, discount, instantDiscount }: Promotion, currency?: string) {
  if (String(promotionType) === '0') return `-${discount?.discountRate ?? 0}%`
  if (String(promotionType) === '1') return `-${money(instantDiscount?.instantDiscountAmount, currency)}`
  return undefined
}

/** Over the pictures of a product that is sold for less now. */
export const PromotionBelt = observer(function PromotionBelt({
  product,
  spec,
}: {
  product: Product
  spec: ShipSupplyProductSpecStore
}) {
  const { selectPriceObj: row } = spec
  const { promotions, currency = row?.costCurrency } = product
  const less = promotions[0] && lessOf(promotions[0], currency)
  if (!row || !less || row.promotePrice === undefined || spec.needsQuotation(row)) return null
  return (
    <View style={styles.belt}>
      <Picture
        source={images.shipSupply.img_decoration_belt()}
        contentFit="fill"
        style={StyleSheet.absoluteFill}
      />
      <Text style={styles.less}>{less}</Text>
      <View style={styles.promotion}>
        <Text style={styles.title}>{translate('SS_product_details_discount_title')}</Text>
        <Text style={styles.price}>{money(row.promotePrice, currency)}</Text>
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  belt: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_4,
  },
  less: { fontSize: AppDimens.font_size_big, fontWeight: AppDimens.weight_700, color: AppColors.white },
  promotion: { alignItems: 'flex-end' },
  title: { fontSize: AppDimens.font_size_small, fontStyle: 'italic', color: AppColors.white },
  price: { fontSize: AppDimens.font_size_big, fontWeight: AppDimens.weight_700, color: AppColors.white },
})
