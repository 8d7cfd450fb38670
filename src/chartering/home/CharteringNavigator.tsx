import { reaction, runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { createContext, lazy, use, useLayoutEffect } from 'react'
import { isVerify, UserStore } from '@/account'
import { ChatListStore, ConversationList, NotificationStore } from '@/chat'
import { patiently } from '@/common/patiently'
import { VesselType } from '@/common/VesselTypes'
import { images } from '@/components/look/images'
import { openChoice } from '@/components/overlay/openChoice'
import { AnalyticsModuleName, logScreenView, logTapButtonEvent } from '@/core/analytics/analytics'
import type { ScreenNavigation, ScreenProps } from '@/core/navigation/NavigationService'
import { CharteringTabArray, CharteringTabbar } from '@/core/status/tabs'
import { translate } from '@/i18n/translate'
import { LineTabs } from '@/kit/page/LineTabs'
import { onOpen, onReturn, onSignIn, useRefresh } from '@/kit/page/useRefresh'
import { CharteringMeStore } from '../common/CharteringMeStore'
import CharteringHomePage from './CharteringHomePage'
import { charteringNews } from './charteringNews'

export interface CharteringParams {
  /** A `CharteringTabArray`. */
  selectedTab?: string
  /** A vessel of the fleet, whose cargoes the found tab shows. */
  defaultVesselId?: string
}

interface TabProps {
  navigation: ScreenNavigation
}

const MyFoundPage = lazy(patiently(() => import('../found/MyFoundPage')))
const Vessel = createContext<string | undefined>(undefined)

const FoundTab = ({ navigation }: TabProps) => (
  <MyFoundPage navigation={navigation} defaultVesselId={use(Vessel)} />
)

const MessagesTab = ({ navigation }: TabProps) => (
  <ConversationList navigation={navigation} route={{ params: { showLeftBtn: true } }} />
)

const { homeTab, foundTab, messageTab, meTab } = CharteringTabArray

const TABS = [
  {
    id: homeTab,
    title: 'CH_homobile_me_title',
    icon: images.chartering.tab_home(),
    screen: CharteringHomePage,
  },
  { id: foundTab, title: 'CH_match', icon: images.chartering.tab_match, screen: FoundTab },
  {
    id: messageTab,
    title: 'HM_message',
    icon: images.tabBar.ic_notification,
    screen: MessagesTab,
    badge: () => ChatListStore.unreadCount + NotificationStore.unreadTotal,
  },
  {
    id: meTab,
    title: 'lang_me',
    icon: images.tabBar.ic_me,
    screen: lazy(patiently(() => import('./CharteringMePage'))),
    badge: () => charteringNews.all,
  },
]

async function post(navigation: ScreenNavigation) {
  const { post_cargo_tab1: cargo, post_cargo_tab2: vessel } = images.chartering
  const options = ['CH_post_cargo', 'CH_post_vessel', 'lang_Cancelled'].map(translate)
  const chosen = await openChoice({ options, icons: [cargo, vessel], cancel: 2 })
  if (chosen === 0) navigation.navigate('MatchedVesselsScreen', { vesselType: VesselType.DRY_BULK })
  if (chosen === 1) navigation.navigate('PostVesselScreen')
}

const count = (tab?: string) => {
  // The platform may have verified the account since.
  if (tab === meTab && UserStore.isLogin && !isVerify()) void UserStore.getUserInformation()
  if (tab === homeTab) void logScreenView('CharteringHomePage', 'CharteringHomePage')
  if (tab === foundTab)
    void logTapButtonEvent({
      buttonName: 'Chartering Found',
      screenClass: 'CharteringNavigator',
      moduleName: AnalyticsModuleName.CHARTERING,
    })
}

/** The chartering business: its market, what fits the user's cargoes and vessels, and the own deals. */
export default observer(function CharteringNavigator({
  navigation,
  route,
}: ScreenProps<CharteringParams | undefined>) {
  const { params } = route
  // Whoever leads here again means another tab, or another vessel.
  useLayoutEffect(() => {
    if (params?.selectedTab)
      runInAction(() => {
        CharteringTabbar.selectedTab = params.selectedTab
      })
  }, [params])
  // Other effects end after a new one that takes its place has chosen its tab.
  useLayoutEffect(() => {
    const stop = reaction(() => CharteringTabbar.selectedTab, count)
    return () => {
      stop()
      CharteringMeStore.resetPage()
      runInAction(() => {
        CharteringTabbar.selectedTab = undefined
      })
    }
  }, [])
  useRefresh(charteringNews.load, onOpen, onReturn(navigation), onSignIn)
  return (
    <Vessel value={params?.defaultVesselId}>
      <LineTabs
        tabs={TABS}
        bar={CharteringTabbar}
        navigation={navigation}
        action={{
          title: 'CH_post_tab',
          icon: images.chartering.tab_add_default(),
          onPress: () => void post(navigation),
        }}
      />
    </Vessel>
  )
})
