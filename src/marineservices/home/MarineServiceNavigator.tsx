import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { lazy, useLayoutEffect } from 'react'
import { ChatListStore, ConversationList, NotificationStore } from '@/chat'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import { NEW_BIZ_ROUTER } from '@/core/events/names'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { HomeTabArray, MarineServiceTabArray, MarineServiceTabbar } from '@/core/status/tabs'
import { type LineTab, LineTabs } from '@/kit/page/LineTabs'
import { onEvent, onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { NewOrders } from '../orders/list/NewOrders'
import MarineServiceHomePage from './MarineServiceHomePage'

export interface MarineServiceParams {
  /** A `MarineServiceTabArray`, or the messages. */
  selectedTab?: string
}

const { homeTabMarineService, enquiryTabMarineService, myOrderMarineService } = MarineServiceTabArray

const MessagesTab = ({ navigation }: { navigation: ScreenNavigation }) => (
  <ConversationList navigation={navigation} route={{ params: { showLeftBtn: true } }} />
)

const TABS: LineTab[] = [
  {
    id: homeTabMarineService,
    title: 'lang_home',
    icon: images.chartering.tab_home(),
    screen: MarineServiceHomePage,
  },
  {
    id: myOrderMarineService,
    title: 'MS_my_order',
    icon: images.tabBar.ic_my_order,
    screen: lazy(patiently(() => import('../orders/list/OrderList'))),
    badge: () => NewOrders.count,
  },
  {
    id: HomeTabArray.notificationTab,
    title: 'HM_message',
    icon: images.tabBar.ic_notification,
    screen: MessagesTab,
    badge: () => ChatListStore.unreadCount + NotificationStore.unreadTotal,
  },
]

/** Requests and orders are one list. */
const tabOf = (asked: string) => (asked === enquiryTabMarineService ? myOrderMarineService : asked)

/** Marine services: what there is for a ship in port, what the user has ordered of it, and the talk about it. */
export default observer(function MarineServiceNavigator({
  navigation,
  route: { params },
}: ScreenProps<MarineServiceParams | undefined>) {
  // Whoever leads here again means another tab.
  useLayoutEffect(() => {
    const { selectedTab } = params ?? {}
    if (selectedTab)
      runInAction(() => {
        MarineServiceTabbar.selectedTab = tabOf(selectedTab)
      })
  }, [params])
  // Other effects end after a new one that takes its place has chosen its tab.
  useLayoutEffect(
    () => () =>
      runInAction(() => {
        MarineServiceTabbar.selectedTab = undefined
      }),
    [],
  )
  useRefresh(
    (route: string) =>
      runInAction(() => {
        if (route === 'MarineServiceNavigator') MarineServiceTabbar.selectedTab = homeTabMarineService
      }),
    onEvent(NEW_BIZ_ROUTER),
  )
  useRefresh(NewOrders.load, onOpen, onReturn(navigation), onSignIn)
  return <LineTabs tabs={TABS} bar={MarineServiceTabbar} navigation={navigation} />
})
