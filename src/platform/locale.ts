import { getLocales } from 'expo-localization'

/** The language that the phone's user put first. */
export const preferredLanguage = () => getLocales()[0]?.languageCode ?? 'en'

/** What the phone's user types before the decimals. */
export const decimalSign = () => (getLocales()[0]?.decimalSeparator === ',' ? ',' : '.')

/** Tells a browser in which language its page is read aloud. A phone goes by its own. */
export const nameLanguage = (_code: string) => {}
