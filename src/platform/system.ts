import { BackHandler, Linking, Platform } from 'react-native'

export const isIOS = Platform.OS === 'ios'
export const isAndroid = Platform.OS === 'android'

/** On Android alone: an iPhone lets no application close itself. */
export const closeApplication = () => BackHandler.exitApp()

/** Opens the application's own page in the system settings, where a refused permission can be given. */
export const openSettings = () => Linking.openSettings()
