export const CSRF_HEADER = 'X-Csrf-Token'
export const AUTHORIZATION_HEADER = 'Authorization'

/** JSON text that says which client is asking. */
export const CLIENT_INFO_HEADER = 'X-Client-Info'
