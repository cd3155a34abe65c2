/** Each word in lower case with its first letter in upper case. A word ends at white space alone. */
export const toTitleCase = (text: string): string =>
  text.replace(/[\p{L}\p{N}_]\S*/gu, (word) => {
    const [first = '', ...rest] = word
    return first.toUpperCase() + rest.join('').toLowerCase()
  })
