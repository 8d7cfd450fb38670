type Texts = Readonly<Record<string, string>>

/** In the order in which a text is sought. `later.ts` adds all that the first screen does not say. */
export const englishTables: (() => Texts)[] = [
  () => require('./home.json'),
  () => require('./shared.json'),
  () => require('./words.json'),
]

/** Every object answers to names such as "toString", with something that is no text. */
export const isText = (value: unknown): value is string => typeof value === 'string'

const found = new Map<string, string>()

export function englishText(key: string) {
  const known = found.get(key)
  if (known !== undefined) return known
  const text = englishTables.find((load) => isText(load()[key]))?.()[key]
  if (text !== undefined) found.set(key, text)
  return text
}
