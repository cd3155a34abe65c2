/** JSON for headers and base64, which can only hold ASCII: all other letters are escaped. */
export const toAsciiJson = (value: object): string =>
  JSON.stringify(value).replace(
    /[^ -~]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )
