type Texts = Readonly<Record<string, string>>

/** In the order in which a text is sought: a table runs when the search first gets to it, and the start needs two. */
export const englishTables: (() => Texts)[] = [
  () => require('./home.json'),
  () => require('./shared.json'),
  () => require('./words.json'),
  () => require('./account.json'),
  () => require('./alliance.json'),
  () => require('./bunkering.json'),
  () => require('./chartering.json'),
  () => require('./chat.json'),
  () => require('./credit.json'),
  () => require('./crewing.json'),
  () => require('./insurance.json'),
  () => require('./marineservices.json'),
  () => require('./minisite.json'),
  () => require('./mybusiness.json'),
  () => require('./portagency.json'),
  () => require('./rfq.json'),
  () => require('./serviceprovider.json'),
  () => require('./shipsales.json'),
  () => require('./shipsupply.json'),
  () => require('./tools.json'),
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
