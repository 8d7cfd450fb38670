import { observer } from 'mobx-react-lite'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Touchable } from '@/components/buttons/Touchable'
import { SwipeActionRow } from '@/components/lists/SwipeableRow'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textNormalBlack } from '@/components/look/CommonStyles'
import { PlaceholderImage } from '@/components/named/PlaceholderImage'
import { translate } from '@/i18n/translate'

export interface CartLineRowProps {
  name: string
  picture?: string | null
  price: ReactNode
  /** A `QuantityStepper`, or the number, which some servers write as text. */
  quantity: ReactNode
  /** A `Check`, where the cart has them. */
  tick?: ReactNode
  onPress?: () => void
  /** Makes a row that is swiped to delete it. */
  onDelete?: () => void
  /** Below the name: choices, labels, a port. */
  children?: ReactNode
}

/** What is in a cart or an order, in a `Section`. */
export const CartLineRow = observer(function CartLineRow({ tick, onDelete, ...line }: CartLineRowProps) {
  const { name, picture, price, quantity, onPress } = line
  const row = (
    <View style={styles.row}>
      {tick}
      <Touchable
        accessible={false}
        tabIndex={-1}
        accessibilityRole="none"
        disabled={!onPress}
        onPress={onPress}
      >
        <PlaceholderImage source={{ uri: picture }} style={styles.picture} />
      </Touchable>
      <View style={styles.texts}>
        <Text
          numberOfLines={2}
          accessibilityRole={onPress ? 'button' : undefined}
          style={textNormalBlack}
          onPress={onPress}
        >
          {name}
        </Text>
        {line.children}
        <View style={styles.foot}>
          {typeof price === 'string' ? <Text style={styles.price}>{price}</Text> : price}
          <View style={styles.quantity}>
            {typeof quantity === 'number' || typeof quantity === 'string' ? (
              <Text style={styles.count}>x {quantity}</Text>
            ) : (
              quantity
            )}
          </View>
        </View>
      </View>
    </View>
  )
  if (!onDelete) return row
  return (
    <SwipeActionRow buttons={[translate('lang_delete')]} onBtnPress={onDelete}>
      {row}
    </SwipeActionRow>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_small,
    paddingVertical: AppDimens.space_small,
    paddingHorizontal: AppDimens.space,
    backgroundColor: AppColors.white,
  },
  picture: { width: 72, height: 72, borderRadius: AppDimens.space_min, overflow: 'hidden' },
  texts: { flex: 1, gap: AppDimens.space_4 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: AppDimens.space_min,
  },
  quantity: { marginLeft: 'auto' },
  price: { ...textNormalBlack, fontWeight: AppDimens.weight_600, color: AppColors.red },
  count: { ...textNormalBlack, fontWeight: AppDimens.weight_600 },
})
