/*
 * Draws one product as a card: picture, name and facts open the product's page when pressed, and
 * the foot holds the price and, where `isForCart` allows it, a cart button. The two press areas
 * stand one after the other and not one inside the other, so a press on the cart button does not
 * open the page as well. `isForCart` gets the product together with `companyId`, which is passed
 * in separately.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens, MySize } from '@/components/look/AppDimens'
import { textNormalBlack, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { RemoteImage } from '@/components/media/RemoteImage'
import { MSProductPriceComponent } from '@/components/named/PriceText'
import { NavigationService } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { addToCompanyCart } from '@/shipsupply'
import type { ListedProduct } from '../CatalogueApi'
import { isForCart, itemFacts } from '../items/items'

interface Props {
  product: ListedProduct
  /** Who offers it. */
  companyId: string
}

/** What a company offers, with the way into the cart of all others. */
export const ProductGridItem = observer(function ProductGridItem({ product, companyId }: Props) {
  // A missing list of images becomes an empty one, so the picture gets an undefined source.
  // Further down, `priceMin` is used only when `price` is null or undefined; a price of 0 stays 0.
  const { id, name, images: pictures = [], priceType, price, priceMin, uom } = product
  return (
    <View style={styles.card}>
      <Touchable onPress={() => NavigationService.navigate('productDetailNew', { product_id: id })}>
        <RemoteImage source={pictures[0]?.url} needResize contentFit="contain" style={styles.picture} />
        <Text numberOfLines={2} style={styles.name}>
          {name}
        </Text>
        {itemFacts(product).map((fact) => (
          <Text key={fact} style={styles.fact}>
            {fact}
          </Text>
        ))}
      </Touchable>
      <View style={styles.foot}>
        <View style={styles.price}>
          <MSProductPriceComponent
            numberOfLines={2}
            price={price ?? priceMin}
            priceType={priceType}
            uom={uom}
          />
        </View>
        {isForCart({ ...product, companyId }) && (
          <Touchable
            accessibilityLabel={`${translate('lang_addToCart')}: ${name}`}
            style={styles.cart}
            onPress={() => void addToCompanyCart(id)}
          >
            <Picture source={images.details.addToCart} size={22} />
          </Touchable>
        )}
      </View>
    </View>
  )
})

/**
 * The minimum height of `name` is two lines of 20, so a short name takes as much room as a long
 * one. The negative margin of `cart` lets the 44-point press area reach into the card's padding.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    padding: AppDimens.space_small,
    gap: AppDimens.space_4,
    borderRadius: AppDimens.space_small,
    backgroundColor: AppColors.white,
  },
  picture: { width: '100%', height: MySize(110), borderRadius: AppDimens.space_min },
  name: { ...textNormalBlack, minHeight: 40, marginTop: AppDimens.space_min, lineHeight: 20 },
  fact: { ...textSmallGrey, marginTop: AppDimens.space_2 },
  foot: { flexDirection: 'row', alignItems: 'center' },
  price: { flex: 1 },
  cart: {
    width: 44,
    height: 44,
    margin: -AppDimens.space_min,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
