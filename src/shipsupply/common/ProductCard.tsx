import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { NavigationService } from '@/core/navigation/NavigationService'
import type { ProductSummary } from '../records'
import { getPromotionStr, priceText } from './prices'

interface ProductCardProps {
  product: ProductSummary
  /** In place of the product's page. */
  onPress?: () => void
  width?: number
}

/** A product in a grid or a row: its picture, what it costs at the chosen port, and who sells it. */
export const ProductCard = observer(function ProductCard({ product, onPress, width }: ProductCardProps) {
  const { id, title, defaultImage, price, promotion, currency, storeName } = product
  const reduced = promotion?.discountPrice
  const open = () => NavigationService.navigate('ShipSupplyProductDetailScreen', { id })
  return (
    <Touchable style={[styles.card, width !== undefined && { width }]} onPress={onPress ?? open}>
      <PlaceholderImage source={{ uri: defaultImage }} style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.price}>{priceText({ ...product, price: reduced ?? price })}</Text>
        {promotion && (
          <Text numberOfLines={1} style={styles.promotion}>
            {getPromotionStr(promotion, currency)}
          </Text>
        )}
        {storeName ? (
          <Text numberOfLines={1} style={textSmallGrey}>
            {storeName}
          </Text>
        ) : null}
      </View>
    </Touchable>
  )
})

const styles = StyleSheet.create({
  card: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  picture: { width: '100%', aspectRatio: 1 },
  texts: { gap: AppDimens.space_4, padding: AppDimens.space_min },
  // Two lines, so that the prices of a row stand beside each other.
  title: { ...textNormalBlack, minHeight: 36 },
  price: { ...textNormalBlack, fontWeight: AppDimens.weight_600, color: AppColors.red },
  promotion: {
    alignSelf: 'flex-start',
    paddingHorizontal: AppDimens.space_4,
    borderRadius: AppDimens.space_least,
    fontSize: AppDimens.font_size_small,
    color: AppColors.red,
    backgroundColor: AppColors.lightRed,
  },
})
