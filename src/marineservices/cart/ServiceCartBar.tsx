import { observer } from 'mobx-react-lite'
import { StyleSheet, Text, View } from 'react-native'
import { ActionBar } from '@/components/buttons/ActionBar'
import { Touchable } from '@/components/buttons/Touchable'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { BadgeIcon } from '@/components/media/BadgeIcon'
import { translate } from '@/i18n/translate'
import { money } from '@/kit/prices/money'
import { DiscountNote } from './DiscountNote'
import { ServiceCart } from './ServiceCart'

interface ServiceCartBarProps {
  /** Opens what is in the cart, or closes it. */
  onCart(): void
  /** Before another page opens. */
  onLeave?(): void
  /** Away from the standard services, it shows the way there. */
  isProductDetails?: boolean
}

/** What is in the cart, what it comes to, and the way to the order. */
export const ServiceCartBar = observer(function ServiceCartBar({
  onCart,
  onLeave,
  isProductDetails,
}: ServiceCartBarProps) {
  const { count, isRfq, totals, currency } = ServiceCart
  const order = () => {
    onLeave?.()
    return ServiceCart.order()
  }
  return (
    <View>
      {count > 0 && !isRfq && <DiscountNote isProductDetails={isProductDetails} onMore={onLeave} />}
      <ActionBar
        style={styles.bar}
        actions={[
          {
            title: translate(isRfq ? 'lang_Submit_RFQ' : 'lang_Start_Order'),
            disabled: !count,
            onPress: order,
          },
        ]}
      >
        <Touchable
          accessibilityLabel={`${translate('lang_My_Cart')} ${count || ''}`.trim()}
          disabled={!count}
          style={[styles.cart, !count && styles.none]}
          onPress={onCart}
        >
          <BadgeIcon
            icon={images.icon.cart_white_thin}
            style={styles.middle}
            iconStyle={styles.icon}
            showBadge={count > 0}
            badgeValue={count > 99 ? '99+' : count}
          />
        </Touchable>
        <View style={styles.total}>
          {count > 0 && !isRfq && (
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
              {money(totals.totalAmount, currency)}
            </Text>
          )}
          {totals.discount > 0 && <Text style={styles.before}>{money(totals.subTotal, currency)}</Text>}
        </View>
      </ActionBar>
    </View>
  )
})

const styles = StyleSheet.create({
  bar: { borderRadius: 0 },
  cart: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 44,
    height: 44,
    borderRadius: 22,
    backgroundColor: AppColors.baseColor,
  },
  none: { backgroundColor: AppColors.lightGrey },
  middle: { alignSelf: 'center' },
  icon: { width: 22, height: 22 },
  total: { flex: 1 },
  amount: { fontSize: AppDimens.font_size_middle, fontWeight: AppDimens.weight_700, color: AppColors.red },
  before: { ...textSmallGrey, textDecorationLine: 'line-through' },
})
