/*
 * Loads an order and draws its summary above the supplier chat, both from the same loaded record.
 */
import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { MessageTemplate } from '@/chat'
import { Loaded } from '@/components/page/Loaded'
import { LoadState } from '@/components/page/LoadState'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { onOpen, onReturn, useRefresh } from '@/kit/page/useRefresh'
import { OrderApi } from '../api/OrderApi'
import { OrderInChat } from './OrderInChat'
import { SupplierChat } from './SupplierChat'

/**
 * The props of the product and request chats build on this too, so a new required field has to be
 * supplied for all three by the screen that chooses between them.
 */
export interface TalkProps {
  navigation: ScreenNavigation
  id: string
}

export const OrderTalk = observer(function OrderTalk({ navigation, id }: TalkProps) {
  // Kept in state so that redraws share one loaded record, which the refresh below renews on
  // opening and on return.
  const [order] = useState(() => new Loaded(OrderApi.getOrderDetail))
  useRefresh(() => order.load(id), onOpen, onReturn(navigation))
  return (
    <LoadState store={order}>
      {(record) => (
        <>
          <OrderInChat order={record} />
          <SupplierChat
            navigation={navigation}
            deal={{ sourceId: id, mainCategory: 'SS_ORDER', conversationName: `ORDER: ${id}` }}
            card={MessageTemplate.Supply.ORDER}
          />
        </>
      )}
    </LoadState>
  )
})
