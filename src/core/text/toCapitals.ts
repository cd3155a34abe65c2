import { i18n } from '../i18n/i18n'

/** A label in capital letters, by the rules of the app's language. */
export const toCapitals = (text: string): string => text.toLocaleUpperCase(i18n.language)
