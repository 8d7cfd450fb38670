import { lazy } from 'react'
import { patiently } from '@/common/patiently'
import { images } from '@/components/look/images'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { CrewingTabArray, CrewingTabbar } from '@/core/status/tabs'
import { LineTabs } from '@/kit/page/LineTabs'
import CrewingHomeScreen from './home/CrewingHomeScreen'

const TABS = [
  {
    id: CrewingTabArray.homeTabCrewing,
    title: 'lang_home',
    icon: images.icon.crewing,
    screen: CrewingHomeScreen,
  },
  {
    id: CrewingTabArray.ordersTabCrewing,
    title: 'lang_My_Orders',
    icon: images.me.buy_order,
    screen: lazy(patiently(() => import('./orders/CrewingMyOrderScreen'))),
  },
  {
    id: CrewingTabArray.meTabCrewing,
    title: 'lang_me',
    icon: images.crewing.posted_job,
    screen: lazy(patiently(() => import('./orders/MyCrewingScreen'))),
  },
]

/** The crewing business: what it offers, what the user has asked for, and what the user keeps there. */
export default function CrewingNavigator({ navigation }: Pick<ScreenProps, 'navigation'>) {
  return <LineTabs tabs={TABS} bar={CrewingTabbar} navigation={navigation} />
}
