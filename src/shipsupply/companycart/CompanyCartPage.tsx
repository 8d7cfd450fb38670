import { observer } from 'mobx-react-lite'
import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { signedIn } from '@/account'
import { ActionBar } from '@/components/buttons/ActionBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { AppDimens } from '@/components/look/AppDimens'
import { cardTitle, textSmallGrey } from '@/components/look/CommonStyles'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import type { CartGroup, CartLine } from '@/core/api/cart'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onReconnect, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { CartLineRow } from '@/kit/prices/CartLineRow'
import { money, product, sum } from '@/kit/prices/money'
import { QuantityStepper } from '@/kit/prices/QuantityStepper'
import { formInFront } from '@/kit/sending/sent'
import { askFor } from '../cart/orderedLines'
import { MOST } from '../common/mostPieces'
import { openProduct } from '../common/openProduct'
import { priceText } from '../common/prices'
import { askedGroups, storeOf } from './askedGroups'
import { CompanyCart } from './CompanyCart'

interface CompanyCartPageProps extends Pick<ScreenProps, 'navigation'> {
  /** What the shop also sells is asked for there, and not ordered of its companies. */
  isForShop?: boolean
}

const Company = observer(function Company({
  group,
  navigation,
  isForShop,
}: CompanyCartPageProps & { group: CartGroup }) {
  const { id: companyId, storeId, isByHrb, noPermission, carts } = group
  // Of what a guest has collected, only the server knows who sells it.
  const isLeftOut = (line: CartLine) =>
    noPermission || (isForShop && currentUser.isLogin && !storeOf(line, group))
  const name = group.name || group.storeName
  const orderable = CompanyCart.orderable(group)
  const toggle = () => CompanyCart.toggle(orderable)
  const openSeller = () =>
    isByHrb === 1 && storeId
      ? navigation.push('SupplierStoreDetailScreen', { storeId })
      : navigation.push('CompanyDetailsNew', { companyId })
  const title = name || translate('SS_select_all')
  return (
    <Section>
      <View style={styles.company}>
        <CheckBox
          accessibilityLabel={title}
          disabled={noPermission}
          checked={CompanyCart.areTicked(orderable)}
          onPress={toggle}
        />
        <Text
          numberOfLines={1}
          accessibilityRole={name ? 'link' : undefined}
          style={styles.name}
          onPress={name ? openSeller : toggle}
        >
          {title}
        </Text>
      </View>
      {carts.map((line) => (
        <CartLineRow
          key={line.id}
          name={line.name ?? ''}
          picture={line.imageUrl}
          price={priceText({ ...line, price: line.priceForShow })}
          quantity={
            <QuantityStepper
              value={line.qty}
              max={MOST}
              isFastChangeText
              onValueChange={(text, error) =>
                error ? CompanyCart.noteWrongQty(line) : CompanyCart.setQty(line, Number(text))
              }
            />
          }
          tick={
            <CheckBox
              accessibilityLabel={line.name}
              disabled={isLeftOut(line)}
              checked={!isLeftOut(line) && CompanyCart.isTicked(line)}
              onPress={() => CompanyCart.toggle([line])}
            />
          }
          onPress={() =>
            isForShop
              ? openProduct({ ...line, id: line.productId, storeId: storeOf(line, group) })
              : navigation.push('productDetailNew', { product_id: line.productId })
          }
          onDelete={() => void CompanyCart.remove(line)}
        />
      ))}
    </Section>
  )
})

/** What is to be ordered of companies' own products, such as courses. */
export default observer(function CompanyCartPage({ navigation, isForShop }: CompanyCartPageProps) {
  useRefresh(CompanyCart.load, onOpen, onReturn(navigation), onReconnect)
  useEffect(() => CompanyCart.forgetWrongQty, [])
  const { page, groups, chosen, chosenGroups } = CompanyCart
  const asked =
    isForShop && currentUser.isLogin ? askedGroups(chosenGroups).flatMap(({ data }) => data) : undefined
  const count = (asked ?? chosen).length
  const total = asked ? sum(asked.map(({ price, qty }) => product(price, qty))) : CompanyCart.total
  const order = async () => {
    if (CompanyCart.hasWrongQty) return Toast.info(translate('SS_cart_shoppingCart_checkout_quantity_msg'))
    const isGuest = !currentUser.isLogin
    const form = formInFront()
    const ticked = await CompanyCart.checkOut()
    const { status, errorMessage } = CompanyCart.page
    if (status === 'failed') return Toast.fail(errorMessage)
    // After a sign-in, the cart is the user's, with what else was in it.
    const productIds = CompanyCart.chosen.map(({ productId }) => productId)
    const toOrder = { productIds, hasGoods: CompanyCart.hasGoods }
    if (!ticked.length || !form.isInFront() || !(await signedIn())) return
    const now = isGuest ? await CompanyCart.joined(ticked) : ticked
    if (!form.isInFront()) return
    if (isForShop) {
      const sold = askedGroups(now)
      if (sold.length) return askFor(sold)
      return page.status === 'failed'
        ? Toast.fail(page.errorMessage)
        : Toast.info(translate('SS_not_sold_in_shop'))
    }
    // An order takes all pieces of a product: also those that the user had before.
    const isMore = ({ productId, qty }: CartLine) => CompanyCart.piecesOf(productId) !== qty
    if (isGuest && ticked.some(({ carts }) => carts.some(isMore)))
      return Toast.info(translate('lang_changed_meanwhile'), Toast.LONG)
    navigation.navigate('PaymentDelivery', toOrder)
  }
  return (
    <RecordBody
      navigation={navigation}
      store={page}
      onRefresh={CompanyCart.load}
      foot={
        groups.length > 0 && (
          <ActionBar
            actions={[
              {
                title: `${translate(isForShop ? 'SS_Send_for_Marine_Match' : 'SS_cart_button_checkout')} (${count})`,
                disabled: !count,
                onPress: order,
              },
            ]}
          >
            <CheckBox
              label={translate('SS_select_all')}
              checked={CompanyCart.areTicked()}
              onPress={() => CompanyCart.toggle()}
            />
            <View style={styles.total}>
              <Text style={textSmallGrey}>{translate('SS_Total')}</Text>
              <Text numberOfLines={1} adjustsFontSizeToFit style={styles.amount}>
                {money(total)}
              </Text>
            </View>
          </ActionBar>
        )
      }
    >
      {groups.length === 0 && (
        <EmptyView
          icon={images.icon.icon_cart_no_data}
          title={translate('SS_Shopping_Cart_is_empty')}
          action={translate('SS_Continue_Shopping')}
          onAction={navigation.goBack}
        />
      )}
      {groups.map((group) => (
        <Company key={group.id} group={group} navigation={navigation} isForShop={isForShop} />
      ))}
    </RecordBody>
  )
})

const styles = StyleSheet.create({
  company: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: AppDimens.space_min,
    minHeight: 48,
    paddingHorizontal: AppDimens.space,
  },
  name: { ...cardTitle, flex: 1 },
  total: { flex: 1, alignItems: 'flex-end' },
  amount: {
    fontSize: AppDimens.font_size_middle,
    fontWeight: AppDimens.weight_700,
    color: AppColors.red,
  },
})
