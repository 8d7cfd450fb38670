import * as SplashScreen from 'expo-splash-screen'

/** The picture that covers the application while it starts. */
export const launchScreen = {
  keep: () => void SplashScreen.preventAutoHideAsync(),
  hide: () => SplashScreen.hide(),
}
