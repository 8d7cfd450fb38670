import { runInAction } from 'mobx'
import { contactStore } from './ContactStore'

const { Actions, State } = contactStore

test('contacts stand under their letter, also those in Chinese, and what has none comes last', async () => {
  const names = ['Bob', '沈玉兰', 'alice', '', '3 Ropes', 'Anna']
  runInAction(() => {
    State.contacts = names.map((name, id) => ({ id: String(id), name }))
  })
  await Actions.fetchContactsRequest()
  const { delData, letterData } = Actions.handleSearch()
  expect(letterData).toEqual(['A', 'B', 'S', '#'])
  expect(delData[0]?.data.map(({ name }) => name)).toEqual(['alice', 'Anna'])
  // The template stays empty.
  expect(State.dataArray.every(({ data }) => data.length === 0)).toBe(true)
  expect(Actions.fetchContacts('AN', 1).map(({ name }) => name)).toEqual(['Anna'])
})
