/*
 * Draws the cart icon of a header with a badge for its count. ToCart takes count and press from
 * its caller, while CartButton fills them from SupplyCart and leads to the cart's tab in the shop.
 */
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Touchable, type TouchableProps } from '@/components/buttons/Touchable'
import { images } from '@/components/look/images'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { ShipSupplyTabArray } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { SupplyCart } from '../cart/SupplyCart'
import { noteCart } from './startAddCart'
import { toShop } from './toShop'

interface ToCartProps extends Pick<TouchableProps, 'ref'> {
  count: number
  onPress(): void
}

/** In a header: the way to a cart, with how much is in it. */
export const ToCart = observer(function ToCart({ ref, count, onPress }: ToCartProps) {
  // The badge is hidden at 0 and stops at 99+, so 120 shows as 99+, but the spoken label still
  // says 120. At 0 the label has no number, and trim takes away the space left behind.
  return (
    <Touchable
      ref={ref}
      accessibilityLabel={`${translate('SS_product_details_button_Cart')} ${count || ''}`.trim()}
      style={styles.button}
      onPress={onPress}
    >
      <BadgeIcon
        icon={images.icon.cart_white_thin}
        iconStyle={styles.icon}
        showBadge={count > 0}
        badgeValue={count > 99 ? '99+' : count}
      />
    </Touchable>
  )
})

export const CartButton = observer(function CartButton() {
  // The ref goes to noteCart, of the same module from which AddToCart has placeOfCart.
  return (
    <ToCart
      ref={noteCart}
      count={SupplyCart.count}
      onPress={() => toShop(ShipSupplyTabArray.myCartTabSupply)}
    />
  )
})

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', minWidth: 44, minHeight: 44 },
  icon: { width: 22, height: 22 },
})
