/*
 * Runs the port picker stores against a port service that makeTrouble can slow down or make fail.
 * The picker tests open a store, wait with when until its sections have come, then type or select
 * and read the names shown. The histories and the lists by letter are tested on the stores
 * directly. Language, user and loaded lists outlive a test, so the tests put back what they change
 * or rely on a change to empty the lists.
 */
import { makeTrouble } from '@services/trouble'
import { when } from 'mobx'
import { fillPort, type Port } from '@/core/api/ports'
import { CHINESE, ENGLISH, setLanguage } from '@/core/language/language'
import { currentUser } from '@/core/user/currentUser'
import { forgetUserData } from '@/core/user/userData'
import { SelectPortStore } from '../named/SelectPortStore'
import { CommonSelectPortStore, STORAGE_KEY_TOOLS_HISTORICAL_PORTS as HISTORY } from './CommonSelectPortStore'
import {
  PopularPortTypeBunker,
  PopularPortTypeMS,
  PopularPortTypeNone,
  PopularPortTypeShipSupply,
} from './ports'

const port = (name: string, nameZh?: string) => fillPort({ id: name, name, nameZh })
const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time))

async function openPicker(type: 0 | 1 | 2 | 3) {
  const store = new CommonSelectPortStore()
  store.showOrCloseDialog(true, type)
  await when(() => store.filteredSections.length > 0)
  return store
}
const shown = (store: CommonSelectPortStore) =>
  store.filteredSections.flatMap(({ data }) => data.map(({ name }) => name))
/**
 * searchKey takes the typed text only with the answer, even a failed one, so the names read after
 * it belong to this search.
 */
async function search(store: CommonSelectPortStore, text: string) {
  store.onValueChange(text)
  await when(() => store.searchKey === text)
  return shown(store)
}

// Going back from Chinese also empties the lists that loadPortList keeps, so a later test asks the
// service anew.
afterEach(() => setLanguage(ENGLISH))

test('two letters put the port first; one letter changes nothing, but one Chinese character does', async () => {
  const store = await openPicker(PopularPortTypeBunker)
  const all = shown(store)
  expect(all.length).toBeGreaterThan(1500)
  store.onValueChange('s')
  expect((await search(store, 'ro'))[0]).toBe('Rotterdam')
  expect(store.indexArray).toEqual([])
  expect(await search(store, '上')).toEqual(['Shanghai'])
  expect((await search(store, 'shangh'))[0]).toBe('Shanghai')
  // Clearing the text waits for no request: the whole list is back in the same step.
  store.onValueChange('')
  expect(shown(store)).toEqual(all)
  expect(store.hotData[0]?.name).toBe('Singapore')
  expect(store.indexArray.slice(0, 2)).toEqual([{ key: '#' }, { key: 'A' }])
})

test('a picker of its own leaves out ports, and hears what is selected once a list has come', async () => {
  const told: string[] = []
  const store = new CommonSelectPortStore({
    handleDataNew: (ports) => ports.filter(({ name }) => name !== 'Singapore'),
    handleSelectedHotData: ({ name }) => told.push(`popular ${name}`),
    handleSelectedData: ({ name }, sections) => told.push(`${name} ${sections.length > 0}`),
  })
  // The port is selected before any list is there. Both callbacks come later, in an order that is
  // left open, hence the sort below.
  store.setSelectItem(port('Busan'))
  store.showOrCloseDialog(true, PopularPortTypeBunker)
  await when(() => store.filteredSections.length > 0)
  expect([...shown(store), ...store.hotData.map(({ name }) => name)]).not.toContain('Singapore')
  expect(told.sort()).toEqual(['Busan true', 'popular Busan'])
})

test('a late answer replaces neither newer results nor the whole list', async () => {
  const store = await openPicker(PopularPortTypeNone)
  expect(store.indexArray[0]).toEqual({ key: 'A' })
  makeTrouble('common-search', { delay: 60, times: 1 })
  store.onValueChange('rotterdam')
  await search(store, 'singapore')
  makeTrouble('common-search', { delay: 60, times: 1 })
  store.onValueChange('busan')
  store.onValueChange('')
  // Longer than the delay of 60 ms, so a late answer has had time to arrive before the checks.
  await pause(100)
  expect(store.searchKey).toBe('')
  expect(shown(store).length).toBeGreaterThan(1500)
})

test('a search that fails is no empty result, and can be tried again', async () => {
  const store = await openPicker(PopularPortTypeMS)
  // One failure only, so retry, which repeats the same text, gets through.
  makeTrouble('common-search', { status: 500, times: 1 })
  expect(await search(store, 'busan')).toEqual([])
  expect(store.hasFailed).toBe(true)
  store.retry()
  await when(() => !store.hasFailed)
  expect(shown(store)).toEqual(['Busan'])
})

test('popular ports that fail to load leave none of another business', async () => {
  const store = await openPicker(PopularPortTypeBunker)
  await when(() => store.hotData.length > 0)
  makeTrouble('common-search', { status: 500 })
  store.showOrCloseDialog(true, PopularPortTypeShipSupply)
  // hotData may be empty before the failing answer comes, so waiting for that would prove little.
  // The pause lets the answer arrive.
  await pause(20)
  expect(store.hotData).toEqual([])
})

test('each caller has a history of five, for each user', async () => {
  currentUser.signIn({ userId: '1' })
  const store = new CommonSelectPortStore()
  const names = () => store.historicalPorts.map(({ name }) => name)
  await store.initHistoricalPorts(HISTORY)
  // After A to E the history is E, D, C, B, A. B is in it already and keeps its place; F goes to
  // the front, and A drops out as the sixth.
  for (const name of ['A', 'B', 'C', 'D', 'E', 'B', 'F']) store.saveToStorageIfNeed(port(name))
  expect(names()).toEqual(['F', 'E', 'D', 'C', 'B'])
  await store.initHistoricalPorts('another')
  expect(names()).toEqual([])
  await store.initHistoricalPorts(HISTORY)
  expect(names()).toHaveLength(5)
  forgetUserData()
  expect(names()).toEqual([])
  currentUser.signIn({ userId: '2' })
  await store.initHistoricalPorts(HISTORY)
  expect(names()).toEqual([])
  currentUser.signOut()
})

// In English the name decides: apapa goes under A despite its small letter, and 1 Shanghai
// Terminal has no letter to stand under. In Chinese 锡尼什 is read xi, so Sines moves to X, while
// apapa without a Chinese name stays under A. The port with an empty name is left out in both.
test.each([
  [ENGLISH, { A: ['apapa'], S: ['Sines'] }],
  [CHINESE, { A: ['apapa'], S: ['Shanghai'], X: ['Sines'] }],
])('ports in %s stand under a letter, or nowhere', (language, expected) => {
  setLanguage(language)
  const ports = [port('Sines', '锡尼什'), port('apapa'), port('1 Shanghai Terminal'), port('', '上海')]
  if (language === CHINESE) ports.push(port('Shanghai', '上海'))
  const sections = SelectPortStore.loadPortInfos(ports)
  expect(
    Object.fromEntries(sections.map(({ title, portList }) => [title, portList.map(({ name }) => name)])),
  ).toEqual(expected)
})

test('the port lists load once for a language, and a failed one is asked for again', async () => {
  makeTrouble('common-search', { status: 500, times: 1 })
  expect(await SelectPortStore.getAllPopularPorts()).toBe(false)
  expect(await SelectPortStore.getAllPopularPorts()).toBe(true)
  // Requests fail from here on, so true can only come from the list already loaded. The change to
  // Chinese drops that list, and the next call fails.
  makeTrouble('common-search', { status: 500 })
  expect(await SelectPortStore.getAllPopularPorts()).toBe(true)
  expect(SelectPortStore.checkedList[0]).toMatchObject<Partial<Port>>({ display: 'Singapore' })
  setLanguage(CHINESE)
  expect(await SelectPortStore.getAllPopularPorts()).toBe(false)
})
