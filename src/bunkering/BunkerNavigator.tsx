import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { lazy, useLayoutEffect } from 'react'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import { newNumbers } from '@/core/api/newNumbers'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { Role, RoleType, roleTypeInLine } from '@/core/roles/roles'
import { BunkerTabArray, BunkerTabbar } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { LineTabs } from '@/kit/page/LineTabs'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { buyOrders, tabOf } from './orders/OrdersStore'
import BunkeringPrices from './prices/BunkeringPrices'
import type { NavigatorParams } from './routes'

const forAll = [
  {
    id: BunkerTabArray.homeTabBunker,
    title: 'BU_prices',
    icon: images.icon.icon_valuation(),
    screen: BunkeringPrices,
  },
  {
    id: BunkerTabArray.buyTabBunker,
    title: 'BU_buy_order',
    icon: images.me.buy_order,
    screen: lazy(patiently(() => import('./orders/BunkerBuyOrdersScreen'))),
    badge: () => newNumbers.buyOrderNum,
  },
]

const forSellers = [
  ...forAll,
  {
    id: BunkerTabArray.sellTabBunker,
    title: 'BU_sell_order',
    icon: images.me.sell_order,
    screen: lazy(patiently(() => import('./orders/BunkerSellOrdersScreen'))),
    badge: () => newNumbers.sellOrderNum,
  },
]

/** The bunkering business: prices, and what came of the enquiries. */
export default observer(function BunkerNavigator({
  navigation,
  route: { params },
}: ScreenProps<NavigatorParams | undefined>) {
  useLayoutEffect(() => {
    if (!params?.currentTab) return
    buyOrders.show(tabOf(params.currentTab))
    runInAction(() => {
      BunkerTabbar.selectedTab = BunkerTabArray.buyTabBunker
    })
  }, [params])
  const sells = roleTypeInLine(currentUser.userInformation, Role.Bunkering) === RoleType.Seller
  useRefresh(newNumbers.getNewNumber, onOpen, onReturn(navigation), onSignIn)
  return <LineTabs tabs={sells ? forSellers : forAll} bar={BunkerTabbar} navigation={navigation} />
})
