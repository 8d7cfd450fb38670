import { observable, reaction, runInAction } from 'mobx'
import { patiently } from '@/common/patiently'
import { ENGLISH, LanguageObservable } from '@/core/language/language'
import { contacts } from '@/core/settings/deployment'
import { englishText, isText } from './tables/en'

type Dictionary = Readonly<Record<string, string>>

declare global {
  var loadLaterTexts: (() => Promise<unknown>) | undefined
}
globalThis.loadLaterTexts = () => import('./tables/en/later')

/** Each language's texts load when it is first chosen; English is always there to fall back on. */
const loaders: Record<string, () => Promise<{ default: Dictionary }>> = {
  zh: () => import('./tables/zh'),
  fil: () => import('./tables/fil'),
  hi: () => import('./tables/hi'),
  id: () => import('./tables/id'),
  ru: () => import('./tables/ru'),
  uk: () => import('./tables/uk'),
  vi: () => import('./tables/vi'),
}

/** Under English stand only the operator's newer texts: its tables are sought through one by one. */
const dictionaries: Record<string, Dictionary | undefined> = { [ENGLISH]: {} }

/** The texts on screen. They stay those of the language before until the new ones have arrived. */
const dictionary = observable.box<Dictionary>({}, { deep: false })

async function fetchDictionary(code: string) {
  const load = loaders[code]
  if (load) return (await patiently(load)().catch(() => undefined))?.default
}

export async function loadDictionary(code: string) {
  dictionaries[code] ??= await fetchDictionary(code)
  // The user may have chosen another language meanwhile.
  if (code === LanguageObservable.get()) runInAction(() => dictionary.set(dictionaries[code] ?? {}))
}

// This module may run first when the language is known already.
reaction(() => LanguageObservable.get(), loadDictionary, { fireImmediately: true })

/** Puts newer texts of a language over its built-in ones. */
export async function replaceTexts(code: string, texts: Dictionary) {
  await loadDictionary(code)
  dictionaries[code] = { ...dictionaries[code], ...texts }
  await loadDictionary(code)
}

const isContact = (name: string): name is keyof typeof contacts => Object.hasOwn(contacts, name)

/** "{careEmail}" stands for that contact of the operator. Numbered places are for those who show the text. */
const withContacts = (text: string) =>
  text.replace(/\{(\w+)\}/g, (place, name) => (isContact(name) ? contacts[name] : place))

function textOf(key: string, texts = dictionary.get()): string | undefined {
  const present = texts[key]
  if (isText(present)) return withContacts(present)
  const text = englishText(key)
  // "=lang_Port" stands in the English tables for: the same text as that key, in every language.
  return text?.[0] === '=' ? textOf(text.slice(1), texts) : text && withContacts(text)
}

/** The text of a key in the current language, and none of a word that a server has left out. Components that call it draw again when the language changes. */
export const translate = (key: string): string => textOf(key) ?? (key ? `[missing "${key}"]` : '')

/** The same for a language that the user has not chosen. */
export async function translatorOf(code: string) {
  dictionaries[code] ??= await fetchDictionary(code)
  const texts = dictionaries[code] ?? {}
  return (key: string) => textOf(key, texts) ?? translate(key)
}

export const I18n = { t: translate }

export const hasTranslationValue = (text?: string) => Boolean(text) && !text?.includes('[missing')

/** The text of the first of these keys that has one, else the wording itself. */
const firstText = (wording: string, keys: string[]) =>
  keys.map(translate).find(hasTranslationValue) ?? wording

/** English words whose own key has no text, or one of another sense: lang_Open is said of a vessel. */
const KEYS_OF_WORDS = new Map([
  ['Accepted', 'CH_co_accept_offer'],
  ['Cancelled', 'lang_status_cancelled'],
  ['Country of build', 'lang_Country_of_Build'],
  ['IMO no', 'lang_IMOno'],
  ['Name', 'lang_item_name'],
  ['Open', 'lang_status_open'],
])

/** Labels and statuses that come as a key, or as English words: "Year Build" has its text under lang_Year_Build. */
export function transLanguageFromKeywork(keyword: string) {
  const name = keyword.replace(/\W+/g, '_')
  return firstText(keyword, [KEYS_OF_WORDS.get(keyword) ?? keyword, `lang_${name}`, `TL_${name}`])
}

/** Server messages are sentences, or codes such as "common.access.denied". */
export const translateServerKeyWithDot = (message?: string | null) =>
  message ? firstText(message, [message, message.replaceAll('.', '_')]) : ''

export const transLanguageFromArray = (keywords: readonly string[]) => keywords.map(transLanguageFromKeywork)
