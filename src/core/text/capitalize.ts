/** The word in lower case with its first letter in upper case. */
export const capitalize = (word: string): string => word.charAt(0).toUpperCase() + word.slice(1).toLowerCase()

export const capitalizeWords = (text: string): string => text.split(' ').map(capitalize).join(' ')
