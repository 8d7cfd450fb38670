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

const unfollowed: string[] = []
let follower: ((link: string) => void) | undefined

const tell = (link: string) => (follower ? follower(link) : unfollowed.push(link))

/**
 * For the start of the application: the phone tells of each link once, and what follows them comes with the first screen.
 * The link that has started it is the first.
 */
export async function hearLinks() {
  const launching = Linking.getInitialURL().catch(() => null)
  Linking.addEventListener('url', ({ url }) => void launching.then(() => tell(url)))
  const link = await launching
  if (link) tell(link)
}

/** Tells of all links since the start, and of those to come, until the answer is called. */
export function onLink(follow: (link: string) => void) {
  follower = follow
  for (const link of unfollowed.splice(0)) follow(link)
  return () => {
    follower = undefined
  }
}
