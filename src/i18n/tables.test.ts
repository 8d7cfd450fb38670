import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { englishTables } from './tables/en'

type Texts = Record<string, string>

const tables = join(__dirname, 'tables')
const read = (language: string): Texts => require(`./tables/${language}`).default
const english: Texts = Object.assign({}, ...englishTables.map((load) => load()))
const others = readdirSync(tables).filter((language) => language !== 'en')

/** Every table that has no name here is of one line of business. */
const COMMON = [
  ...['account', 'alliance', 'chat', 'credit', 'home', 'minisite', 'mybusiness', 'rfq', 'serviceprovider'],
  ...['shared', 'tools', 'words'],
]
const tableOf = (name: string): Texts => require(`./tables/en/${name}.json`)
const common: Texts = Object.assign({}, ...COMMON.map(tableOf))
const lines = readdirSync(join(tables, 'en'))
  .filter((file) => file.endsWith('.json') && !COMMON.includes(file.replace('.json', '')))
  .map((file) => file.replace('.json', ''))

const placeholders = (text: string) => (text.match(/\{\w*\}/g) ?? []).sort().join()
const blanks = (text: string) => [text.startsWith(' '), text.endsWith(' ')].join()

test.each(others)('%s agrees with the English texts', (language) => {
  const texts = read(language)
  const faults = Object.entries(texts).filter(([key, text]) => {
    const model = english[key]
    if (model === undefined || model.startsWith('=')) return true
    // A sentence may need its last words only in some languages.
    if (!model || !text) return false
    // Between Chinese words there is no blank.
    const isJoined = language === 'zh' || blanks(model) === blanks(text)
    return placeholders(model) !== placeholders(text) || !isJoined
  })
  expect(faults).toEqual([])
})

test('Chinese has every text', () => {
  const missing = Object.entries(english).filter(
    ([key, text]) => !text.startsWith('=') && !(key in read('zh')),
  )
  expect(missing).toEqual([])
})

/** Where the same wording stands twice. What comes first keeps it. */
function repeatedIn(texts: Texts) {
  const languages = others.map(read)
  const first = new Map<string, string>()
  return Object.entries(texts).flatMap(([key, text]) => {
    // Sentences and their pieces may stand in several tables.
    const isWording = /^[A-Za-z]\S.*$/.test(text) && text === text.trim() && text.split(' ').length <= 4
    if (!isWording || /[{\n]/.test(text)) return []
    const wordings = [text, ...languages.map((own) => own[key] ?? text)].join('|')
    const earlier = first.get(wordings)
    if (earlier) return [`"${key}": "=${earlier}"`]
    first.set(wordings, key)
    return []
  })
}

// What another line writes or removes must not turn these red.
describe.each(['common', ...lines])('of the %s texts', (name) => {
  const own = name === 'common' ? common : tableOf(name)
  const within = { ...common, ...own }

  test('a key that points to another, as "=lang_Port" does, leads to a text of these or of the common ones', () => {
    const astray = Object.entries(own).filter(
      ([, text]) => text.startsWith('=') && (within[text.slice(1)] ?? '=').startsWith('='),
    )
    expect(astray).toEqual([])
  })

  test('a wording that is the same in all languages stands once: the other keys point to it', () => {
    expect(repeatedIn(within)).toEqual([])
  })
})

/** Every text that looks like a key of the tables, wherever it stands in the sources. */
function keysIn(folder: string): [string, string][] {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name)
    if (entry.isDirectory()) return entry.name === 'tables' ? [] : keysIn(path)
    if (!/\.tsx?$/.test(entry.name) || /test|gallery/.test(entry.name)) return []
    const source = readFileSync(path, 'utf8')
    const literal = /translate\(\s*'([^']+)'|'((?:lang|HM|ME|SS|CH|MS|SP|BU|PA|CD|TL|IM|Crew|CW)_\w+)'/g
    const keys = [...source.matchAll(literal)].map((found) => found[1] ?? found[2] ?? '')
    // What ends like that is the beginning of several keys.
    return keys.filter((key) => !key.endsWith('_')).map((key): [string, string] => [key, path])
  })
}

/** Names that only look like keys. */
const names =
  /^(CH_BUYER|CH_SELLER|PA_BUYER|PA_SELLER|SS_BUYER|SS_ORDER|SS_PRODUCT|SS_Standard_Purchase|SS_Logistic_Services|MS_Site_\w+|Crew_Wages)$/

test('every key in the sources has a text', () => {
  const sources = ['..', '../../settings'].flatMap((folder) => keysIn(join(__dirname, folder)))
  const unknown = sources.filter(([key]) => !(key in english) && !names.test(key))
  expect(unknown).toEqual([])
})
