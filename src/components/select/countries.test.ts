/*
 * Checks the country table and the lookups and filters built on it, among them that sanctioned
 * countries are missing from what users choose but still resolve by code.
 */
import {
  Countrys,
  countries,
  FilterSanctionCountries,
  filterWrongCountryCode,
  find2dCountryCode,
  find3dCountryCodeFromName,
  GetCountries,
} from './countries'

test('every country has its codes, and no two share one', () => {
  const codes = countries.flatMap(({ iso, iso3 }) => [iso, iso3])
  expect(new Set(codes).size).toBe(2 * countries.length)
  expect(countries.find(({ iso }) => iso === 'TT')).toEqual({
    iso: 'TT',
    iso3: 'TTO',
    phonecode: '1',
    name: 'Trinidad & Tobago',
    nameZh: '特立尼达和多巴哥',
  })
})

test.each([
  ['code', 'code', ['irn', undefined, 'Tirana']],
  ['name', 'name', ['irn', undefined]],
] as const)('sanctioned countries are left out by %s', (keyType, key, expected) => {
  // Codes are compared exactly, so irn stays; names are searched in any case and by part, so
  // Tirana goes for the iran in it. A row without the tested field stays, null goes.
  const src = [{ code: 'IRN', name: 'IRAN' }, { code: 'irn' }, {}, { name: 'Tirana' }, null]
  const kept = FilterSanctionCountries<{ code?: string; name?: string }>({ src, key, keyType })
  expect(kept.map(({ code, name }) => code ?? name)).toEqual(expected)
})

test('users are not offered sanctioned countries, but their flags are found', () => {
  expect(GetCountries()).not.toContainEqual(expect.objectContaining({ code3D: 'IRN' }))
  expect(Countrys).toContainEqual(['GR', 'GRC', 'Greece'])
  // The lookup is a Map, so constructor finds no inherited member.
  expect([find2dCountryCode('IRN'), find2dCountryCode(''), find2dCountryCode('constructor')]).toEqual([
    'IR',
    '',
    '',
  ])
  expect(find3dCountryCodeFromName('south korea')).toBe('KOR')
  expect(['uk', 'PHL', 'ph'].map(filterWrongCountryCode)).toEqual(['GB', 'PH', 'PH'])
})
