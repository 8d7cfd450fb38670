import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { StyleSheet } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { images } from '@/components/look/images'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { NavigationService } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray, ShipSupplyTabbar } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { SupplyCart } from '../cart/SupplyCart'

function openCart() {
  const { myCartTabSupply: selectedTab } = ShipSupplyTabArray
  runInAction(() => {
    ShipSupplyTabbar.selectedTab = selectedTab
  })
  NavigationService.navigate('ShipSupplyNavigator', { selectedTab })
}

/** In a header: the way to a cart, with how much is in it. */
export const ToCart = observer(function ToCart({ count, onPress }: { count: number; onPress(): void }) {
  return (
    <Touchable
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
  return <ToCart count={SupplyCart.count} onPress={openCart} />
})

const styles = StyleSheet.create({
  button: { alignItems: 'center', justifyContent: 'center', minWidth: 44, minHeight: 44 },
  icon: { width: 22, height: 22 },
})
