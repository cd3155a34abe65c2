import { memoize } from 'es-toolkit'
import i18next from 'i18next'

/** To make one takes longer than to compare a hundred names. */
const getCollator = memoize((language: string) => new Intl.Collator(language, { sensitivity: 'base' }))

/** For the order in which names stand in a list, in the app's language. */
export const compareNames = (first: string, second: string): number =>
  getCollator(i18next.language).compare(first, second)
