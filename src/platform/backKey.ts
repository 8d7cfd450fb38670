import { BackHandler } from 'react-native'

/** Android's back key, in a browser Escape. The newest listener is asked first; true keeps the key from the rest. */
export function onBackKey(listener: () => boolean) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener)
  return () => subscription.remove()
}
