/*
 * Shows the user's marine service orders as tabbed lists, with one card per order and an empty
 * view where a tab has none. The lists live in the store that is handed in; they are renewed here
 * on return to the page and on sign-in, and the store is told when an order has moved to another
 * tab.
 */
import { observer } from 'mobx-react-lite'
import { EmptyView } from '@/components/page/EmptyView'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import type { MSOrderListStore } from './MSOrderListStore'
import { OrderCard } from './OrderCard'
import { onOrderMoved } from './orderMoved'

/**
 * Titles belong to the lists by position: index 0 is the tab of all orders, index 2 that of the
 * unpaid ones. Index 0 is also the one whose empty view offers to find a service.
 */
const TITLES = ['lang_All', 'MS_open', 'MS_unpaid', 'MS_in_progress', 'MS_completed', 'MS_closed']

interface OrderListsProps {
  orders: MSOrderListStore
  navigation: ScreenNavigation
}

/** The tabs alone, for pages that have a header of their own. Guests find there what they have asked for on this phone. */
export const OrderLists = observer(function OrderLists({ orders, navigation }: OrderListsProps) {
  const { lists } = orders
  useRefresh(lists.renew, onReturn(navigation), onSignIn)
  useRefresh(orders.follow, onOrderMoved)
  return (
    <StatusListsView
      lists={lists}
      titles={TITLES}
      counts={lists.counts ?? []}
      list={(index) => ({
        renderItem: (order) => <OrderCard order={order} />,
        ListEmptyComponent: (
          <EmptyView
            title={translate('MS_no_order')}
            action={index === 0 ? translate('MS_find_service') : undefined}
            onAction={() =>
              navigation.navigate('MarineServiceNavigator', { selectedTab: 'homeTabMarineService' })
            }
          />
        ),
      })}
    />
  )
})
