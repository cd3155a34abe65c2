import i18next from 'i18next'

/**
 * Each word in lower case with its first letter in upper case, as English has it in titles. A word ends at white space
 * alone. Other languages keep their texts: German nouns, for example, always begin with a capital.
 */
export const toTitleCase = (text: string): string =>
  i18next.language?.startsWith('en')
    ? text.replace(/[\p{L}\p{N}_]\S*/gu, (word) => {
        const [first = '', ...rest] = word
        return first.toUpperCase() + rest.join('').toLowerCase()
      })
    : text
