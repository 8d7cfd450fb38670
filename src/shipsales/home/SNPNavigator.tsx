import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { createContext, lazy, use, useLayoutEffect } from 'react'
import { ChatListStore, ConversationList, NotificationStore } from '@/chat'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import { NEW_BIZ_ROUTER } from '@/core/events/names'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { HomeTabArray, SNPTabArray, SNPTabbar } from '@/core/status/tabs'
import { type LineTab, LineTabs } from '@/kit/page/LineTabs'
import { onEvent, useRefresh } from '@/kit/page/useRefresh'
import type { Kept } from '../market/FavouritesPage'
import ShipSalesHomePage from './ShipSalesHomePage'

export interface ShipSalesParams {
  /** A `SNPTabArray`, or the messages. */
  page?: string
  /** Which of the vessels that the user comes back to: the favourites, or those last looked at. */
  kept?: Kept
}

const FavouritesPage = lazy(patiently(() => import('../market/FavouritesPage')))
const Params = createContext<ShipSalesParams | undefined>(undefined)

const FavouritesTab = ({ navigation }: { navigation: ScreenNavigation }) => (
  <FavouritesPage navigation={navigation} asked={use(Params)} />
)

const MessagesTab = ({ navigation }: { navigation: ScreenNavigation }) => (
  <ConversationList navigation={navigation} route={{ params: { showLeftBtn: true } }} />
)

const TABS: LineTab[] = [
  {
    id: SNPTabArray.homeTabSNP,
    title: 'lang_home',
    icon: images.chartering.tab_home(),
    screen: ShipSalesHomePage,
  },
  {
    id: SNPTabArray.favoritesTabSNP,
    title: 'SP_favorites',
    icon: images.snp.tab_favorites,
    screen: FavouritesTab,
  },
  {
    id: HomeTabArray.notificationTab,
    title: 'HM_message',
    icon: images.tabBar.ic_notification,
    screen: MessagesTab,
    badge: () => ChatListStore.unreadCount + NotificationStore.unreadTotal,
  },
  {
    id: SNPTabArray.buyTabSNP,
    title: 'SP_mybusiness_myenquiry',
    icon: images.tabBar.ic_my_order,
    screen: lazy(patiently(() => import('../enquiries/EnquiryList'))),
  },
]

/** Ship sales: what there is to buy, what the user follows and has asked about, and the talk about it. */
export default observer(function SNPNavigator({
  navigation,
  route: { params },
}: ScreenProps<ShipSalesParams | undefined>) {
  // Whoever leads here again means another tab.
  useLayoutEffect(() => {
    if (params?.page)
      runInAction(() => {
        SNPTabbar.selectedTab = params.page
      })
  }, [params])
  // Other effects end after a new one that takes its place has chosen its tab.
  useLayoutEffect(
    () => () =>
      runInAction(() => {
        SNPTabbar.selectedTab = undefined
      }),
    [],
  )
  useRefresh(
    (route: string) =>
      runInAction(() => {
        if (route === 'SNPNavigator') SNPTabbar.selectedTab = SNPTabArray.homeTabSNP
      }),
    onEvent(NEW_BIZ_ROUTER),
  )
  return (
    <Params value={params}>
      <LineTabs tabs={TABS} bar={SNPTabbar} navigation={navigation} />
    </Params>
  )
})
