/*
 * Draws the head of a product page: tags, title, price, promotions, and how much it was sold and
 * viewed. The product gives the fixed facts, while the spec store gives the chosen price row, on
 * which the middle part depends. Without a row it says that the product is sold out; with one that
 * needs a quotation, the promotions are left out.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { renderCoupon } from '@/components/named/CouponTag'
import { translate } from '@/i18n/translate'
import { Section } from '@/kit/page/Section'
import { counted } from '../common/counted'
import { getPromotionStr } from '../common/prices'
import { ShopTags } from '../common/ShopTags'
import type { Product } from '../records'
import { ProductPrice } from './ProductPrice'
import { showPromotions } from './PromotionPopView'
import type { ShipSupplyProductSpecStore } from './ShipSupplyProductSpecStore'

interface ProductBasicsProps {
  product: Product
  spec: ShipSupplyProductSpecStore
}

/** What it is, what it costs, and what is taken off. */
export const ProductBasics = observer(function ProductBasics({ product, spec }: ProductBasicsProps) {
  const { title, productTag, isByHRB, hrbCreditAcceptable } = product
  // Tags need a default because they are spread into the last line below, and spreading undefined
  // into an array throws.
  const { promotions, currency, fixedTags = [], sold, viewed } = product
  const { selectPriceObj: row } = spec
  // Falsy both without a row and with one that still needs a quotation, so promotions show only
  // beside a price they can lower.
  const isPriced = row && !spec.needsQuotation(row)
  // Each promotion is keyed by its promotionType, so two of one type on the same product would
  // clash. The tag line uses a ternary with null because a bare string outside a Text is an error
  // in React Native.
  return (
    <Section padded>
      <View style={styles.lines}>
        <ShopTags tags={[isByHRB === 1 && 'harborly', hrbCreditAcceptable === 1 && 'ledra']} />
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {productTag ? <Text style={textSmallGrey}>{productTag}</Text> : null}
        {row ? (
          <ProductPrice store={spec} row={row} />
        ) : (
          <Text style={styles.gone}>{translate('SS_sold_out')}</Text>
        )}
        {isPriced && promotions.length > 0 && (
          <Touchable style={styles.chips} onPress={() => showPromotions(product)}>
            {promotions.map((promotion) => (
              <View key={promotion.promotionType}>{renderCoupon(getPromotionStr(promotion, currency))}</View>
            ))}
            <Picture source={images.details.next} size={16} />
          </Touchable>
        )}
        <Text style={textSmallGrey}>
          {[
            ...fixedTags,
            counted(sold, 'SS_product_details_Sold'),
            counted(viewed, 'SS_product_details_Viewed'),
          ].join('  ·  ')}
        </Text>
      </View>
    </Section>
  )
})

/**
 * Chips wrap, so many promotions run on to further lines instead of off the screen.
 */
const styles = StyleSheet.create({
  lines: { gap: AppDimens.space_min },
  title: { ...cardTitle, lineHeight: 22 },
  gone: { ...cardTitle, color: AppColors.labelColor },
  chips: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: AppDimens.space_6 },
})
