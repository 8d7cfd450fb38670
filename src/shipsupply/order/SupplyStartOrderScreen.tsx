import { observer } from 'mobx-react-lite'
import { needsCompany, UserStore } from '@/account'
import { EMPTY_PLACEHOLDER } from '@/common/emptiness'
import { MyParseFloat } from '@/common/numbers'
import { RemarksBox } from '@/components/inputs/RemarksBox'
import { EmptyView } from '@/components/page/EmptyView'
import { LoadState } from '@/components/page/LoadState'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { useNothingLeft, useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { Section } from '@/kit/page/Section'
import { onOpen, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { formInFront } from '@/kit/sending/sent'
import { OrderApi } from '../api/OrderApi'
import { type FormLines, linesFor } from '../cart/orderedLines'
import { SupplyCart } from '../cart/SupplyCart'
import { isToPay } from '../orders/orderStatus'
import { keepShopping, onDeliveryPage, openSupplyOrders, payPlaced, summaryPage } from './afterOrder'
import { agreesToWait } from './agreesToWait'
import { DeliveryFields } from './DeliveryFields'
import { FreightNote } from './FreightNote'
import { firstNumber } from './linesToSend'
import { OrderTotals } from './OrderTotals'
import type { PlacedOrder, SupplyOrder } from './records'
import { StartOrder } from './StartOrder'
import { StoreLines } from './StoreLines'
import { StorePriceRows } from './StorePriceRows'

/** Supplies are ordered at their prices, and paid. */
export default observer(function SupplyStartOrderScreen({
  navigation,
  route,
}: ScreenProps<FormLines | undefined>) {
  const order = useWritten(() => new StartOrder(linesFor('order', route.params)))
  const { groups, price, freight } = order
  const { currency = '', grandTotalAmount } = price.data ?? {}
  useRefresh(UserStore.refreshCodValid, onOpen, onSignIn)
  useNothingLeft(order.isGone)

  /** The one order that can be paid at once. Several are paid one by one. */
  const toPay = async (placed: PlacedOrder[]) => {
    const [first] = placed
    const answer = placed.length === 1 && first ? await OrderApi.getOrderDetail(first.id) : undefined
    const unpaid = isToPay(answer?.data?.status) ? answer?.data : undefined
    return MyParseFloat(unpaid?.grandTotalAmount) ? unpaid : undefined
  }
  /** In place of the form, also where another screen lies above it by now: nobody finds it there to order once more. */
  const leave = (form: ReturnType<typeof formInFront>, isOnDelivery: boolean, unpaid?: SupplyOrder) => {
    if (unpaid && navigation.isFocused()) return payPlaced(navigation, unpaid)
    const page =
      isOnDelivery && !unpaid
        ? (['SendingEnquirySuccessScreen', onDeliveryPage()] as const)
        : (['SendingOrderSuccessScreen', summaryPage()] as const)
    Toast.clear()
    if (!form.replace(...page)) Toast.success(page[1].subtitle)
  }
  /** Nobody orders at a total that has not come. */
  const isReady = () => {
    if (price.data) return order.check.passes()
    if (price.isLoading) Toast.info(translate('lang_still_loading'))
    else void price.reload()
    return false
  }
  const place = async () => {
    if (!isReady()) return
    const form = formInFront()
    if (await needsCompany()) return
    const placed = await order.send(undefined, form)
    if (!placed) return
    void SupplyCart.takeOut(order.lines)
    leave(form, false, placed[0]?.can2Pay ? await toPay(placed) : undefined)
  }
  const placeOnDelivery = async () => {
    if (!isReady()) return
    const form = formInFront()
    if (await needsCompany()) return
    const placed = (await agreesToWait()) ? await order.send('COD', form) : undefined
    if (!placed) return
    leave(form, true, order.mayBeEarlier ? await toPay(placed) : undefined)
  }
  const title = translate('SS_proddetail_button_startorder')
  if (groups.length === 0)
    return (
      <RecordPage title={title} navigation={navigation}>
        {order.isGone ? (
          <EmptyView
            title={translate('SS_order_left_cart')}
            action={translate('SS_order_My_Order')}
            onAction={() => openSupplyOrders('APP_ALL')}
          />
        ) : (
          <EmptyView
            title={translate('SS_Shopping_Cart_is_empty')}
            action={translate('SS_Continue_Shopping')}
            onAction={keepShopping}
          />
        )}
      </RecordPage>
    )
  const ways = [
    UserStore.codValid && { title: translate('SS_cash_on_delivery'), press: placeOnDelivery },
    { title: translate('SS_submit_to_confirm'), press: place },
  ].filter((way) => way !== false)
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      check={order.check}
      foot={
        <PriceFooterBar
          titles={ways.map((way) => way.title)}
          amountName={translate('SS_Total_Amount')}
          amountValue={grandTotalAmount}
          amountStr={price.data ? undefined : EMPTY_PLACEHOLDER}
          currency={currency}
          disabled={price.status === 'loading'}
          footerButtonClick={(index) => ways[index]?.press()}
        />
      }
    >
      <DeliveryFields plan={order.plan} />
      {freight && <FreightNote price={freight} currency={currency} />}
      {groups.map((group, index) => {
        const ofStore = order.priceOf(group)
        return (
          <StoreLines
            key={group.sectionId}
            title={index === 0 ? translate('SS_order_detail_Order_Requirements') : undefined}
            group={group}
            first={firstNumber(groups, index)}
            onQty={order.setQty}
            onWrongQty={order.noteWrongQty}
          >
            {ofStore && (
              <StorePriceRows
                price={ofStore}
                currency={currency}
                isTaxed={order.isTaxed(group)}
                onTax={() => order.toggleTax(group)}
              />
            )}
          </StoreLines>
        )
      })}
      <LoadState store={price}>{(total) => <OrderTotals price={total} />}</LoadState>
      <Section>
        <RemarksBox
          title={translate('lang_remarks')}
          placeholder={translate('SS_cart_start_order_placeholder')}
          value={order.remarks}
          onChangeText={order.setRemarks}
        />
      </Section>
    </RecordPage>
  )
})
