import { observer } from 'mobx-react-lite'
import { StyleSheet, Text } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallBlack } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { Picture } from '@/components/look/Picture'
import { NavigationService } from '@/core/navigation/NavigationService'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { MOST } from '../common/mostPieces'
import { priceText } from '../common/prices'
import type { CartLine } from '../records'
import { chooseAnother } from './chooseAnother'
import { SupplyCart } from './SupplyCart'

/** One choice of a product in the cart. What is gone can be exchanged for another choice of it. */
export const CartItem = observer(function CartItem({ line, isGone }: { line: CartLine; isGone?: boolean }) {
  const { id, storeId, priceId, name, specs, uom, qty } = line
  const choice = [...specs.map(({ itemName }) => itemName), uom].filter(Boolean).join(' · ')
  return (
    <CartLineRow
      name={name}
      picture={line.defaultImage}
      price={isGone ? '' : priceText({ ...line, maxPrice: line.priceMax, uom: undefined })}
      quantity={
        isGone ? (
          qty
        ) : (
          <QuantityStepper
            value={qty}
            max={MOST}
            isFastChangeText
            onValueChange={(text, error) => (error ? undefined : SupplyCart.setQty(line, Number(text)))}
          />
        )
      }
      tick={
        !isGone && (
          <CheckBox
            accessibilityLabel={name}
            checked={SupplyCart.isTicked(line)}
            onPress={() => SupplyCart.toggle([line])}
          />
        )
      }
      onPress={() => NavigationService.push('ShipSupplyProductDetailScreen', { id, storeId, priceId, name })}
      onDelete={() => void SupplyCart.remove([line])}
    >
      <Touchable style={styles.choice} hitSlop={8} onPress={() => chooseAnother(line)}>
        <Text numberOfLines={1} style={styles.text}>
          {choice}
        </Text>
        <Picture source={images.icon.arrow_down} size={14} />
      </Touchable>
    </CartLineRow>
  )
})

const styles = StyleSheet.create({
  choice: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: AppDimens.space_4,
    maxWidth: '100%',
    minHeight: 28,
    paddingHorizontal: AppDimens.space_min,
    borderRadius: AppDimens.space_least,
    backgroundColor: AppColors.background,
  },
  text: { ...textSmallBlack, flexShrink: 1 },
})
