import * as SecureStore from 'expo-secure-store'

/** The phone's key chain, for what must not lie in the clear. */
export const protectedStore = {
  get: (key: string) => SecureStore.getItemAsync(key),
  set: (key: string, text: string) => SecureStore.setItemAsync(key, text),
}
