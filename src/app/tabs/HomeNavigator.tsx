import { runInAction } from 'mobx'
import { observer } from 'mobx-react-lite'
import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ChatListStore } from '@/chat'
import { EventBus } from '@/core/events/Emitter'
import { EVENT_LOGIN_EXPIRED } from '@/core/events/names'
import type { ScreenProps } from '@/core/navigation/NavigationService'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import { ToolsTabPage } from '@/home'
import HomeScreenNew2 from '@/home/front/HomeScreenNew2'
import { TabBar } from './TabBar'

type TabId = (typeof HomeTabArray)[keyof typeof HomeTabArray]

const screens: Record<TabId, ComponentType<ScreenProps>> = {
  homeTab: HomeScreenNew2,
  serviceTab: lazy(() => import('@/home/service/ServiceCentreScreen')),
  notificationTab: lazy(() => import('@/chat/list/ConversationListScreen')),
  accountTab: lazy(() => import('@/mybusiness/me/MeScreen')),
}

const select = (id: string) =>
  runInAction(() => {
    HomeTabbar.selectedTab = id
  })

/** The first screen: five places at the bottom, of which the middle one opens the tools. */
export default observer(function HomeNavigator(props: ScreenProps) {
  const { navigation } = props
  const [toolsOpen, setToolsOpen] = useState(false)
  const selected = (HomeTabbar.selectedTab ?? HomeTabArray.homeTab) as TabId
  // A tab's screen is made when it is first chosen, and stays as the user left it.
  const [opened, setOpened] = useState<TabId[]>([selected])
  if (!opened.includes(selected)) setOpened([...opened, selected])

  useEffect(() => {
    void ChatListStore.loginEasemobIM()
    const expired = EventBus.subscribe(EVENT_LOGIN_EXPIRED, () => {
      navigation.popToTop()
      select(HomeTabArray.homeTab)
    })
    return () => expired.remove()
  }, [navigation])

  const choose = (id: string) => {
    setToolsOpen(false)
    select(id)
  }
  return (
    <View style={styles.screen}>
      <View style={styles.screen}>
        {opened.map((id) => {
          const Screen = screens[id]
          return (
            <View key={id} style={id === selected ? styles.screen : styles.hidden}>
              <Suspense>
                <Screen {...props} />
              </Suspense>
            </View>
          )
        })}
        <ToolsTabPage visible={toolsOpen} onClose={() => setToolsOpen(false)} />
      </View>
      <TabBar
        selected={selected}
        onSelect={choose}
        toolsOpen={toolsOpen}
        onTools={() => setToolsOpen(!toolsOpen)}
      />
    </View>
  )
})

const styles = StyleSheet.create({
  screen: { flex: 1 },
  hidden: { display: 'none' },
})
