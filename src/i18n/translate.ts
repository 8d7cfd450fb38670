import { observable, reaction, runInAction } from 'mobx'
import { ENGLISH, LanguageObservable } from '@/core/language/language'
import english from './tables/en'

type Dictionary = Readonly<Record<string, string>>

/** Each language's texts load when it is first chosen; English is always there to fall back on. */
const loaders: Record<string, () => Promise<{ default: Dictionary }>> = {
  zh: () => import('./tables/zh'),
}

const dictionaries: Record<string, Dictionary | undefined> = { [ENGLISH]: english }

/** The texts on screen. They stay those of the language before until the new ones have arrived. */
const dictionary = observable.box<Dictionary>(english, { deep: false })

export async function loadDictionary(code: string) {
  dictionaries[code] ??= (await loaders[code]?.().catch(() => undefined))?.default
  // The user may have chosen another language meanwhile.
  if (code === LanguageObservable.get()) runInAction(() => dictionary.set(dictionaries[code] ?? english))
}

reaction(() => LanguageObservable.get(), loadDictionary)

/** The text of a key in the current language. Components that call it draw again when the language changes. */
export const translate = (key: string): string =>
  dictionary.get()[key] ?? (english as Dictionary)[key] ?? `[missing "${key}"]`

export const I18n = { t: translate }

export const hasTranslationValue = (text?: string) => Boolean(text) && !text?.includes('[missing')
