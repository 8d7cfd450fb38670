import { getLocales } from 'expo-localization'

/** The language that the phone's user put first. */
export const preferredLanguage = () => getLocales()[0]?.languageCode ?? 'en'
