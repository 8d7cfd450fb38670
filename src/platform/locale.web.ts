/**
 * Takes language and decimal sign from the browser, and labels the page's language.
 */
export const preferredLanguage = () => navigator.language.split('-')[0] ?? 'en'

export const decimalSign = () => ((1.5).toLocaleString(navigator.language).includes(',') ? ',' : '.')

export const nameLanguage = (code: string) => {
  document.documentElement.lang = code
}
