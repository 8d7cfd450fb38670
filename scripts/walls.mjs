// Checks each import of src/ against the layers, and what services/ takes from there. Says what to do instead, and prints
// nothing when all walls hold.
import { existsSync, readdirSync, readFileSync } from 'node:fs'
import { dirname, join, sep } from 'node:path'

/** Every folder that has no name below. */
const LINES = 'the lines of business'

/** From the top down: a folder may import from its own row and from those below. */
const LAYERS = [
  ['app'],
  ['home', 'mybusiness', 'tools'],
  [LINES],
  ['rfq', 'finance', 'vessels'],
  ['kit'],
  ['chat', 'account'],
  ['components'],
  ['core', 'common', 'i18n'],
  ['platform'],
]

/** What a business opens besides its index: it loads later. */
const OPEN = ['rfq/trade', 'rfq/taskLinks']

/** The parts of one trade that may use each other. */
const TOGETHER = ['marineservices', 'insurance']

const isLine = (folder) => !LAYERS.flat().includes(folder)
const layerOf = (folder) => LAYERS.findIndex((row) => row.includes(isLine(folder) ? LINES : folder))
const isBusiness = (folder) => folder !== 'kit' && layerOf(folder) < layerOf('components')
const IMPORT = /(?:\bfrom\s+|\bimport\s*\(?\s*|\bmock\()'([^']+)'/g

/** What is wrong with an import of `target`, a path below src/, in this file. */
function fault(file, target) {
  const [folder] = file.split(sep)
  const [other, ...inside] = target.split(sep)
  if (folder === other) return undefined
  if (other === '..' || other === '@services') {
    if (/\.test\.|\.others\.|gallery/.test(file)) return undefined
    if (inside[0] !== 'settings') return 'Only tests use what lies outside of src/.'
    return dirname(file) === join('core', 'settings')
      ? undefined
      : `Only core/settings/ reads the settings: import from '@/core/settings/ApiEndpoints'.`
  }
  if (layerOf(other) < layerOf(folder))
    return `${other}/ lies above ${folder}/. Take what you need as a parameter, or let ${other}/ register it here.`
  if (isLine(folder) && isLine(other) && !(TOGETHER.includes(folder) && TOGETHER.includes(other)))
    return `One line of business never imports another. Open its route, or move what both need down to rfq/.`
  const isOpen =
    inside.length === 0 || inside.join() === 'index' || OPEN.includes(target.split(sep).join('/'))
  if (folder !== 'app' && isBusiness(other) && !isOpen)
    return `Only the index of ${other}/ is open to others: import '@/${other}', and export there what is missing.`
}

const isSpoken = (target) => /(^|\/)(endpoints|requestForm|ChatConstants|IMConstant)$/.test(target)

/**
 * What a service takes from the application besides types and the tables that both go by. A wrong rule would confirm itself.
 */
function rulesIn(file) {
  const [folder] = file.split(sep)
  const taken = [...readFileSync(join('services', file), 'utf8').matchAll(STATIC)].flatMap(
    ([, names, name]) => (name.startsWith('@/') && !isOfTypes(names) ? [name.slice(2)] : []),
  )
  const ofBusinesses = taken.filter((name) => name === 'common/dayOf' || isBusiness(name.split('/')[0]))
  return ofBusinesses.filter((name) => !isSpoken(name)).map((name) => `${folder}: ${name}`)
}

/** What the first screen does without. It comes by `import()`, or the start waits for it. */
const LATER = [
  'react-native-reanimated',
  'react-native-gesture-handler',
  '@shopify/flash-list',
  'src/account/index.ts',
  'src/chat/index.ts',
  'src/components/look/images/index.ts',
  'src/home/index.ts',
  'src/rfq/index.ts',
]
const STATIC = /^(?:import|export)\s+(?!type\b)(?:([^'";]*?)\s+from\s+)?'([^']+)'/gm
const ENDINGS = ['.web.tsx', '.web.ts', '.tsx', '.ts', '/index.ts', '/index.tsx']
const isOfTypes = (names = '') => /^\{(\s*type \w+( as \w+)?,?)+\s*\}$/.test(names)

/** The ways from the entry of the application to what should come later. */
function waysToLater() {
  const ways = new Map([['index.ts', []]])
  for (const [file, way] of ways) {
    if (!existsSync(file)) continue
    for (const [, names, name] of readFileSync(file, 'utf8').matchAll(STATIC)) {
      const base = name.startsWith('.') ? join(dirname(file), name) : name.replace(/^@\//, 'src/')
      const ending = ENDINGS.find((one) => existsSync(base + one)) ?? ''
      if (!isOfTypes(names) && !ways.has(base + ending)) ways.set(base + ending, [...way, file])
    }
  }
  return LATER.flatMap((name) => (ways.has(name) ? [[...ways.get(name), name].join('\n  → ')] : []))
}

const files = readdirSync('src', { recursive: true }).filter(
  (name) => /\.tsx?$/.test(name) && name.includes(sep),
)
const faults = files.flatMap((file) =>
  [...readFileSync(join('src', file), 'utf8').matchAll(IMPORT)].flatMap(([, name]) => {
    if (!/^(@\/|@services\/|\.)/.test(name)) return []
    const target = name.startsWith('.')
      ? join(dirname(file), name)
      : name.replace('@/', '').split('/').join(sep)
    const message = fault(file, target)
    return message ? [`src/${file}: '${name}'\n  ${message}`] : []
  }),
)

const rules = new Set(
  readdirSync('services', { recursive: true }).flatMap((file) =>
    /\.ts$/.test(file) && !/\.test\./.test(file) ? rulesIn(file) : [],
  ),
)
for (const rule of rules)
  faults.push(
    `services/${rule}\n  Services have rules of their own: only types, endpoints, request forms and the codes of the chat come from src/.`,
  )

const early = waysToLater()
if (early.length > 0) console.error(`The start waits for what should come later:\n${early.join('\n')}`)
if (faults.length > 0) console.error(`${faults.join('\n')}\n${faults.length} imports cross a wall.`)
if (faults.length + early.length > 0) process.exit(1)
