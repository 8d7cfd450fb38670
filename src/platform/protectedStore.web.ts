import { keyValueStore } from './keyValueStore'

/** A browser has no key chain: the session lives where the page keeps everything else. */
export const protectedStore = keyValueStore
