import { webStorage } from '../storage/webStorage'

type Key = 'csrfToken' | 'sessionToken' | 'tokenSavedAt'

/** Where a browser keeps a value of the `storedSession`. */
export const getWebSessionKey = (key: Key): string => `CapacitorStorage.${key}`

/**
 * Reads the session of the web site, or of the page inside a game, before the code of `storedSession` has loaded. Null
 * where nothing is stored, and always in the phone app.
 */
export const readWebSession = (key: Key): string | null => webStorage('local').get(getWebSessionKey(key))
