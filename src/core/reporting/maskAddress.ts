const SECRETS = /([?&#](?:token|state|t|code|pg-token|email|birthday)=)[^&#\s]*/g

/** Hides what opens a session, proves a sign-in or says who signs in, in an address or in every address of a longer text. */
export const maskAddress = (address: string): string => address.replace(SECRETS, '$1***')
