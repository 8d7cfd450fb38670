import { observer } from 'mobx-react-lite'
import { lazy, Suspense, useEffect, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { afterDrawing } from '@/common/afterDrawing'
import { patiently } from '@/common/patiently'
import { AppColors } from '@/components/look/AppColors'
import { width } from '@/components/look/AppDimens'
import { OverlayHost } from '@/components/overlay/overlays'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { loadLanguageFromStorageAndServer } from '@/i18n/languagePackage'
import { GestureRoot } from '@/platform/gestureRoot'
import { launchScreen } from '@/platform/launchScreen'
import { AppNavigator } from './AppNavigator'
import { initNotification } from './notifications'
import { watchTappedNotifications } from './pushHandOff'
import { loadResources } from './startUp'

const AboveScreens = lazy(patiently(() => import('./AboveScreens')))

const AppStatusBar = observer(function AppStatusBar() {
  const isBusy = AppStatusStore.networkActivityIndicatorVisible
  return <StatusBar animated barStyle="light-content" networkActivityIndicatorVisible={isBusy} />
})

/** No screen exists before the session and the user record are there again. */
export function App() {
  const [isLoading, setIsLoading] = useState(true)
  const [isDrawn, setIsDrawn] = useState(false)

  useEffect(() => {
    void loadResources().then(() => setIsLoading(false))
    return watchTappedNotifications()
  }, [])

  // What can wait waits until the first screen is drawn.
  useEffect(() => {
    if (isLoading) return
    launchScreen.hide()
    return afterDrawing(() => {
      setIsDrawn(true)
      void initNotification()
      void loadLanguageFromStorageAndServer()
    })
  }, [isLoading])

  return (
    <GestureRoot style={styles.window}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <View style={styles.column}>
          <AppStatusBar />
          <OverlayHost>{!isLoading && <AppNavigator />}</OverlayHost>
          <Suspense>{isDrawn && <AboveScreens />}</Suspense>
        </View>
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', backgroundColor: AppColors.darkBlue },
  column: { flex: 1, width, backgroundColor: AppColors.background },
})
