const SECRETS = /([?&#](?:token|state|t|code|pg-token)=)[^&#\s]*/g

/** Hides what opens a session or proves a sign-in, in an address or in every address of a longer text. */
export const maskAddress = (address: string): string => address.replace(SECRETS, '$1***')
