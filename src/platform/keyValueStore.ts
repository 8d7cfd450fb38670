import AsyncStorage from '@react-native-async-storage/async-storage'

/** The phone's plain key-value store; in a browser, the page's local storage. */
export const keyValueStore = {
  get: (key: string) => AsyncStorage.getItem(key),
  set: (key: string, text: string) => AsyncStorage.setItem(key, text),
}
