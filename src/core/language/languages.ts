import { observable } from 'mobx'

export interface LanguageEntry {
  dicType: 'HRB_LANGUAGE_LIST'
  /** Language code. */
  dicKey: string
  /** The language's own name, shown unchanged. */
  display: string
  /** The country whose flag stands beside it. */
  countryCode: string
}

const language = (dicKey: string, display: string, countryCode: string): LanguageEntry => ({
  dicType: 'HRB_LANGUAGE_LIST',
  dicKey,
  display,
  countryCode,
})

/** The languages that the application brings. */
export const languages = [
  language('en', 'English', 'GB'),
  language('zh', '简体中文', 'CN'),
  language('fil', 'Pilipino', 'PH'),
  language('ru', 'Русский', 'RU'),
  language('id', 'Indonesia', 'ID'),
  language('hi', 'हिंदी', 'IN'),
  language('uk', 'Українська', 'UA'),
  language('vi', 'Việt nam', 'VN'),
]

/** A language without a name could not be chosen. */
export const readLanguages = (answer: unknown): LanguageEntry[] =>
  Array.isArray(answer) ? answer.filter((row) => row?.dicKey && row.display) : []

/** Those that a user can choose: the operator may offer others. */
export const offeredLanguages = observable.box(languages, { deep: false })
