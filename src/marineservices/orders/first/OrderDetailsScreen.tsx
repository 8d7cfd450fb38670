import { observer } from 'mobx-react-lite'
import { useState } from 'react'
import { Loaded } from '@/components/page/Loaded'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { useWritten } from '@/core/user/useWritten'
import { translate } from '@/i18n/translate'
import { RecordPage } from '@/kit/page/RecordPage'
import { onOpen, useRefresh } from '@/kit/page/useRefresh'
import { findOrder } from '../findOrder'
import { isNewOrder } from '../kinds'
import { CategoryOrderStore } from '../page/CategoryOrderStore'
import { OrderView } from '../page/OrderView'
import type { OrderParams } from '../records'
import { firstCalls } from './calls'

function FirstOrder({ rfqId, navigation }: OrderParams & { navigation: ScreenNavigation }) {
  const page = useWritten(() => new CategoryOrderStore(rfqId, undefined, firstCalls()))
  return <OrderView page={page} navigation={navigation} />
}

/** Where notifications, chats and tasks lead for every order. Current ones have a page of their own. */
export default observer(function OrderDetailsScreen({ navigation, route }: ScreenProps<OrderParams>) {
  const { rfqId } = route.params
  const [order] = useState(
    () =>
      new Loaded(findOrder, ({ type }) => {
        if (isNewOrder(type)) navigation.replace('NewCategoryDetails', { rfqId })
      }),
  )
  useRefresh(() => order.load(rfqId), onOpen)
  const { data } = order
  if (data && !isNewOrder(data.type)) return <FirstOrder rfqId={rfqId} navigation={navigation} />
  return <RecordPage title={translate('MS_orderDetail')} navigation={navigation} store={order} />
})
