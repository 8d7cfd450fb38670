import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { UserStore } from '@/account'
import { RecommendedServices } from '@/components/display/RecommendedServices'
import { images } from '@/components/look/images'
import { Loaded } from '@/components/page/Loaded'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { PriceFooterBar } from '@/kit/page/PriceFooterBar'
import { RecordPage } from '@/kit/page/RecordPage'
import { onEvent, onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { asRead } from '@/kit/sending/asRead'
import { openSent, sendStep } from '@/kit/sending/sent'
import { OrderApi } from '../api/OrderApi'
import { DeliveryDetails } from '../common/DeliveryDetails'
import { takeAlong } from '../common/takeAlong'
import { onDeliveryPage, payFromPage } from '../order/afterOrder'
import { agreesToWait } from '../order/agreesToWait'
import { Written } from '../requests/EnquiryParts'
import { OrderedProducts, OrderPrices, RefusedNote, ShipmentSection, SupplyOrderHead } from './OrderParts'
import { isToPay, type NextStep, nextStepOf } from './orderStatus'
import { chatAboutOrder, confirmReceipt } from './orderSteps'
import type { OrderRecord } from './records'

export interface OrderParams {
  orderId: string
  /** Of the page. */
  title?: string
}

/** Something has changed the order that is open. */
const REFRESH_ORDER_DETAIL = 'REFRESH_ORDER_DETAIL'

/** An order of supplies, with all that its buyer may do. */
export default observer(function OrderDetailScreen({ navigation, route }: ScreenProps<OrderParams>) {
  const { orderId, title = translate('lang_Order_Details') } = route.params
  const [order] = useState(() => new Loaded(OrderApi.getOrderDetail))
  const { data } = order
  useRefresh(
    () => order.load(orderId),
    ...[onOpen, onReturn(navigation), onSignIn],
    onEvent(REFRESH_ORDER_DETAIL),
  )
  useRefresh(UserStore.refreshCodValid, onOpen, onSignIn)

  const payOnDelivery = async (record: OrderRecord) => {
    if (!(await agreesToWait())) return
    const sent = ({ grandTotalAmount }: OrderRecord) => [grandTotalAmount, 'PENDING_COD_APPROVAL']
    const answers = asRead(order, ({ grandTotalAmount, status }) => [grandTotalAmount, status], { sent })
    if (!(await sendStep(() => OrderApi.payOnDelivery(record), { answers }))) return
    if (navigation.isFocused()) openSent(navigation, onDeliveryPage())
    else Toast.success(translate('lang_sent_successfully'))
  }
  const receive = async (record: OrderRecord) => {
    await confirmReceipt(record)
    await order.reload()
  }
  const pdf = OrderApi.hasPdf
    ? async () => {
        const answer = await OrderApi.getPdfUrl(orderId)
        if (!answer.data) Toast.fail(answer.errorMessage)
        return answer.data
      }
    : undefined
  const mail = async () => {
    const isSent = await sendStep(() => OrderApi.matchOrderSendOrderId(orderId), { thing: `mail ${orderId}` })
    return isSent && `${translate('SS_order_mailed')} ${currentUser.userInformation.userEmail}`
  }

  /** The last is the main one. */
  const stepsOf = (record: OrderRecord) => {
    const steps: Record<NextStep, { title: string; press(): unknown }> = {
      pay: { title: translate('SS_order_detail_pay'), press: () => payFromPage(navigation, record) },
      receive: { title: translate('SS_order_confirm_receipt'), press: () => receive(record) },
      review: {
        title: translate('SS_order_btn_write_review'),
        press: () => navigation.navigate('OrderReviewScreen', { orderId }),
      },
    }
    const next = nextStepOf(record)
    const mayWait = record.status === 'WAIT_FOR_SHIPMENT' && UserStore.codValid
    return [
      { title: translate('SS_rfq_detail_chat_btn'), press: () => chatAboutOrder(record) },
      mayWait && { title: translate('SS_cash_on_delivery'), press: () => payOnDelivery(record) },
      next && steps[next],
    ].filter((step) => typeof step === 'object')
  }
  return (
    <RecordPage
      title={title}
      navigation={navigation}
      store={order}
      rightIcon={data ? images.icon.icon_share : undefined}
      rightLabel={translate(pdf ? 'SS_save_as_pdf' : 'SS_save_as_email')}
      onRightPress={() => void takeAlong({ pdf, mail })}
      foot={(record) => {
        const steps = stepsOf(record)
        return (
          <PriceFooterBar
            titles={steps.map(({ title }) => title)}
            footerButtonClick={(index) => steps[index]?.press()}
            hasText={isToPay(record.status)}
            amountName={translate('SS_cart_totalamt_totalamount')}
            amountValue={record.grandTotalAmount}
            currency={record.currency}
          />
        )
      }}
    >
      {(record) => (
        <>
          <RefusedNote order={record} />
          <SupplyOrderHead order={record} />
          <ShipmentSection order={record} />
          <OrderedProducts order={record} />
          <OrderPrices order={record} />
          {(record.deliveryTo || record.deliveryPort) && <DeliveryDetails delivery={record} />}
          <Written title={translate('lang_remarks')} text={record.remarks} />
          {record.status === 'SHIPPED_PENDING_APPROVAL' && (
            <RecommendedServices showBuTypeData="SS" biType="supplyDetails" />
          )}
        </>
      )}
    </RecordPage>
  )
})
