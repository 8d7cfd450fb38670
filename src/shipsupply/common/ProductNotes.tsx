/*
 * Draws the small print of a product in a list: tags, counts and code in one component, and the
 * link to its store in another. Each part is left out when the product has nothing for it, so a
 * card may show none of them.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { labelled } from '@/i18n/phrase'
import { translate } from '@/i18n/translate'
import type { ProductSummary } from '../records'
import { counted } from './counted'

interface ProductProps {
  product: ProductSummary
}

/** What its row also tells of a product of a list: what sets it apart, how it sells, and its code. */
export const ProductNotes = observer(function ProductNotes({ product }: ProductProps) {
  // The default stands in for a missing list only, so that it can be spread below.
  const { productTag, fixedTags = [], sold, viewed, impa } = product
  // The product's own tag comes first. Each tag is also its React key, so none should occur twice.
  const tags = [productTag, ...fixedTags].filter(Boolean)
  // A count of 0 is dropped like a missing one: with sold 12 and viewed 0 only the sales remain,
  // and join adds no dot.
  const counts = [
    sold && counted(sold, 'SS_product_details_Sold'),
    viewed && counted(viewed, 'SS_product_details_Viewed'),
  ].filter(Boolean)
  // An empty code ends in null and not in a bare string, since React Native wants strings inside
  // Text.
  return (
    <>
      {tags.length > 0 && (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <Text key={tag} numberOfLines={1} style={styles.tag}>
              {tag}
            </Text>
          ))}
        </View>
      )}
      {counts.length > 0 && (
        <Text numberOfLines={1} style={textSmallGrey}>
          {counts.join('  ·  ')}
        </Text>
      )}
      {impa ? (
        <Text numberOfLines={1} style={textSmallGrey}>
          {labelled(translate('SS_impa_code'), impa)}
        </Text>
      ) : null}
    </>
  )
})

/** Who sells it, and the way there. */
export const ShopLink = observer(function ShopLink({ product: { storeId, storeName } }: ProductProps) {
  // Without a name there is nothing to press, even if the store's id is known.
  if (!storeName) return null
  // A name without an id is still shown, but cannot be pressed and has no arrow, as there is no
  // page to go to.
  return (
    <Touchable
      disabled={!storeId}
      hitSlop={6}
      style={styles.shop}
      onPress={() => storeId && NavigationService.navigate('SupplierStoreDetailScreen', { storeId })}
    >
      <Text numberOfLines={1} style={styles.shopName}>
        {storeName}
      </Text>
      {storeId ? <Picture source={images.details.next} size={14} /> : null}
    </Touchable>
  )
})

const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: AppDimens.space_4 },
  tag: {
    paddingHorizontal: AppDimens.space_4,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: AppDimens.space_4,
    borderColor: AppColors.red,
    fontSize: AppDimens.font_size_small,
    color: AppColors.red,
  },
  shop: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 32 },
  shopName: { ...textSmallGrey, flexShrink: 1 },
})
