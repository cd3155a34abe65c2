import { QueryKeys } from '@/core/navigation/routes/QueryKeys'
import { parseQuery } from '@/core/url/query'

const { embeddedClientInfo, interopType, showClosedBeta, embeddedMrlIntent } = QueryKeys.root
const START_KEYS: string[] = [embeddedClientInfo, interopType, showClosedBeta, embeddedMrlIntent]

/** Takes what the host said at the start out of the address, and with it values that say nothing. */
export const cleanAddress = (): void => {
  try {
    const query = Object.entries(parseQuery(window.location.search))
      .filter(([key, value]) => value && !START_KEYS.includes(key))
      .map(([key, value]) => `${encodeURIComponent(key)}=${[value].flat().map(encodeURIComponent).join()}`)
      .join('&')
    window.history.replaceState(null, '', window.location.pathname + (query && `?${query}`))
  } catch (error) {
    console.error('Error cleaning up url after app init', error)
  }
}
