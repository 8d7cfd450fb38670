import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import type { ProductSummary } from '../records'
import { AddToCart } from './AddToCart'
import { ListPrice } from './ListPrice'
import { openProduct } from './openProduct'

interface ProductCardProps {
  product: ProductSummary
  /** In place of the product's page. */
  onPress?: () => void
  /** Of one of two in a row, unless it says so. */
  width?: number
  /** It can be put into the cart from here. */
  hasCart?: boolean
}

/** A product in a grid or a row: its picture, what it costs at the chosen port, and who sells it. */
export const ProductCard = observer(function ProductCard({
  product,
  onPress,
  width = CARD,
  hasCart,
}: ProductCardProps) {
  const { id, title, defaultImage, storeName } = product
  return (
    <View style={[styles.card, { width }]}>
      <Touchable style={styles.room} onPress={onPress ?? (() => openProduct(product))}>
        <PlaceholderImage needResize source={{ uri: defaultImage }} style={{ width, height: width }} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <ListPrice product={product} />
          {storeName ? (
            <Text numberOfLines={1} style={[textSmallGrey, hasCart && styles.besideCart]}>
              {storeName}
            </Text>
          ) : null}
        </View>
      </Touchable>
      {hasCart && <AddToCart key={id} product={product} style={styles.cart} />}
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
  besideCart: { marginTop: 'auto', marginRight: 40, lineHeight: 28 },
  cart: { position: 'absolute', right: AppDimens.space_6, bottom: AppDimens.space_6 },
})
