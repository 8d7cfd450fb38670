import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { BottomButtonBar } from '@/components/named/BottomButtonBar'
import { Loaded } from '@/components/page/Loaded'
import type { SuccessParams } from '@/components/page/SendingEnquirySuccessScreen'
import { Toast } from '@/core/feedback/Toast'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { asRead } from '@/kit/sending/asRead'
import { backToOrders, openSent, sendStep } from '@/kit/sending/sent'
import { BunkerApi } from '../BunkerApi'
import { BunkerEnquiryApi } from '../BunkerEnquiryApi'
import { joinDeal } from '../deal/joinDeal'
import { OrderTimes } from '../deal/OrderTimes'
import { ShipownerInfo } from '../deal/ShipownerInfo'
import { offeredIn } from '../deal/said'
import { buyOrders } from '../orders/OrdersStore'
import type { OfferRecord } from '../records'
import type { OrderReviewParams } from '../review/BunkerOrderReviewScreen'
import type { DeliveryRecordParams } from '../routes'
import { OfferHeader } from '../terms/OfferHeader'
import { SupplierCard } from '../terms/SupplierCard'
import { DeliveryRecord } from './DeliveryRecord'

/** What was delivered stands in the one reading, and whether it may be reviewed in the other. */
async function load(quotationId: string, item: DeliveryRecordParams['item']) {
  const [{ data: delivered, ...answer }, { data: accepted }] = await Promise.all([
    BunkerApi.getOfferDetail(quotationId),
    BunkerEnquiryApi.getSupplierOfferDetails(quotationId),
  ])
  const offer = delivered && { ...accepted, ...delivered }
  return { ...answer, data: offer && joinDeal({ row: item, enquiry: item, offer, quotationId }) }
}

/** The order is closed: what is left is to say how it went. */
const closedPage = (
  orderInfo: OrderReviewParams['params']['orderInfo'],
  mayReview: boolean,
): SuccessParams => ({
  subtitle: translate('MS_status_closed'),
  showLeft: true,
  ...(mayReview
    ? {
        buttonText: translate('BU_Write_Review'),
        onButtonPress: (page) => page.replace('BunkerOrderReviewScreen', { params: { orderInfo } }),
      }
    : {
        buttonText: translate('BU_buy_order'),
        onButtonPress: (page) => backToOrders(page) || page.popTo('BunkerNavigator'),
      }),
})

/** A buyer reads what was delivered, and confirms it. */
export default observer(function BunkeringOrderDeliveryRecordScreen({
  route,
  navigation,
}: ScreenProps<DeliveryRecordParams>) {
  const { item, pageType } = route.params
  const quotationId = item.quotationId ?? ''
  const [store] = useState(() => new Loaded(load))
  useRefresh(() => store.load(quotationId, item), onOpen, onReturn(navigation))
  const orderOf = (offer: OfferRecord) => ({ ...offer, id: item.id ?? offer.rfqId })

  const confirm = async () => {
    const sent = (offer: OfferRecord) => offeredIn({ ...offer, status: 'Z' })
    const answers = asRead(store, offeredIn, { sent })
    if (!(await sendStep(() => BunkerApi.closeOrder(quotationId), { answers }))) return
    buyOrders.show('X')
    // It is closed, whether it can be read again or not.
    const closed = await store.reload()
    const offer = closed ?? store.data
    if (!navigation.isFocused()) Toast.success(translate('MS_status_closed'))
    else if (offer) openSent(navigation, closedPage(orderOf(offer), Boolean(closed?.allowableReview)))
  }
  const review = (offer: OfferRecord) =>
    navigation.navigate('BunkerOrderReviewScreen', { params: { orderInfo: orderOf(offer) } })
  return (
    <RecordPage
      title={translate('BU_Enquiry_Details')}
      navigation={navigation}
      store={store}
      foot={(offer) =>
        offer.status === 'V' && Number(pageType) === 0 ? (
          <BottomButtonBar title={translate('BU_Button_Confirm')} onPress={confirm} />
        ) : (
          Boolean(offer.allowableReview) && (
            <BottomButtonBar title={translate('BU_Write_Review')} onPress={() => review(offer)} />
          )
        )
      }
    >
      {(offer) => (
        <>
          <OfferHeader offer={offer} hasVessel />
          <DeliveryRecord offer={offer} title={translate('BU_My_Enquiry')} />
          <ShipownerInfo contact={item.details ?? offer.userContact ?? {}} />
          <SupplierCard offer={offer} />
          <OrderTimes offer={offer} enquiryId={item.id} />
        </>
      )}
    </RecordPage>
  )
})
