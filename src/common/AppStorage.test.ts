/*
 * Checks the search history of AppStorage, both the list changed in place and the stored copy.
 */
import { AppStorage } from './AppStorage'

const KEY = 'searches'
/**
 * Keeps at most three entries and tells them apart by their text.
 */
const remember = (list: { text?: string }[], text?: string) =>
  AppStorage.saveHistoryData(list, { text }, 'text', KEY, 3)

test('a history keeps the newest words, each once', async () => {
  const list: { text?: string }[] = []
  // The second 'oil' moves to the front, undefined adds nothing, and 'tea' pushes out 'rope', by
  // then the oldest.
  for (const word of ['oil', 'rope', 'paint', 'oil', undefined, 'tea']) remember(list, word)
  expect(list.map(({ text }) => text)).toEqual(['tea', 'oil', 'paint'])
  expect(await AppStorage.loadHistoryData(KEY)).toEqual(list)
  expect(await AppStorage.loadHistoryData('another')).toEqual([])
})
