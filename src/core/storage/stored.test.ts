import { keyValueStore } from '@/platform/keyValueStore'
import { CHAT_LIST, loadValue, saveValue } from './stored'

const MOST = 10_000

test('what the user writes is kept, also where the list of chats has left no room', async () => {
  await saveValue(CHAT_LIST, 'x'.repeat(MOST - 100))
  const { get, set } = keyValueStore
  jest.spyOn(keyValueStore, 'set').mockImplementation(async (key, text) => {
    const list = key === CHAT_LIST ? null : await get(CHAT_LIST)
    if ((list ?? '').length + text.length > MOST) throw new Error('The store is full')
    await set(key, text)
  })
  const draft = 'We take it.'.repeat(20)
  expect(await saveValue('Draft', draft)).toBe(true)
  expect(await loadValue('Draft')).toBe(draft)
})
