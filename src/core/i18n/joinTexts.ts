import { i18n } from './i18n'

/** Chinese and Japanese have no spaces, and their own comma. */
const hasSpaces = () => !/^(ja|zh)/.test(i18n.language)

/** "Ada, Bruno", as a list is written in the app's language. Empty parts are left out. */
export const joinList = (parts: readonly (string | false | 0 | null | undefined)[]): string =>
  parts.filter(Boolean).join(hasSpaces() ? ', ' : '、')

/** Joins sentences that follow each other. */
export const joinSentences = (...sentences: string[]): string => sentences.join(hasSpaces() ? ' ' : '')
