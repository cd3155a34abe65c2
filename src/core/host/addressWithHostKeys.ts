import { mergeQuery } from '../url/query'
import { embeddedClientInfo, interopType, isEmbedded } from './hostBridge'

/**
 * An address of the app with the host's keys, which tell a reloaded page which game it runs in. The current address
 * lacks them, since they are removed when the app starts.
 */
export function addressWithHostKeys(pathname: string, search = ''): string {
  if (!isEmbedded || !interopType) return pathname + search
  const hostKeys = { interopType, embeddedClientInfo: JSON.stringify(embeddedClientInfo) }
  return `${pathname}?${mergeQuery(hostKeys, search)}`
}
