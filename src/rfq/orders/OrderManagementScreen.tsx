import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { HeaderBar } from '@/components/header/HeaderBar'
import { FieldRow } from '@/components/inputs/FieldRow'
import { PageContainer } from '@/components/page/PageContainer'
import {
  NavigationService,
  type ScreenNavigation,
  type ScreenProps,
} from '@/core/navigation/NavigationService'
import { RoleType as Sides } from '@/core/roles/roles'
import { translate } from '@/i18n/translate'
import { StatusListsView } from '@/kit/lists/StatusListsView'
import { onReturn, useRefresh } from '@/kit/page/useRefresh'
import type { OrderTab } from '../trade/Trade'
import { useTrade } from '../trade/trades'
import { OrderCard } from './OrderCard'
import { OrderListStore } from './OrderListStore'
import { sidesIn } from './openOrders'
import { ordersTitle } from './orderTabs'
import { SideTabs } from './SideTabs'

export interface OrderManagementParams {
  /** The line of business. */
  Role?: string
  /** A company may be on both sides: who opens its orders says which are meant. */
  RoleType?: string | null
  /** The status that is shown first. */
  PageIndex?: Pick<OrderTab, 'name'>
  /** Only requests that were answered. */
  hasQtn?: boolean
}

interface OrderTabsProps extends OrderManagementParams {
  navigation: ScreenNavigation
}

/** The orders of one side in one line of business, under their statuses; also a page of other screens. */
export const OrderManagementTabs = observer(function OrderManagementTabs({
  navigation,
  Role,
  RoleType,
  PageIndex,
  hasQtn,
}: OrderTabsProps) {
  const trade = useTrade(Role)
  const [store] = useState(() => {
    const made = new OrderListStore(trade, Role, RoleType, hasQtn)
    made.lists.show(made.listTabs.findIndex(({ name }) => name === PageIndex?.name))
    return made
  })
  const { lists, listTabs, counts } = store
  useRefresh(store.renew, onReturn(navigation))
  const shown = lists.pages[lists.selected]
  const isThere = Boolean(shown && shown.page > 0)
  useEffect(() => {
    if (isThere) void store.count()
  }, [store, isThere])
  if (listTabs.length === 0) return null
  return (
    <StatusListsView
      lists={lists}
      titles={listTabs.map(({ name }) => name)}
      counts={counts}
      list={() => ({
        renderItem: (order) => <OrderCard order={order} store={store} navigation={navigation} />,
      })}
    />
  )
})

export default observer(function OrderManagementScreen({
  navigation,
  route,
}: ScreenProps<OrderManagementParams | undefined>) {
  const { Role, RoleType: first } = route.params ?? {}
  const trade = useTrade(Role)
  // A link may leave it open.
  const [side, setSide] = useState(first ?? sidesIn(Role)[0])
  const more = side === Sides.Buyer ? trade.orders?.more : undefined
  return (
    <>
      <HeaderBar title={translate(ordersTitle(trade, side))} navigation={navigation} />
      <SideTabs line={Role} side={side} onSide={setSide} />
      <PageContainer safeArea={false}>
        {more && (
          <FieldRow
            frame="line"
            value={translate(more.title)}
            onPress={() => NavigationService.open(more.link)}
          />
        )}
        <OrderManagementTabs key={side} {...route.params} RoleType={side} navigation={navigation} />
      </PageContainer>
    </>
  )
})
