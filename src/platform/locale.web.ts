export const preferredLanguage = () => navigator.language

export const nameLanguage = (code: string) => {
  document.documentElement.lang = code
}
