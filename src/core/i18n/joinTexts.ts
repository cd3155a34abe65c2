import i18next from 'i18next'

/** Chinese and Japanese have no spaces, and a comma of their own. */
const hasSpaces = () => !/^(ja|zh)/.test(i18next.language)

/** "Ada, Bruno", as the app's language writes a list. What is empty is left out. */
export const joinList = (parts: readonly (string | false | 0 | null | undefined)[]): string =>
  parts.filter(Boolean).join(hasSpaces() ? ', ' : '、')

/** Sentences that follow each other. */
export const joinSentences = (...sentences: string[]): string => sentences.join(hasSpaces() ? ' ' : '')
