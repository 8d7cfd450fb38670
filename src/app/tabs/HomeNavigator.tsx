import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ComponentType, Suspense, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { SafeAreaInsetsContext, useSafeAreaInsets } from 'react-native-safe-area-context'
import { lazily } from '@/common/lazily'
import { Overlay } from '@/components/overlay/overlays'
import { Boundary } from '@/components/page/Boundary'
import { EmptyView } from '@/components/page/EmptyView'
import { DeviceEvents, EventBus } from '@/core/events/Emitter'
import { EVENT_LOGIN_EXPIRED } from '@/core/events/names'
import { useFetchAhead } from '@/core/navigation/fetchAhead'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import HomeScreenNew2 from '@/home/front/HomeScreenNew2'
import { SCROLL_TO_TOP, SHOW_TO_TOP } from '@/home/notices'
import { translate } from '@/i18n/translate'
import { KeptPages } from '@/kit/lists/KeptPages'
import { TabBar } from './TabBar'

/**
 * What most screens are made of. A module runs when it is first asked for, which would otherwise be between the first
 * press and its screen.
 */
const PIECES = [
  () => import('@shopify/flash-list'),
  () => import('react-native-gesture-handler'),
  () => import('@/components/header/HeaderBar'),
  () => import('@/components/page/EmptyView'),
  () => import('@/components/overlay/Sheet'),
]

type TabId = (typeof HomeTabArray)[keyof typeof HomeTabArray]

const ServiceCentre = lazily(() => import('@/home/service/ServiceCentreScreen'))
const Messages = lazily(() => import('@/chat/list/ConversationListScreen'))
const Me = lazily(() => import('@/mybusiness/me/MeScreen'))
const ToolsTabPage = lazily(() => import('@/home/tools/ToolsTabPage'))

const screens: Record<TabId, ComponentType<ScreenProps>> = {
  homeTab: HomeScreenNew2,
  serviceTab: ServiceCentre,
  notificationTab: Messages,
  accountTab: Me,
}

const tabs = Object.values(HomeTabArray)

const select = (id: string) =>
  runInAction(() => {
    HomeTabbar.selectedTab = id
  })

const renderFailed = (retry: () => void) => (
  <View style={styles.screen} testID="broken-tab">
    <EmptyView failed action={translate('refresh')} onAction={retry} />
  </View>
)

/** The first screen: five places at the bottom, of which the middle one opens the tools. */
export default observer(function HomeNavigator(props: ScreenProps) {
  const { navigation } = props
  const [toolsOpen, setToolsOpen] = useState(false)
  const [showToTopButton, setShowToTopButton] = useState(false)
  const insets = useSafeAreaInsets()
  const selected = (HomeTabbar.selectedTab ?? HomeTabArray.homeTab) as TabId

  useFetchAhead(() => [...PIECES, Messages.fetch, Me.fetch, ToolsTabPage.fetch, ServiceCentre.fetch])

  useEffect(() => {
    const expired = EventBus.subscribe(EVENT_LOGIN_EXPIRED, () => {
      navigation.navigate('Home')
      select(HomeTabArray.homeTab)
    })
    return expired.remove
  }, [navigation])

  useEffect(() => DeviceEvents.subscribe(SHOW_TO_TOP, setShowToTopButton).remove, [])

  const choose = (id: string) => {
    if (id === selected && id === HomeTabArray.homeTab) DeviceEvents.publish(SCROLL_TO_TOP)
    select(id)
  }
  const closeTools = () => setToolsOpen(false)
  return (
    <View style={styles.screen}>
      {/* The tab bar clears the bottom of the phone for all of them. */}
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>
        <KeptPages
          count={tabs.length}
          selected={tabs.indexOf(selected)}
          render={(index) => {
            const Screen = screens[tabs[index] ?? selected]
            return (
              <Boundary renderFailed={renderFailed}>
                <Suspense>
                  <Screen {...props} />
                </Suspense>
              </Boundary>
            )
          }}
        />
      </SafeAreaInsetsContext>
      <TabBar
        selected={selected}
        showToTopButton={showToTopButton}
        onSelect={choose}
        toolsOpen={toolsOpen}
        onTools={() => setToolsOpen(true)}
      />
      <Overlay visible={toolsOpen} onClose={closeTools}>
        <Suspense>
          <ToolsTabPage close={closeTools} />
        </Suspense>
      </Overlay>
    </View>
  )
})

const styles = StyleSheet.create({ screen: { flex: 1 } })
