/*
 * Keeps the data of the home tab fresh for as long as the screen is mounted. After drawing,
 * everything is asked for once; then changes of login, language, tab, focus, application state and
 * server reachability each ask again for the part they affect. All these subscriptions end
 * together on unmount.
 */
import { reaction } from 'mobx'
import { useEffect } from 'react'
import { AppState } from 'react-native'
import { afterDrawing } from '@/common/afterDrawing'
import type { BannerStore } from '@/components/banners/BannerStore'
import { DeviceEvents } from '@/core/events/Emitter'
import { LANGUAGE_CHANGE } from '@/core/events/names'
import type { ScreenNavigation } from '@/core/navigation/NavigationService'
import { UsageReporter } from '@/core/reports/UsageReporter'
import { deliveryPort } from '@/core/shop/deliveryPort'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { HomeTabArray, HomeTabbar } from '@/core/status/tabs'
import { currentUser } from '@/core/user/currentUser'
import { HomeStore } from '../HomeStore'
import { SERVICESCENTER } from '../notices'
import { HomeMyTasksStore } from '../tasks/HomeMyTasksStore'

const isInSight = () => HomeTabbar.selectedTab === HomeTabArray.homeTab

function keepFresh(navigation: ScreenNavigation, banners: BannerStore) {
  DeviceEvents.publish(SERVICESCENTER)
  UsageReporter.homeData.disableNavigationStateChange = false
  void UsageReporter.loadDataFromCache()
  void HomeStore.loadSettings()
  void HomeStore.getLanguageList()
  void banners.getBannersCarousel()
  void deliveryPort.open()

  const loadTasks = () => void HomeMyTasksStore.getMyTasksInfo()
  // Set by the first blur and never reset, so just the focus that comes with the first showing is
  // skipped.
  let wasAway = false
  const comeBack = () => {
    // Other tabs cause no request: the reaction to isInSight catches up once the home tab is
    // selected.
    if (isInSight()) loadTasks()
  }
  /** Not every phone is told of what arrives. */
  const revisit = () => {
    if (isInSight()) DeviceEvents.publish(SERVICESCENTER)
    comeBack()
  }
  const language = DeviceEvents.subscribe(LANGUAGE_CHANGE, () => {
    void banners.getBannersCarousel()
    void deliveryPort.load()
    comeBack()
  })
  const appState = AppState.addEventListener('change', (state) => {
    if (state === 'active') comeBack()
  })
  // Logging in or out reloads the tasks. Firing at once is what loads them the first time, as a
  // reaction otherwise waits for a change.
  const stops = [
    reaction(() => currentUser.isLogin, loadTasks, { fireImmediately: true }),
    reaction(() => currentUser.isLogin, deliveryPort.load),
    reaction(isInSight, revisit),
    reaction(
      () => AppStatusStore.serverReachable,
      (isBack) => {
        // The reaction runs on losing the server as well, when asking would be pointless.
        if (!isBack) return
        void banners.getBannersCarousel()
        comeBack()
      },
    ),
    navigation.addListener('blur', () => {
      wasAway = true
    }),
    // The first showing counts as one too.
    navigation.addListener('focus', () => {
      if (wasAway) revisit()
    }),
    language.remove,
    () => appState.remove(),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}

/** What shows is there from the last visit. It is asked for anew at the start, and tasks whenever the user comes back. */
export function useHomeRefresh(navigation: ScreenNavigation, banners: BannerStore) {
  useEffect(() => {
    // Does nothing until keepFresh has run, so the cleanup can call it even if the screen goes
    // before the drawing is done.
    let stop = () => {}
    const callOff = afterDrawing(() => {
      stop = keepFresh(navigation, banners)
    })
    return () => {
      callOff()
      stop()
    }
  }, [navigation, banners])
}
