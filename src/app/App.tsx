/*
 * Draws the frame of the application and holds the screens back until loadResources has resolved.
 * One flag, isLoading, then lets in the navigator and the lazily loaded BesideScreens, and an
 * effect takes the launch screen away.
 */
import { observer } from 'mobx-react-lite'
import { lazy, Suspense, useEffect, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context'
import { whenDrawn } from '@/common/afterDrawing'
import { patiently } from '@/common/patiently'
import { AppColors } from '@/components/look/AppColors'
import { width } from '@/components/look/AppDimens'
import { OverlayHost } from '@/components/overlay/overlays'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { GestureRoot } from '@/platform/gestureRoot'
import { launchScreen } from '@/platform/launchScreen'
import { AppNavigator } from './AppNavigator'
import { loadResources } from './startUp'

// What can wait waits until the first screen is drawn.
const BesideScreens = lazy(whenDrawn(patiently(() => import('./BesideScreens'))))

/**
 * Only this small component observes the store, so a change of the network indicator draws the
 * status bar again and not the whole tree.
 */
const AppStatusBar = observer(function AppStatusBar() {
  const isBusy = AppStatusStore.networkActivityIndicatorVisible
  return <StatusBar animated barStyle="light-content" networkActivityIndicatorVisible={isBusy} />
})

/** No screen exists before the session and the user record are there again. */
export function App() {
  const [isLoading, setIsLoading] = useState(true)

  useEffect(() => {
    // Nothing catches a rejection here: loadResources has to resolve even when one of its steps
    // fails, or the flag stays true and the launch screen is never hidden.
    void loadResources().then(() => setIsLoading(false))
  }, [])

  // Effects run after the commit, so the navigator is already in the tree when the launch screen
  // goes.
  useEffect(() => {
    if (!isLoading) launchScreen.hide()
  }, [isLoading])

  return (
    <GestureRoot style={styles.window}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.middle}>
        <View style={styles.column}>
          <AppStatusBar />
          <OverlayHost>{!isLoading && <AppNavigator />}</OverlayHost>
          <Suspense>{!isLoading && <BesideScreens />}</Suspense>
        </View>
      </SafeAreaProvider>
    </GestureRoot>
  )
}

const styles = StyleSheet.create({
  window: { flex: 1, backgroundColor: AppColors.darkBlue },
  middle: { alignItems: 'center' },
  // A phone that is folded has a narrower window than the one it started with.
  column: { flex: 1, width: '100%', maxWidth: width, backgroundColor: AppColors.background },
})
