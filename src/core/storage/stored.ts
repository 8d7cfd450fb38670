import { keyValueStore } from '@/platform/keyValueStore'

interface TextStore {
  get(key: string): Promise<string | null>
  set(key: string, text: string): Promise<void>
}

/** The value of a key, or nothing when it is missing or unreadable. Never fails. */
export async function loadValue<Value>(key: string, store: TextStore = keyValueStore) {
  try {
    const text = await store.get(key)
    return text === null ? undefined : (JSON.parse(text) as Value)
  } catch {
    return undefined
  }
}

/** The largest that the phone keeps of what servers tell again. */
export const CHAT_LIST = 'DozadaDEMessagesList'

/** Answers whether it is kept: a phone can be full. Callers mostly do not wait for that, so it never fails. */
export async function saveValue(key: string, value: unknown, store: TextStore = keyValueStore) {
  try {
    const text = JSON.stringify(value ?? null)
    await store.set(key, text).catch(async () => {
      // What only the phone has, as a draft, goes first.
      await keyValueStore.set(CHAT_LIST, 'null')
      await store.set(key, text)
    })
    return true
  } catch {
    // The value in memory stays right; the next save writes it again.
    return false
  }
}
