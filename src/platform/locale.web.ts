export const preferredLanguage = () => navigator.language
