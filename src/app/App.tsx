import { observer } from 'mobx-react-lite'
import { useEffect, useState } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { MenuProvider } from 'react-native-popup-menu'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { FeedbackLayer } from '@/components/feedback/FeedbackLayer'
import { AppColors } from '@/components/look/AppColors'
import { width } from '@/components/look/AppDimens'
import { ImageBrowserModal } from '@/components/media/ImageBrowserModal'
import { OverlayHost } from '@/components/overlay/overlays'
import { AppStatusStore } from '@/core/status/AppStatusStore'
import { loadLanguageFromStorageAndServer } from '@/i18n/languagePackage'
import { launchScreen } from '@/platform/launchScreen'
import { AppNavigator } from './AppNavigator'
import { watchTappedNotifications } from './pushHandOff'
import { withRootStores } from './rootStores'
import { loadResources } from './startUp'

const AppStatusBar = observer(function AppStatusBar() {
  const isBusy = AppStatusStore.networkActivityIndicatorVisible
  return <StatusBar animated barStyle="light-content" networkActivityIndicatorVisible={isBusy} />
})

/** No screen exists before the session and the user record are there again. */
export const App = withRootStores(function App() {
  const [isLoading, setIsLoading] = useState(true)

  useEffect(() => {
    void loadResources().then(() => {
      setIsLoading(false)
      launchScreen.hide()
      void loadLanguageFromStorageAndServer()
    })
    return watchTappedNotifications()
  }, [])

  return (
    <GestureHandlerRootView style={styles.window}>
      <SafeAreaProvider>
        <View style={styles.column}>
          <MenuProvider>
            <AppStatusBar />
            <OverlayHost>{!isLoading && <AppNavigator />}</OverlayHost>
            <ImageBrowserModal />
            <FeedbackLayer />
          </MenuProvider>
        </View>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  )
})

const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', backgroundColor: AppColors.darkBlue },
  column: { flex: 1, width, backgroundColor: AppColors.background },
})
