/*
 * Runs filters against the test lines and checks both the sections they offer and the rows that a
 * HomeList then loads. Each test opens a ListFilter, chooses in it as a user would, and confirms,
 * which puts the selection in the shared store. The list must be opened after that, and closed at
 * the end of the test.
 */
import { makeTrouble } from '@services/trouble'
import { waitFor } from '@testing-library/react-native'
import type { FilterSection } from '@/core/api/lists'
import { connectLines } from '../../../../tests/lines'
import { startSignOn } from '../../../../tests/signOn'
import { HomeList } from '../HomeList'
import { listTypeConfig } from '../listTypes'
import { ListFilter } from './ListFilter'

const { BUNKERING_SELLING, SHIP_SUPPLY_PRODUCT, CHARTERING_VESSEL } = listTypeConfig.id

beforeAll(connectLines)
beforeEach(startSignOn)

const titles = ({ sections }: ListFilter) => sections.map(({ displayTitle }) => displayTitle)
/**
 * The cast hides that find() may give undefined, so a caller that waits for a section still needs
 * "?.".
 */
const sectionOf = ({ sections }: ListFilter, title: string) =>
  sections.find(({ displayTitle }) => displayTitle === title) as FilterSection

async function openFilter(id: number) {
  const filter = new ListFilter({ id })
  await filter.load()
  return filter
}

/** As the chips do it. */
function press(filter: ListFilter, title: string, name: string) {
  // Checks exactly the named option before calling narrow(), which looks for the first checked
  // one. A name that no option has unchecks them all.
  const section = sectionOf(filter, title)
  for (const option of section.buttonOptions ?? []) option.checked = option.name === name
  return filter.narrow(section)
}

/**
 * Hands the list back still open, so the caller has to close it.
 */
async function rowsAfter(filter: ListFilter, id: number) {
  const list = new HomeList({ id })
  filter.confirm()
  list.open()
  await waitFor(() => expect(list.rows.of(id).status).toBe('end'))
  return { list, rows: list.rows.of(id).rows }
}

test('a category brings its sub-categories, these what they differ in, and all are there again later', async () => {
  const filter = await openFilter(SHIP_SUPPLY_PRODUCT)
  await press(filter, 'Category', 'Fresh provisions')
  await press(filter, 'Sub-category', 'Fruit')
  expect(titles(filter)).toEqual(['Supplier', 'Category', 'Sub-category', 'Size'])
  // Another category drops both the old sub-categories and the Size that came from them; new
  // sub-categories follow, with none checked yet.
  await press(filter, 'Category', 'Ropes and wires')
  expect(titles(filter)).toEqual(['Supplier', 'Category', 'Sub-category'])
  await press(filter, 'Sub-category', 'Wire ropes and slings')
  await press(filter, 'Diameter', '32 mm')

  const { list, rows } = await rowsAfter(filter, SHIP_SUPPLY_PRODUCT)
  expect(rows.map(({ name }) => name)).toEqual(['Mooring wire, 6 x 36, 220 m'])
  const next = await openFilter(SHIP_SUPPLY_PRODUCT)
  // load() does not wait for the finer sections. Restoring ticks the category, fetches its
  // sub-categories, ticks one of these and then fetches Diameter, so the tick shows up two answers
  // later.
  await waitFor(() => expect(sectionOf(next, 'Diameter')?.buttonOptions?.at(-1)?.checked).toBe(true))
  next.clear()
  expect(titles(next)).toEqual(['Supplier', 'Category'])
  list.close()
})

test('a port is chosen among those of its country, and a late answer for another region changes nothing', async () => {
  const filter = await openFilter(CHARTERING_VESSEL)
  const offered = (title: string) => sectionOf(filter, title).defaultDataSources?.[0] ?? []
  const choose = (title: string, wanted: string) => {
    const entry = offered(title).find(({ name }) => name === wanted)
    if (entry) filter.choose(sectionOf(filter, title), entry)
  }
  // Holds back the first answer, for Asia, by 150 ms, so that it comes after Europe has been
  // chosen.
  makeTrouble('regions/countries', { delay: 150, times: 1 })
  choose('Region', 'Asia')
  choose('Region', 'Europe')
  await waitFor(() => expect(offered('Country').length).toBeGreaterThan(0))
  // Waits longer than the 150 ms, or the check below would pass before the late answer had its
  // chance to do harm.
  await new Promise((resolve) => setTimeout(resolve, 200))
  expect(offered('Country').map(({ name }) => name)).not.toContain('Singapore')

  choose('Country', 'Netherlands')
  await waitFor(() => expect(offered('Port').length).toBeGreaterThan(0))
  choose('Port', 'Rotterdam')
  const { list, rows } = await rowsAfter(filter, CHARTERING_VESSEL)
  // Comparing sets also fails on an empty list, so this proves that rows came.
  expect(new Set(rows.map(({ openPort }) => openPort))).toEqual(new Set(['Rotterdam']))
  // choose() empties the places below at once, before anything is fetched, so the next line needs
  // no waiting.
  filter.choose(sectionOf(filter, 'Region'), { id: '1', name: 'Asia', type: 'region' })
  expect(sectionOf(filter, 'Port').selectedItem).toBeUndefined()
  list.close()
})

test('bunkers are narrowed by their grade', async () => {
  const filter = await openFilter(BUNKERING_SELLING)
  await press(filter, 'Grade', 'MGO')
  filter.confirm()
  const list = new HomeList({ id: BUNKERING_SELLING })
  list.open()
  const offers = list.rows.of(BUNKERING_SELLING)
  // This list comes to rest at 'idle' and not at 'end', which is why rowsAfter() does not serve
  // here.
  await waitFor(() => expect(offers.status).toBe('idle'))
  // The grade is what stands before the first comma of a name.
  expect(new Set(offers.rows.map(({ name }) => name?.split(',')[0]))).toEqual(new Set(['MGO']))
  list.close()
})
