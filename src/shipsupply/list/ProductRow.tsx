/*
 * Draws one product as a full-width row in two parts: a pressable upper part with picture, title,
 * price and notes, and a foot below it. The foot is either what the caller hands in or the
 * default, a link to the store beside the cart control. The row keeps no state; everything it
 * shows comes from `product` and the other props.
 */
import { observer } from 'mobx-react-lite'
import type { ReactElement, Ref } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { AddToCart } from '../common/AddToCart'
import { ListPrice } from '../common/ListPrice'
import { ProductNotes, ShopLink } from '../common/ProductNotes'
import { ProductPicture } from '../common/ProductPicture'
import type { ProductSummary } from '../records'

interface ProductRowProps {
  product: ProductSummary
  /**
   * Runs for presses on the picture and the texts only. The foot lies outside that touchable, so
   * using the cart there does not also open the product.
   */
  onPress(): void
  /** Its store need not be named. */
  isInStore?: boolean
  /**
   * Handed on to `AddToCart`, so it receives no view when `foot` is given. `ProductLines` passes
   * it for the first product of its rows and leaves it undefined for the others.
   */
  cartRef?: Ref<View>
  /** In place of its store and the cart. */
  foot?: ReactElement
}

/** A product across the whole list, with more of its texts than a card has room for. */
export const ProductRow = observer(function ProductRow({
  product,
  onPress,
  isInStore,
  cartRef,
  foot,
}: ProductRowProps) {
  // The key on `AddToCart` matters because a list cell can be drawn again with another product: a
  // new id mounts a new control, and state kept for the former product is not carried over.
  return (
    <View style={styles.row}>
      <Touchable style={styles.product} onPress={onPress}>
        <ProductPicture product={product} size={110} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {product.title}
          </Text>
          <ListPrice product={product} />
          <ProductNotes product={product} />
        </View>
      </Touchable>
      {foot ? (
        <View style={styles.ownFoot}>{foot}</View>
      ) : (
        <View style={styles.foot}>
          {!isInStore && <ShopLink product={product} />}
          <AddToCart key={product.id} ref={cartRef} product={product} />
        </View>
      )}
    </View>
  )
})

/**
 * The 110 in `ownFoot` is the `size` given to `ProductPicture`, and the two small spaces are the
 * padding before the picture and the gap after it. Change them together, or the foot no longer
 * lines up with the texts.
 */
const styles = StyleSheet.create({
  row: { borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  product: {
    flexDirection: 'row',
    gap: AppDimens.space_small,
    padding: AppDimens.space_small,
    paddingBottom: 0,
  },
  texts: { flex: 1, gap: AppDimens.space_4 },
  title: { ...textNormalBlack, lineHeight: 20, fontWeight: AppDimens.weight_600 },
  // Below the texts.
  ownFoot: { paddingLeft: 110 + 2 * AppDimens.space_small, paddingVertical: AppDimens.space_min },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: AppDimens.space_min,
    paddingHorizontal: AppDimens.space_small,
    paddingVertical: AppDimens.space_6,
  },
})
