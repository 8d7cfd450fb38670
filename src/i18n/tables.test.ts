import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { englishTables } from './tables/en'

const tables = join(__dirname, 'tables')
const read = (language: string): Record<string, string> => require(`./tables/${language}`).default
const english: Record<string, string> = Object.assign({}, ...englishTables.map((load) => load()))
const others = readdirSync(tables).filter((language) => language !== 'en')

/** "=lang_Port": the key has the text of that one. */
const pointers = Object.entries(english).filter(([, text]) => text.startsWith('='))

const placeholders = (text: string) => (text.match(/\{\d?\}/g) ?? []).sort().join()
const blanks = (text: string) => [text.startsWith(' '), text.endsWith(' ')].join()

test.each(others)('%s agrees with the English texts', (language) => {
  const texts = read(language)
  const faults = Object.entries(texts).filter(([key, text]) => {
    const model = english[key]
    if (model === undefined || model.startsWith('=')) return true
    // A sentence may need its last words only in some languages.
    if (!model || !text) return false
    return placeholders(model) !== placeholders(text) || blanks(model) !== blanks(text)
  })
  expect(faults).toEqual([])
})

test('Chinese has every text', () => {
  const missing = Object.entries(english).filter(
    ([key, text]) => !text.startsWith('=') && !(key in read('zh')),
  )
  expect(missing).toEqual([])
})

test('a key that points to another leads to a text', () => {
  expect(pointers.filter(([, text]) => (english[text.slice(1)] ?? '=').startsWith('='))).toEqual([])
})

test('a wording that is the same in all languages stands once: the other keys point to it', () => {
  const languages = others.map(read)
  const first = new Map<string, string>()
  const repeated = Object.entries(english).flatMap(([key, text]) => {
    // Sentences and their pieces may stand in several tables.
    const isWording = /^[A-Za-z]\S.*$/.test(text) && text === text.trim() && text.split(' ').length <= 4
    if (!isWording || /[{\n]/.test(text)) return []
    const wordings = [text, ...languages.map((texts) => texts[key] ?? text)].join('|')
    const earlier = first.get(wordings)
    if (earlier) return [`"${key}": "=${earlier}"`]
    first.set(wordings, key)
    return []
  })
  expect(repeated).toEqual([])
})

/** Every text that looks like a key of the tables, wherever it stands in the sources. */
function keysIn(folder: string): [string, string][] {
  return readdirSync(folder, { withFileTypes: true }).flatMap((entry) => {
    const path = join(folder, entry.name)
    if (entry.isDirectory()) return entry.name === 'tables' ? [] : keysIn(path)
    if (!/\.tsx?$/.test(entry.name) || /test|gallery/.test(entry.name)) return []
    const source = readFileSync(path, 'utf8')
    const literal = /translate\(\s*'([^']+)'|'((?:lang|HM|ME|SS|CH|MS|SP|BU|PA|CD|TL|IM|Crew|CW)_\w+)'/g
    return [...source.matchAll(literal)].map((found): [string, string] => [found[1] ?? found[2] ?? '', path])
  })
}

/** Names that only look like keys. */
const names = /^(SS_Standard_Purchase|SS_Logistic_Services|MS_Site_\w+|Crew_Wages)$/

test('every key in the sources has a text', () => {
  const unknown = keysIn(join(__dirname, '..')).filter(([key]) => !(key in english) && !names.test(key))
  expect(unknown).toEqual([])
})
