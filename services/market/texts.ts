import { englishText } from '@/i18n/tables/en'
import '@/i18n/tables/en/later'
import { portIn } from '../records/portsIn'

type Texts = Readonly<Record<string, string | undefined>>

/** Each language's texts load when the first call asks for it. */
const tables: Record<string, (() => { default: Texts }) | undefined> = {
  fil: () => require('@/i18n/tables/fil'),
  hi: () => require('@/i18n/tables/hi'),
  id: () => require('@/i18n/tables/id'),
  ru: () => require('@/i18n/tables/ru'),
  uk: () => require('@/i18n/tables/uk'),
  vi: () => require('@/i18n/tables/vi'),
  zh: () => require('@/i18n/tables/zh'),
}

export type Say = (key: string) => string

/** "Your offer has been accepted: HRB-1", with the colon of the language. */
export const saidOf = (language: string, words: string, what: string) =>
  `${words}${language === 'zh' ? '：' : ': '}${what}`

/** Titles and the names of ports come in the language of the call: titles by the keys of the application's texts. */
export function textsIn(language = 'en'): Say {
  const own = tables[language]?.().default
  const say: Say = (key) => {
    const text = own?.[key] ?? englishText(key) ?? portIn(language, key)
    return text.startsWith('=') ? say(text.slice(1)) : text
  }
  return say
}
