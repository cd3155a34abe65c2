import { memoize } from 'es-toolkit'
import { i18n } from './i18n'

/** Creating a collator takes longer than comparing a hundred names. */
const getCollator = memoize((language: string) => new Intl.Collator(language, { sensitivity: 'base' }))

/** For sorting names in a list, by the rules of the app's language. */
export const compareNames = (first: string, second: string): number =>
  getCollator(i18n.language).compare(first, second)
