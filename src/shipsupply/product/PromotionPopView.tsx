import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { renderCoupon } from '@/components/named/CouponTag'
import { openSheet } from '@/components/overlay/Sheet'
import { translate } from '@/i18n/translate'
import { getPromotionStr } from '../common/prices'
import type { Product } from '../records'

const KINDS: Record<string, string | undefined> = {
  0: 'SS_cart_Discount',
  1: 'SS_cart_Save',
  2: 'SS_cart_Full_amount_reduction',
  3: 'SS_cart_Full_package_discount',
}

const PromotionPopView = observer(function PromotionPopView({ promotions, currency }: Product) {
  return (
    <View style={styles.list}>
      {promotions.map((promotion) => (
        <View key={promotion.promotionType} style={styles.promotion}>
          {renderCoupon(translate(KINDS[promotion.promotionType] ?? 'lang_promotion'))}
          <Text style={textNormalBlack}>{getPromotionStr(promotion, currency)}</Text>
        </View>
      ))}
    </View>
  )
})

/** All that is taken off a product, and when. */
export const showPromotions = (product: Product) =>
  openSheet(() => <PromotionPopView {...product} />, { title: translate('lang_promotion') })

const styles = StyleSheet.create({
  list: { paddingHorizontal: AppDimens.margin, paddingBottom: AppDimens.margin },
  promotion: {
    alignItems: 'flex-start',
    gap: AppDimens.space_6,
    paddingVertical: AppDimens.space_small,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: AppColors.line,
  },
})
