/** JSON for places that hold no other letters, such as headers and base64: those become escapes. */
export const toAsciiJson = (value: object): string =>
  JSON.stringify(value).replace(
    /[^ -~]/g,
    (letter) => `\\u${letter.charCodeAt(0).toString(16).padStart(4, '0')}`,
  )
