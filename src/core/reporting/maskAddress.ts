const SECRETS = /([?&#](?:token|state|t|code|pg-token|email|birthday)=)[^&#\s]*/g

/** Hides tokens, sign-in codes and personal data in an address, or in every address of a longer text. */
export const maskAddress = (address: string): string => address.replace(SECRETS, '$1***')
