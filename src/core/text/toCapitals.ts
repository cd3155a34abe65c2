import i18next from 'i18next'

/** A label in capital letters, as the app's language writes them. */
export const toCapitals = (text: string): string => text.toLocaleUpperCase(i18next.language)
