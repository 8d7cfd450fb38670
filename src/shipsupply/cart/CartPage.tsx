import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { signedIn } from '@/account'
import { ActionBar } from '@/components/buttons/ActionBar'
import { TextButton } from '@/components/buttons/TextButton'
import { NoteBar } from '@/components/display/NoteBar'
import { HeaderBar } from '@/components/header/HeaderBar'
import { CheckBox } from '@/components/inputs/CheckBox'
import { AppColors } from '@/components/look/AppColors'
import { images } from '@/components/look/images'
import { openDialog } from '@/components/overlay/Dialog'
import { openChoice } from '@/components/overlay/openChoice'
import { EmptyView } from '@/components/page/EmptyView'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { useIsShown } from '@/kit/lists/KeptPages'
import { RecordBody } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onReconnect, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { formInFront } from '@/kit/sending/sent'
import { CartDeliveryPortView } from '../common/CartDeliveryPortView'
import { toShop } from '../common/toShop'
import { CartItem } from './CartItem'
import { CartStoreSection } from './CartStoreSection'
import { CartTotal } from './CartTotal'
import { askFor, type OrderedGroup, startOrder } from './orderedLines'
import { SupplyCart } from './SupplyCart'

/** A guest signs in first, and finds the user's own pieces of the same products with them. */
async function order(groups: OrderedGroup[]) {
  const isGuest = !currentUser.isLogin
  if (!(await signedIn({ showTouristEntry: false }))) return
  const page = formInFront()
  const own = isGuest ? await SupplyCart.joined(groups) : groups
  if (page.isInFront()) await startOrder(own)
}

async function checkOut() {
  const page = formInFront()
  const { all, priced } = await SupplyCart.checkOut()
  const { status, errorMessage } = SupplyCart.cart
  // Another phone may have ordered it meanwhile.
  if (status === 'failed') return Toast.fail(errorMessage)
  const count = (groups: typeof all) => groups.flatMap(({ data }) => data).length
  if (!all.length || !page.isInFront()) return
  if (count(priced) === count(all)) return order(all)
  if (!priced.length) return askFor(all)
  const way = await openChoice({
    message: translate('SS_cart_checkout_popView_content'),
    options: [translate('SS_cart_Submit_RFQ'), translate('SS_cart_Start_Order'), translate('SS_Cancel')],
    cancel: 2,
  })
  if (way === 0) askFor(all)
  if (way === 1) await order(priced)
}

const removeChosen = () =>
  openDialog({
    message: translate('SS_cart_remove_selected_item'),
    buttons: [
      { text: translate('SS_Cancel'), kind: 'cancel' },
      {
        text: translate('SS_Confirm'),
        kind: 'destructive',
        onPress: () => void SupplyCart.remove(SupplyCart.chosenLines),
      },
    ],
  })

/** What is to be ordered, or removed. */
const Foot = observer(function Foot() {
  const { chosenLines, isEditing, isAllTicked, toggleAll, count } = SupplyCart
  const number = chosenLines.length ? ` (${chosenLines.length})` : ''
  const action = isEditing
    ? {
        title: `${translate('SS_cart_remove_selected')}${number}`,
        style: number ? styles.remove : undefined,
        onPress: removeChosen,
      }
    : { title: `${translate('SS_cart_button_checkout')}${number}`, onPress: checkOut }
  return (
    <ActionBar actions={[{ ...action, disabled: !number }]}>
      <CheckBox
        label={translate('SS_select_all')}
        checked={count > 0 && isAllTicked}
        disabled={!count}
        onPress={toggleAll}
      />
      {isEditing ? <View style={styles.room} /> : <CartTotal />}
    </ActionBar>
  )
})

interface CartPageProps {
  navigation: ScreenNavigation
}

/** What the header above it offers. */
export function editCart() {
  const { isEditing, setEditing, count } = SupplyCart
  return {
    rightText: count ? translate(isEditing ? 'SS_Done' : 'lang_edit') : undefined,
    onRightPress: () => setEditing(!isEditing),
  }
}

/** The cart of supplies at the chosen delivery port, for users and guests. */
export default observer(function CartPage({ navigation }: CartPageProps) {
  return (
    <View style={styles.page}>
      <HeaderBar title={translate('SS_my_cart')} navigation={navigation} {...editCart()} />
      <CartBody navigation={navigation} />
    </View>
  )
})

export const CartBody = observer(function CartBody({ navigation }: CartPageProps) {
  const [hasNote, setNote] = useState(true)
  const isShown = useIsShown()
  useEffect(() => {
    if (isShown) void SupplyCart.load()
  }, [isShown])
  useRefresh(SupplyCart.load, onReturn(navigation), onReconnect)

  const { cart, groups, storeGroups } = SupplyCart
  const gone = groups.find((group) => !storeGroups.includes(group))
  return (
    <>
      <CartDeliveryPortView />
      <RecordBody
        navigation={navigation}
        store={cart}
        onRefresh={SupplyCart.load}
        foot={groups.length > 0 && <Foot />}
      >
        {groups.length === 0 && (
          <EmptyView
            icon={images.icon.icon_cart_no_data}
            title={translate('SS_Shopping_Cart_is_empty')}
            action={translate('SS_Continue_Shopping')}
            onAction={() => toShop()}
          />
        )}
        {groups.length > 0 && (
          <NoteBar
            text={translate('SS_cart_note')}
            noteShow={hasNote}
            onPress={() => setNote(false)}
            style={styles.note}
          />
        )}
        {storeGroups.map((group) => (
          <CartStoreSection key={group.sectionId} group={group} />
        ))}
        {gone && (
          <Section
            title={translate('SS_cart_products_no_longer_available')}
            end={
              <TextButton
                buttonText={translate('SS_cart_clear_all')}
                color={AppColors.baseColor}
                onPress={() => void SupplyCart.clearGone()}
              />
            }
          >
            {gone.data.map((line) => (
              <CartItem key={line.cartItemId} line={line} isGone />
            ))}
          </Section>
        )}
      </RecordBody>
    </>
  )
})

const styles = StyleSheet.create({
  page: { flex: 1 },
  room: { flex: 1 },
  note: { marginHorizontal: 0, marginBottom: 0 },
  remove: { backgroundColor: AppColors.red },
})
