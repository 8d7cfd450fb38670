/*
 * Checks the sums of a crew before and after a change, the way its edits survive a newer list, and
 * the language in which nationalities are named. The cases of the table share one path: take the
 * rows, change the first, compare the sums, then reset and compare with the rows taken.
 */
import { setLanguage } from '@/core/language/language'
import type { ManningCrewRow } from '../records'
import { Crew } from './Crew'
import { nameOf, nationalityOf, ofNationality } from './nationality'

/**
 * The rank doubles as its id and the country is fixed, so two rows of one rank differ by number
 * and pay alone.
 */
const row = (rank: string, num: number, salary: number | string): ManningCrewRow => ({
  rank,
  rankId: rank,
  num,
  salary,
  countryId: 'PH',
  country_name: 'Philippines',
})

const ukraine = { id: 'UA', iso: 'UA', name: 'Ukraine', nameZh: '乌克兰', salary: 4.35, salaryDisplay: '' }

interface Case {
  name: string
  rows: ManningCrewRow[]
  /** To the first row. */
  change?(crew: Crew, row: ManningCrewRow): void
  sums: [size: number, monthlyPay: number]
}

test.each<Case>([
  { name: 'as it is', rows: [row('A', 2, 1500), row('B', 1, 2250.5)], sums: [3, 5250.5] },
  { name: 'the fraction of a cent goes', rows: [row('A', 2, 1234.567)], sums: [2, 2469.13] },
  { name: 'tenths', rows: [row('A', 3, 0.1), row('B', 1, '0.2')], sums: [4, 0.5] },
  {
    name: 'another number',
    rows: [row('A', 1, 1.15), row('B', 1, 1)],
    change: (crew, first) => crew.setNumber(first, 5),
    sums: [6, 6.75],
  },
  {
    name: 'another nationality',
    rows: [row('A', 3, 9), row('B', 1, 1)],
    // The row takes over the pay of the new nationality and keeps its number: 3 × 4.35 + 1 =
    // 14.05.
    change: (crew, first) => crew.setNationality(first, ukraine),
    sums: [4, 14.05],
  },
  {
    name: 'pay that is still being typed',
    rows: [row('A', 2, 9), row('B', 1, 1)],
    // A row without pay still counts its two people, but adds nothing to the sum.
    change: (crew, first) => crew.setSalary(first, ''),
    sums: [3, 1],
  },
  {
    name: 'one rank less',
    rows: [row('A', 1, 9), row('B', 1, 1.01)],
    change: (crew, first) => crew.remove(first),
    sums: [1, 1.01],
  },
])('a crew adds up to the cent, and goes back to what it was: $name', ({ rows, change, sums }) => {
  const crew = new Crew()
  crew.take(rows)
  change?.(crew, crew.rows[0] as ManningCrewRow)
  expect([crew.size, crew.monthlyPay]).toEqual(sums)
  crew.reset()
  expect([crew.isChanged, crew.rows]).toEqual([false, rows])
})

// The first and third rows share rank and country, so those two alone cannot tell them apart. The
// newer list comes in another order: edited rows keep their typed pay, while the untouched first
// takes 110.
test('two rows of one rank stay two when the crew comes again', () => {
  const crew = new Crew()
  const rows = [row('A', 1, 100), { ...row('A', 2, 200), countryId: 'UA' }, row('A', 3, 300)]
  crew.take(rows)
  crew.setSalary(crew.rows[1] as ManningCrewRow, '250')
  crew.setSalary(crew.rows[2] as ManningCrewRow, '350')
  expect(new Set(crew.rows.map(crew.keyOf)).size).toBe(3)
  const [first, second, third] = rows as [ManningCrewRow, ManningCrewRow, ManningCrewRow]
  crew.follow([second, { ...first, salary: 110 }, third])
  expect(crew.rows.map(({ num, salary }) => [num, salary])).toEqual([
    [2, '250'],
    [1, 110],
    [3, '350'],
  ])
})

test('only who reads Chinese gets the Chinese name of a nationality', async () => {
  const names: string[] = []
  for (const language of ['zh', 'ru', 'en']) {
    // Both name functions ask for the language at each call, so it has to be set before they run.
    await setLanguage(language)
    names.push(nameOf(ukraine), nationalityOf({ ...row('A', 1, 1), ...ofNationality(ukraine) }))
  }
  expect(names).toEqual(['乌克兰', '乌克兰', 'Ukraine', 'Ukraine', 'Ukraine', 'Ukraine'])
})
