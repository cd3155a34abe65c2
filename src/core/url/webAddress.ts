const LABEL_LETTER = 'a-z0-9\\u00a1-\\uffff'
const LABEL = `[${LABEL_LETTER}]+(?:-+[${LABEL_LETTER}]+)*`
const HOST_NAME = `(?:${LABEL}\\.)+[a-z\\u00a1-\\uffff]{2,}`

const BYTE = '(?:25[0-5]|2[0-4]\\d|1?\\d?\\d)'
const PRIVATE_NETWORK = '(?:10|127|169\\.254|192\\.168|172\\.(?:1[6-9]|2\\d|3[01]))\\.'
const PUBLIC_IP = `(?!${PRIVATE_NETWORK})(?:22[0-3]|2[01]\\d|1\\d\\d|[1-9]\\d?)(?:\\.${BYTE}){2}\\.(?:25[0-4]|2[0-4]\\d|1\\d\\d|[1-9]\\d?)`

/**
 * Whether a whole text is one web address in lower case, with or without a scheme. It is applied to other people's
 * messages, so no two parts may match the same characters: that keeps the time linear in the text's length.
 */
export const URL_REGEX = new RegExp(
  `^(?:(?:https?|ftp)://)?(?:${PUBLIC_IP}|${HOST_NAME})(?::\\d{2,5})?(?:/\\S*)?$`,
)

/** Finds every web link inside a text. */
export const LINK_REGEX =
  /https?:\/\/(?:www\.)?[-\w@:%.\\+~#=]{1,256}\.[a-zA-Z0-9()]{1,6}\b[-\w(@:%\\+.~#?&/=]*/g
