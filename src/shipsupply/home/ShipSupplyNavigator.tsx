import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { lazy, useLayoutEffect } from 'react'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray, ShipSupplyTabbar, titleMap } from '@/core/status/tabs'
import { type LineTab, LineTabs } from '@/kit/page/LineTabs'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { SupplyCart } from '../cart/SupplyCart'
import SupplyHomePage from './SupplyHomePage'

export interface ShopParams {
  selectedTab?: string
}

const { homeTabSupply, RFQTabSupply, myCartTabSupply, meTabSupply } = ShipSupplyTabArray

const TABS: LineTab[] = [
  { id: homeTabSupply, title: titleMap.homeTabSupply, icon: images.icon.icon_store, screen: SupplyHomePage },
  {
    id: RFQTabSupply,
    title: titleMap.RFQTabSupply,
    icon: images.icon.icon_bunker_send,
    screen: lazy(patiently(() => import('../requests/RequestsPage'))),
  },
  {
    id: myCartTabSupply,
    title: titleMap.myCartTabSupply,
    icon: images.icon.cart,
    screen: lazy(patiently(() => import('../cart/CartPage'))),
    badge: () => SupplyCart.count,
  },
  {
    id: meTabSupply,
    title: titleMap.meTabSupply,
    icon: images.tabBar.ic_me,
    screen: lazy(patiently(() => import('../orders/SupplyMePage'))),
  },
]

/** Ship supply: the shop, what the user has asked for, the cart and the own orders. */
export default observer(function ShipSupplyNavigator({
  navigation,
  route: { params },
}: ScreenProps<ShopParams | undefined>) {
  // Whoever leads here again means another tab.
  useLayoutEffect(() => {
    if (params?.selectedTab)
      runInAction(() => {
        ShipSupplyTabbar.selectedTab = params.selectedTab
      })
  }, [params])
  // Other effects end after a new one that takes its place has chosen its tab.
  useLayoutEffect(
    () => () =>
      runInAction(() => {
        ShipSupplyTabbar.selectedTab = undefined
      }),
    [],
  )
  useRefresh(SupplyCart.load, onOpen, onReturn(navigation), onSignIn)
  return <LineTabs tabs={TABS} bar={ShipSupplyTabbar} navigation={navigation} />
})
