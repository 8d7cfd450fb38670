import NetInfo from '@react-native-community/netinfo'
import * as Updates from 'expo-updates'
import { Platform } from 'react-native'

export interface UpdatePackage {
  appVersion?: string
  label?: string
  /** English and Chinese, or one text for both. */
  description?: string
  /** In bytes. */
  packageSize?: number
  isMandatory?: boolean
}

/** The update server describes each package in the free part of its manifest. */
const packageOf = (manifest: object) => (manifest as { extra?: { package?: UpdatePackage } }).extra?.package

/** New scripts and assets for the installed application. The phone refuses those that are not signed for it. */
export const updates = {
  runningPackage: () => packageOf(Updates.manifest),

  /** Packages are large, so they travel over Wi-Fi only. */
  async isReachable() {
    const { type, isConnected, isInternetReachable } = await NetInfo.fetch()
    return type === 'wifi' && Boolean(Platform.OS === 'android' ? isInternetReachable : isConnected)
  },

  async check(): Promise<UpdatePackage | undefined> {
    const { manifest } = await Updates.checkForUpdateAsync()
    return manifest && (packageOf(manifest) ?? {})
  },

  /** Ends with a restart of the application where it may. Otherwise what is new runs from its next start on. */
  async install(onProgress: (fraction: number) => void, mayRestart: () => boolean) {
    const listener = Updates.addUpdatesStateChangeListener(({ context }) =>
      onProgress(context.downloadProgress),
    )
    try {
      const { isNew } = await Updates.fetchUpdateAsync()
      if (isNew && mayRestart()) await Updates.reloadAsync()
    } finally {
      listener.remove()
    }
  },
}
