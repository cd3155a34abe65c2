import { mergeQuery } from '../url/query'
import { embeddedClientInfo, interopType, isEmbedded } from './hostBridge'

/**
 * An address of the app with the host's keys, which tell a reloaded page in which game it runs. The present address
 * lacks them, since the app's start has removed them.
 */
export function addressWithHostKeys(pathname: string, search = ''): string {
  if (!isEmbedded || !interopType) return pathname + search
  const hostKeys = { interopType, embeddedClientInfo: JSON.stringify(embeddedClientInfo) }
  return `${pathname}?${mergeQuery(hostKeys, search)}`
}
