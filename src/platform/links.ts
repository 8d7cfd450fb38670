import { openBrowserAsync } from 'expo-web-browser'
import { Linking, Platform } from 'react-native'

/** Hands an address (a web page, "tel:", another application) to the phone; false when nothing there takes it. */
export const openLink = (address: string) =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  )

/** Shows a web page of somebody else: with its address, and a question for each permission that it wants. */
export const openPage = (address: string) =>
  // Not every phone has such a view, and in a browser it could steer the page that opened it.
  Platform.OS === 'web' ? openLink(address) : openBrowserAsync(address).catch(() => openLink(address))

/** A browser says yes to every address, but never tells a page which applications the computer has. */
export const canOpenLink = async (address: string) =>
  Platform.OS === 'web'
    ? /^(https?|mailto|tel):/.test(address)
    : Linking.canOpenURL(address).catch(() => false)

/** The link that started the application, if one did. */
export const launchLink = () => Linking.getInitialURL().catch(() => null)

/** Hears of links that are opened while it runs, until the answer is called. */
export function onLink(follow: (link: string) => void) {
  const subscription = Linking.addEventListener('url', ({ url }) => follow(url))
  return () => subscription.remove()
}
