import { observer } from 'mobx-react-lite'
import type { Ref } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import type { ProductSummary } from '../records'
import { AddToCart } from './AddToCart'
import { ListPrice } from './ListPrice'
import { openProduct } from './openProduct'
import { ProductNotes, ShopLink } from './ProductNotes'
import { ProductPicture } from './ProductPicture'

interface ProductCardProps {
  product: ProductSummary
  /** In place of the product's page. */
  onPress?: () => void
  /** Of one of two in a row, unless it says so. */
  width?: number
  /** It can be put into the cart from here. */
  hasCart?: boolean
  /** It sells best. */
  isHot?: boolean
  /** Its store need not be named. */
  isInStore?: boolean
  cartRef?: Ref<View>
}

/** A product in a grid or a row: its picture, what it costs at the chosen port, and who sells it. */
export const ProductCard = observer(function ProductCard({
  product,
  onPress,
  width = CARD,
  hasCart,
  isHot,
  isInStore,
  cartRef,
}: ProductCardProps) {
  const { id, title } = product
  return (
    <View style={[styles.card, { width }]}>
      <Touchable style={styles.room} onPress={onPress ?? (() => openProduct(product))}>
        <ProductPicture product={product} size={width} isHot={isHot} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <ListPrice product={product} />
          {hasCart && <ProductNotes product={product} />}
        </View>
      </Touchable>
      {(hasCart || !isInStore) && (
        <View style={styles.foot}>
          {!isInStore && <ShopLink product={product} />}
          {hasCart && <AddToCart key={id} ref={cartRef} product={product} />}
        </View>
      )}
    </View>
  )
})

/** With a space on either side and one between them. */
const CARD = (AppDimens.width - 3 * AppDimens.space_small) / 2

const styles = StyleSheet.create({
  // As high as the one beside it.
  card: {
    flexGrow: 1,
    overflow: 'hidden',
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  room: { flex: 1 },
  texts: { flex: 1, gap: AppDimens.space_4, padding: AppDimens.space_min },
  // Two lines, so that the prices of a row stand beside each other.
  title: { ...textNormalBlack, lineHeight: 18, minHeight: 36 },
  foot: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: AppDimens.space_4,
    marginTop: -AppDimens.space_4,
    paddingHorizontal: AppDimens.space_min,
    paddingBottom: AppDimens.space_4,
  },
})
