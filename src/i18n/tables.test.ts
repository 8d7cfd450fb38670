import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import english from './tables/en'

const tables = join(__dirname, 'tables')
const read = (language: string): Record<string, string> => require(`./tables/${language}`).default
const others = readdirSync(tables).filter((language) => language !== 'en')

const placeholders = (text: string) => (text.match(/\{\d?\}/g) ?? []).sort().join()
const blanks = (text: string) => [text.startsWith(' '), text.endsWith(' ')].join()

test.each(others)('%s agrees with the English texts', (language) => {
  const texts = read(language)
  const faults = Object.entries(texts).filter(([key, text]) => {
    const model = (english as Record<string, string>)[key]
    if (model === undefined) return true
    // A sentence may need its last words only in some languages.
    if (!model || !text) return false
    return placeholders(model) !== placeholders(text) || blanks(model) !== blanks(text)
  })
  expect(faults).toEqual([])
})

test('Chinese has every text', () => {
  expect(Object.keys(english).filter((key) => !(key in read('zh')))).toEqual([])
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
const names = /^(SS_Standard_Purchase|SS_Logistic_Services|MS_Site_\w+)$/

test('every key in the sources has a text', () => {
  const unknown = keysIn(join(__dirname, '..')).filter(([key]) => !(key in english) && !names.test(key))
  expect(unknown).toEqual([])
})
