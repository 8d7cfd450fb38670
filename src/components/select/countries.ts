import { COUNTRY_TABLE } from './countryTable'

export interface Country {
  /** By which forms name it. The server has it: see `CountryStore.withId`. */
  id?: string
  /** Two-letter code. */
  iso: string
  /** Three-letter code. */
  iso3: string
  /** Dialling code without "+". */
  phonecode: string
  name: string
  nameZh: string
}

/** Most forms begin with it, and it has to be there without an answer of the server. */
const SINGAPORE = '192953746743673984'

export const countries: readonly Country[] = COUNTRY_TABLE.trim()
  .split('\n')
  .map((line) => {
    const [iso = '', iso3 = '', phonecode = '', nameZh = '', ...name] = line.split(' ')
    return { id: iso === 'SG' ? SINGAPORE : undefined, iso, iso3, phonecode, name: name.join(' '), nameZh }
  })

const byCode = new Map(
  countries.flatMap((country) => [country.iso, country.iso3].map((code) => [code, country])),
)
const byName = new Map(
  countries.flatMap((country) => [country.name, country.nameZh].map((name) => [name.toLowerCase(), country])),
)

/** By two or three letters, in any case. */
export const countryOfCode = (code?: string | null) => byCode.get((code ?? '').toUpperCase())

/** Whom a dialling code means that several countries share. */
const MAIN = ['US', 'RU', 'GB', 'AU', 'IT', 'NO', 'FI', 'MA', 'RE', 'GP', 'CW'].map(countryOfCode)
export const mainOf = (sharing: readonly Country[]) =>
  sharing.find((country) => MAIN.includes(country)) ?? sharing[0]

const countryOfDialling = (phonecode: string) =>
  mainOf(countries.filter((each) => each.phonecode === phonecode))
/** Whoever lives in one country may have a number in another. */
export function countryOfNumber(phonecode: string, code?: string | null) {
  const country = countryOfCode(code)
  return country?.phonecode === phonecode ? country : (countryOfDialling(phonecode) ?? country)
}

export const countryOfName = (name?: string | null) => byName.get((name ?? '').trim().toLowerCase())

export const find2dCountryCode = (code?: string | null) => countryOfCode(code)?.iso ?? ''
export const find2dCountryCodeFromName = (name?: string | null) => countryOfName(name)?.iso ?? ''
export const find3dCountryCodeFromName = (name?: string | null) => countryOfName(name)?.iso3 ?? ''
export const findCountryNameFrom2d = (code?: string | null) => countryOfCode(code)?.name ?? ''
export const findCountryNameFrom3dName = findCountryNameFrom2d

/** Crew records hold flags under codes of two or three letters, and "UK". */
export const filterWrongCountryCode = (code?: string | null) =>
  code?.toUpperCase() === 'UK' ? 'GB' : find2dCountryCode(code) || (code ?? '')

const SANCTIONED_CODES = ['PRK', 'ISR', 'IRN', 'IRQ']
const SANCTIONED_NAMES = ['north korea', 'israel', 'iran', 'iraq']

function isSanctioned(value: unknown, keyType: string) {
  if (typeof value !== 'string') return false
  if (keyType === 'code') return SANCTIONED_CODES.includes(value)
  return keyType === 'name' && SANCTIONED_NAMES.some((name) => value.toLowerCase().includes(name))
}

const named = countries.map(({ name, iso3 }) => ({ name, code3D: iso3 }))

interface SanctionFilter<Row> {
  src?: readonly (Row | null | undefined)[]
  /** The field to test. */
  key?: string
  /** Whether it holds three-letter codes or names. */
  keyType?: 'code' | 'name'
}

/** Leaves out the countries that may not be traded with, and what is no record. */
export const FilterSanctionCountries = <Row = (typeof named)[number]>({
  src = named as Row[],
  key = 'code3D',
  keyType = 'code',
}: SanctionFilter<Row>) =>
  src.filter(
    (row): row is Row =>
      typeof row === 'object' &&
      row !== null &&
      !isSanctioned((row as Record<string, unknown>)[key], keyType),
  )

/** What users choose from. */
export const offeredCountries = FilterSanctionCountries({ src: countries, key: 'iso3' })

export const GetCountries = () => FilterSanctionCountries({})
export const GetCountriesKey = () => offeredCountries.map(({ name, iso3 }) => ({ key: iso3, name }))

/** The flags under which a vessel can sail. */
export const GetFlagList = () => offeredCountries.map(({ name }) => ({ label: name }))

/** The same as rows: two-letter code, three-letter code and name. */
export const Countrys = offeredCountries.map(({ name, iso, iso3 }) => [iso, iso3, name] as const)
