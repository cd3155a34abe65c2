import { i18n } from '../i18n/i18n'

/**
 * Puts each word in lower case with a capital first letter, as in English titles. Only white space ends a word. Texts
 * in other languages stay as they are: German nouns, for example, always start with a capital.
 */
export const toTitleCase = (text: string): string =>
  i18n.language.startsWith('en')
    ? text.replace(/[\p{L}\p{N}_]\S*/gu, (word) => {
        const [first = '', ...rest] = word
        return first.toUpperCase() + rest.join('').toLowerCase()
      })
    : text
