import i18next from 'i18next'

/** A label in capital letters, by the rules of the app's language. */
export const toCapitals = (text: string): string => text.toLocaleUpperCase(i18next.language)
