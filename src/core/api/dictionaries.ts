import { send } from '@/core/api/calls'
import { getLanguage } from '@/core/language/language'
import { isDone } from '@/core/request/ErrorCode'
import { paths } from '@/core/settings/ApiEndpoints'
import { unseen } from './calls'

export interface DictionaryEntry {
  dicKey: string
  /** In the language asked for. */
  display: string
}

const dictionaries = new Map<string, Promise<DictionaryEntry[] | undefined>>()

async function ask(dicType: string, language: string) {
  // By this the server names the currencies that forms offer.
  const magicShow = dicType === 'CURRENCY' ? 2 : undefined
  const parameters = { dicType, language, magicShow }
  const answer = await send<DictionaryEntry[]>(paths.getDictData, { parameters, ...unseen })
  return isDone(answer) ? answer.data : undefined
}

/** The entries of a dictionary, asked for once in each language. One that did not come is asked for again the next time. */
export function loadDictionary(dicType: string, language = getLanguage()) {
  const name = `${language} ${dicType}`
  const known = dictionaries.get(name)
  if (known) return known
  const entries = ask(dicType, language).then((found) => {
    if (!found?.length) dictionaries.delete(name)
    return found
  })
  dictionaries.set(name, entries)
  return entries
}
