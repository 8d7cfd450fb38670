import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { lazy, useEffect, useLayoutEffect } from 'react'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import { EmptyView } from '@/components/page/EmptyView'
import { NavigationService, type ScreenProps } from '@/core/navigation/NavigationService'
import { ShipSupplyTabArray, ShipSupplyTabbar, titleMap } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { type LineTab, LineTabs } from '@/kit/page/LineTabs'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { SupplyCart } from '../cart/SupplyCart'
import SupplyHomePage from './SupplyHomePage'

export interface ShopParams {
  selectedTab?: string
}

const { homeTabSupply, RFQTabSupply, myCartTabSupply, meTabSupply } = ShipSupplyTabArray

// Until the pages of these tabs are there.
const ToRequests = observer(function ToRequests() {
  const open = () => NavigationService.navigate('ShipSupplyRFQScreen')
  return <EmptyView action={translate('SS_view_RFQ')} onAction={open} />
})
const ToOrders = observer(function ToOrders() {
  const open = () => NavigationService.navigate('MyOrderScreen')
  return <EmptyView action={translate('SS_order_My_Order')} onAction={open} />
})

const tab = (id: string, { icon, screen, badge }: Pick<LineTab, 'icon' | 'screen' | 'badge'>): LineTab => ({
  ...{ id, title: titleMap[id] ?? '', icon, screen, badge },
})

const TABS = [
  tab(homeTabSupply, { icon: images.icon.icon_store, screen: SupplyHomePage }),
  tab(RFQTabSupply, {
    icon: images.icon.icon_bunker_send,
    screen: ToRequests,
  }),
  tab(myCartTabSupply, {
    icon: images.icon.cart,
    screen: lazy(patiently(() => import('../cart/CartPage'))),
    badge: () => SupplyCart.count,
  }),
  tab(meTabSupply, { icon: images.tabBar.ic_me, screen: ToOrders }),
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
  useEffect(
    () => () =>
      runInAction(() => {
        ShipSupplyTabbar.selectedTab = undefined
      }),
    [],
  )
  useRefresh(SupplyCart.load, onOpen, onReturn(navigation), onSignIn)
  return <LineTabs tabs={TABS} bar={ShipSupplyTabbar} navigation={navigation} />
})
