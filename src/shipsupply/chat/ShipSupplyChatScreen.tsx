/*
 * Picks the chat to show from the ids in the route and puts it under a common header. A productId
 * comes before an rfqId, and an order is what remains when neither is given.
 */
import { HeaderBar } from '@/components/header/HeaderBar'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { EnquiryTalk } from './EnquiryTalk'
import { OrderTalk } from './OrderTalk'
import { ProductTalk } from './ProductTalk'

/** What it is about: an order, a request, or a product of a store. */
export interface SupplyChatParams {
  orderId?: string
  rfqId?: string
  productId?: string
  /**
   * Read only together with a productId, as is the priceId; the other two chats ignore both.
   */
  storeId?: string
  priceId?: string
}

/** A buyer talks with a supplier. */
export default function ShipSupplyChatScreen({ navigation, route }: ScreenProps<SupplyChatParams>) {
  // OrderTalk requires a string, hence the default for the one id that is used without a check.
  const { orderId = '', rfqId, productId, storeId, priceId } = route.params
  return (
    <>
      <HeaderBar title={translate('SS_rfq_detail_chat_btn')} navigation={navigation} />
      <PageContainer>
        {productId ? (
          <ProductTalk navigation={navigation} id={productId} storeId={storeId} priceId={priceId} />
        ) : rfqId ? (
          <EnquiryTalk navigation={navigation} id={rfqId} />
        ) : (
          <OrderTalk navigation={navigation} id={orderId} />
        )}
      </PageContainer>
    </>
  )
}
