/*
 * Shows the conversation about one order, with a summary of that order above it. Two loads start
 * on opening: the order itself, which the page waits for, and a card for the chat, which is handed
 * over whenever it arrives. The order is loaded again on returning to the screen, so a step taken
 * elsewhere shows up in the summary.
 */
import { observer } from 'mobx-react-lite'
import { Suspense, useState } from 'react'
import { BizType, type ChatCard, EmbeddedChatView, loadCard, MessageTemplate } from '@/chat'
import { HeaderBar } from '@/components/header/HeaderBar'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import { PageContainer } from '@/components/page/PageContainer'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import { translate } from '@/i18n/translate'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { OrderApi } from '../api/OrderApi'
import type { OrderParams } from './OrderDetailScreen'
import { OrderInChat } from './OrderInChat'

const BUYER = { sendRole: 'SS_BUYER' }

/** A buyer talks with the supplier, with the order in sight. Its card tells the supplier which one is meant. */
export default observer(function ShipSupplyChatScreen({ navigation, route }: ScreenProps<OrderParams>) {
  const { orderId } = route.params
  const [order] = useState(() => new Loaded(OrderApi.getOrderDetail))
  // Kept in state so that the chat gets the same route object on every render. It is put together
  // once, from the order id and company known at that moment.
  const [deal] = useState(() => ({
    params: {
      companyId: currentUser.userInformation.companyId,
      sourceId: orderId,
      conversationName: `ORDER: ${orderId}`,
      mainCategory: 'SS_ORDER' as const,
    },
  }))
  // Stays undefined until loadCard has answered, so the chat may be drawn first without a card.
  const [card, setCard] = useState<ChatCard>()
  useRefresh(() => order.load(orderId), onOpen, onReturn(navigation))
  // Unlike the order, the card is not fetched again on return.
  useRefresh(async () => setCard(await loadCard(MessageTemplate.Supply.ORDER, orderId)), onOpen)
  return (
    <>
      <HeaderBar title={translate('SS_rfq_detail_chat_btn')} navigation={navigation} />
      <PageContainer>
        <LoadState store={order}>
          {(record) => (
            <>
              <OrderInChat order={record} />
              <Suspense>
                <EmbeddedChatView
                  route={deal}
                  navi={navigation}
                  bizType={BizType.SUPPLY}
                  side={BUYER}
                  card={card}
                />
              </Suspense>
            </>
          )}
        </LoadState>
      </PageContainer>
    </>
  )
})
