const KEYS = 'token|state|t|code|pg-token|email|birthday|lat|lng'
const SECRETS = new RegExp(`([?&#](?:${KEYS})=)[^&#\\s]*`, 'g')
/** In an address inside another one, such as the page that a sign-in returns to. */
const ENCODED_SECRETS = new RegExp(`(%(?:3F|26|23)(?:${KEYS})%3D)(?:(?!%26|%23)[^&#\\s])*`, 'g')

/** Hides tokens, sign-in codes, places and personal data in an address, or in every address of a longer text. */
export const maskAddress = (address: string): string =>
  address.replace(SECRETS, '$1***').replace(ENCODED_SECRETS, '$1***')
