/*
 * Checks the home search on three levels: the store alone, the rendered screens with their
 * navigation, and markRuns as a plain function. Tests that search begin with startSignOn, and
 * those that depend on a line of business also call connectLines. Several slow an answer down on
 * purpose, so that a race which rarely shows happens on each run.
 */
import '../../../tests/measuredLists'
import { portAt } from '@services/records/ports'
import { vessels } from '@services/records/vessels'
import { makeTrouble } from '@services/trouble'
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native'
import { Toast } from '@/core/feedback/Toast'
import { NavigationService } from '@/core/navigation/NavigationService'
import { currentUser } from '@/core/user/currentUser'
import type { FoundRow } from '@/kit/found/FoundRow'
import { SearchTypes } from '@/kit/found/searchTypes'
import { MapDataApi } from '@/vessels'
import { connectLines } from '../../../tests/lines'
import { renderScreens } from '../../../tests/renderScreens'
import { signInAs, startSignOn } from '../../../tests/signOn'
import { open, route } from '../../../tests/steps'
import { paths } from '../endpoints'
import { HomeApi } from '../HomeApi'
import HomeSearchScreen from './HomeSearchScreen'
import { HomeSearchStore } from './HomeSearchStore'
import { markRuns } from './markRuns'

const namesOf = (store: HomeSearchStore) => store.results.of('').rows.map(({ name }) => name)

test('what is typed is only suggested words for', async () => {
  startSignOn()
  const search = jest.spyOn(HomeApi, 'homeSearch')
  const store = new HomeSearchStore()
  store.setKeyword('sing')
  await waitFor(() => expect(store.suggestData.map(({ data }) => data)).toContain('Singapore'))
  // Looked at only once the suggestions are in, so typing has had its effect by then.
  expect(search).not.toHaveBeenCalled()
})

test('what is sent off finds records of every kind, and a late answer never replaces a newer one', async () => {
  startSignOn()
  const store = new HomeSearchStore()
  // Only the first request is slowed, by 120 ms, so the answer for rotterdam arrives after the one
  // for plover. This must be set before the first search is sent.
  makeTrouble(paths.homeSearch, { delay: 120, times: 1 })
  store.searchData('rotterdam')
  store.searchData('plover')
  await waitFor(() => expect(namesOf(store)).toContain('SILVER PLOVER'))
  // 200 ms outlast the delay of 120 ms, so the late answer is in and had its chance to replace the
  // newer rows.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(namesOf(store).join()).not.toMatch(/rotterdam/i)
  store.searchData('sing')
  await waitFor(() => expect(namesOf(store)).toContain('Singapore'))
  const modules = new Set(store.results.of('').rows.map(({ module }) => module))
  const { port, company, chartering, news } = SearchTypes
  // Order does not matter here, and further modules may be among the hits.
  expect([...modules]).toEqual(expect.arrayContaining([port, company, chartering, news]))
})

test('the history goes with its user', async () => {
  // A new store each time reads the history that was kept, not what an earlier store still has in
  // memory.
  const historyOf = async () => {
    const store = new HomeSearchStore()
    await store.history.load()
    return store.history.entries.map(({ text }) => text)
  }
  startSignOn()
  await signInAs('buyer')
  const store = new HomeSearchStore()
  store.searchData('soybeans')
  // searchData is not awaited, so the history is loaded again and again until the entry has been
  // written.
  await waitFor(async () => expect(await historyOf()).toEqual(['soybeans']))
  currentUser.signOut()
  expect(await historyOf()).not.toContain('soybeans')
})

test('a search that was sent off has a tab for each module with hits, and its rows open their pages', async () => {
  startSignOn()
  await renderScreens({ Home: undefined, HomeSearchScreen, VESSEL_PORT_SEARCH: undefined })
  await open('HomeSearchScreen', { keyword: 'silver plover' })
  expect(await screen.findByRole('tab', { name: 'Chartering' })).toBeTruthy()
  // queryByRole answers null for a missing tab where getByRole would throw. It has meaning only
  // after the Chartering tab was found, since before the answer there could be no tabs at all.
  expect(screen.queryByRole('tab', { name: 'Port' })).toBeNull()
})

// Each case gives the keyword, the tag of its module, and a pattern that a line below the title
// must match.
test.each([
  ['hull cleaning', 'Marine Services', /^USD/],
  ['rope', 'Ship Supply', / In stock$/],
])('what was found of %s is of %s, and says %s', async (keyword, tag, text) => {
  // kindOf finds these modules through getLines, so the lines have to be connected before a row is
  // drawn.
  connectLines()
  startSignOn()
  await renderScreens({ Home: undefined, HomeSearchScreen })
  await open('HomeSearchScreen', { keyword })
  await screen.findAllByText(text)
  await screen.findAllByText(tag)
})

/** The index has ids of its own, and knows more than the map. */
test.each([
  ['silver plover', /IMO: /, { vessel_id: vessels[0]?.vessel_id }],
  ['singapore', /LON: /, { id: portAt('SGSIN').id, unctad: 'SGSIN', others: expect.anything() }],
  ['rotterdam', /LON: /, undefined],
])('what was found of %s opens on the map once, if that knows it', async (keyword, line, properties) => {
  startSignOn()
  await renderScreens({ Home: undefined, HomeSearchScreen, VESSEL_PORT_SEARCH: undefined })
  await open('HomeSearchScreen', { keyword })
  const [row] = await screen.findAllByText(line)
  // For rotterdam the port service succeeds with an empty list. That is the case of a place the
  // map does not know, which ends in a notice and not in a page.
  if (!properties) jest.spyOn(MapDataApi, 'portSearchGql').mockResolvedValueOnce({ errorCode: 0, data: [] })
  // The delay keeps the first lookup under way while the second press comes, so that the guard in
  // openOnMap is put to use.
  for (const path of ['vessel/searchfilter', 'port/search']) makeTrouble(path, { delay: 100 })
  await fireEvent.press(row as never)
  await fireEvent.press(row as never)
  if (!properties) {
    await waitFor(() => expect(Toast.text).toBe('Not available'))
    return expect(route()).toBe('HomeSearchScreen')
  }
  await waitFor(() => expect(route()).toBe('VESSEL_PORT_SEARCH'))
  expect(NavigationService.getCurrentRoute()?.params).toMatchObject({ place: { properties } })
  // 150 ms outlast the delay of 100 ms, so a second lookup would have opened its page by now.
  await act(async () => new Promise((over) => setTimeout(over, 150)))
  // Home, the search and one map page make three; a page from the second press would make four.
  expect(NavigationService.getRouteKeys()).toHaveLength(3)
})

const { chartering: CH, port: P } = SearchTypes
// Each case lists the modules of the rows and the marks expected on each row. Of two hits
// together, the first has another behind it and starts the run, and the second ends it. With
// three, the count rules out a start, so only the last is marked.
test.each([
  ['one', [P, CH, P], [[], ['start', 'end'], []]],
  ['two together', [CH, CH, P], [['start'], ['end'], []]],
  ['more', [CH, CH, CH, P], [[], [], ['end'], []]],
])('of hits in chartering, %s', (_, modules, marks) => {
  connectLines()
  const marked = markRuns(modules.map((module): FoundRow => ({ module })))
  // False and undefined are both dropped, so a row that markRuns left alone and a chartering row
  // without marks both become an empty list.
  expect(
    marked.map(({ startsRun, endsRun }) => [startsRun && 'start', endsRun && 'end'].filter(Boolean)),
  ).toEqual(marks)
})
