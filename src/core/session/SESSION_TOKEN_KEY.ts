/** Where a browser keeps the token of the web site's session. */
export const SESSION_TOKEN_KEY = 'CapacitorStorage.sessionToken'
