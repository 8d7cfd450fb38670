/*
 * Draws a product's square picture with its decorations. A reduced price brings a frame and a belt
 * with that price; a product that sells best, or one with a discount rate, gets a label in the
 * corner. The two are decided separately, so a picture may have either, both or neither.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import type { ProductSummary, Promotion } from '../records'
import { reducedPrice } from './prices'

interface ProductPictureProps {
  product: ProductSummary
  /** It is square. */
  size: number
  /** It sells best. */
  isHot?: boolean
}

/**
 * The default lets a product without a promotion through, with no rate as the result. A
 * discountRate of 0 counts as none and passes on to that of minQuantityDiscount.
 */
const rateOf = ({ discount, minQuantityDiscount }: Promotion = { promotionType: '' }) =>
  discount?.discountRate || minQuantityDiscount?.discountRate

/** A product of a list. What is sold for less has a frame, with its price. */
export const ProductPicture = observer(function ProductPicture({
  product,
  size,
  isHot,
}: ProductPictureProps) {
  const { defaultImage, promotion, currency } = product
  const price = reducedPrice(promotion)
  const rate = rateOf(promotion)
  // Selling best goes before the rate, so a hot product at 15 per cent shows the hot label and not
  // -15%. Without either, the value is falsy and no label is drawn.
  const label = isHot ? translate('SS_hot') : rate && `-${rate}%`
  // Compared with undefined, so that a price of 0 would be framed too.
  const isFramed = price !== undefined
  // The frame takes its width from both sides: a size of 180 leaves 168 for the picture, set in by
  // 6. The whole keeps its size, so cards with and without a frame line up.
  const inner = isFramed ? size - 2 * FRAME : size
  // The order matters, as later children lie over earlier ones: frame, picture, belt, then label.
  return (
    <View style={{ width: size, height: size }}>
      {isFramed && <Picture source={images.shipSupply.img_decoration_bg()} style={StyleSheet.absoluteFill} />}
      <PlaceholderImage
        needResize
        source={{ uri: defaultImage }}
        style={[{ width: inner, height: inner }, isFramed && styles.framed]}
      />
      {isFramed && (
        <View style={styles.foot}>
          <Picture
            source={images.shipSupply.img_decoration_belt()}
            contentFit="fill"
            style={StyleSheet.absoluteFill}
          />
          <Text style={[styles.promotion, styles.title]}>
            {translate('SS_product_details_discount_title')}
          </Text>
          <Text numberOfLines={1} style={styles.promotion}>
            {money(price, currency)}
          </Text>
        </View>
      )}
      {label ? (
        <View style={styles.label}>
          <Picture
            source={images.shipSupply.img_label_price()}
            contentFit="fill"
            style={StyleSheet.absoluteFill}
          />
          <Text maxFontSizeMultiplier={1.2} style={styles.labelText}>
            {label}
          </Text>
        </View>
      ) : null}
    </View>
  )
})

/**
 * Used for the inner size and for the offset in styles.framed; both must agree for the picture to
 * sit in the middle.
 */
const FRAME = 6

const styles = StyleSheet.create({
  framed: { position: 'absolute', top: FRAME, left: FRAME },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: AppDimens.space_4,
    paddingHorizontal: AppDimens.space_6,
    paddingVertical: AppDimens.space_2,
  },
  promotion: { fontStyle: 'italic', fontSize: AppDimens.font_size_min, color: AppColors.white },
  title: { flexShrink: 1 },
  label: {
    position: 'absolute',
    top: 0,
    left: 0,
    justifyContent: 'center',
    minWidth: 44,
    minHeight: 20,
    paddingLeft: AppDimens.space_6,
    paddingRight: AppDimens.space_small,
  },
  labelText: { fontSize: AppDimens.font_size_min, fontWeight: AppDimens.weight_600, color: AppColors.white },
})
