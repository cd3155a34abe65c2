import { mergeQuery } from '../url/query'
import { embeddedClientInfo, interopType, isEmbedded } from './hostBridge'

/**
 * An address of the app at which a reloaded page knows again in which game it runs: the start has taken the
 * host's keys out of the present one.
 */
export function addressWithHostKeys(pathname: string, search = ''): string {
  if (!isEmbedded || !interopType) return pathname + search
  const hostKeys = { interopType, embeddedClientInfo: JSON.stringify(embeddedClientInfo) }
  return `${pathname}?${mergeQuery(hostKeys, search)}`
}
