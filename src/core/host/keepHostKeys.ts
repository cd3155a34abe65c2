import { webStorage } from '../storage/webStorage'
import { embeddedClientInfo, hasHost, interopType } from './hostBridge'

/**
 * Stores what the game has put into the address, for as long as its web view lasts. A web view reloads the page by
 * itself when the phone runs out of memory, or when the player returns from a link. Without the keys, that page would be
 * the web site, from which nothing leads back to the game.
 */
export function keepHostKeys(): void {
  if (!interopType || !hasHost()) return
  const storage = webStorage('session')
  storage.set('QUILLMAR_WEB_INTEROP_TYPE', interopType)
  storage.set('QUILLMAR_WEB_INTEROP_EMBEDDED_INFO', JSON.stringify(embeddedClientInfo))
}
