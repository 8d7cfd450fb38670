import { observer } from 'mobx-react-lite'
import { StyleSheet, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { PictureRow } from '@/components/display/PictureRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { AddToCart } from '../common/AddToCart'
import { counted } from '../common/counted'
import { ListPrice } from '../common/ListPrice'
import type { ProductSummary } from '../records'

/** A product across the whole list, with more of its texts than a card has room for. */
export const ProductRow = observer(function ProductRow({
  product,
  onPress,
}: {
  product: ProductSummary
  onPress(): void
}) {
  const { title, defaultImage, storeName, sold } = product
  return (
    <View style={styles.row}>
      <Touchable style={styles.texts} onPress={onPress}>
        <PictureRow
          picture={defaultImage}
          title={title}
          lines={[storeName, sold ? counted(sold, 'SS_product_details_Sold') : undefined]}
        >
          <ListPrice product={product} />
        </PictureRow>
      </Touchable>
      <AddToCart key={product.id} product={product} style={styles.cart} />
    </View>
  )
})

const styles = StyleSheet.create({
  row: { borderRadius: AppDimens.space_small, backgroundColor: AppColors.white },
  texts: { padding: AppDimens.space_small, paddingRight: AppDimens.MySize(52) },
  cart: { position: 'absolute', right: AppDimens.space_min, bottom: AppDimens.space_min },
})
