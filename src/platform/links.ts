import { Linking, Platform } from 'react-native'

/** Hands an address (a web page, "tel:", another application) to the phone; false when nothing there takes it. */
export const openLink = (address: string) =>
  Linking.openURL(address).then(
    () => true,
    () => false,
  )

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
