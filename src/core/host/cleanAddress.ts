import { QueryKeys } from '../navigation/routes/QueryKeys'
import { parseQuery } from '../url/query'

const { embeddedClientInfo, interopType, showClosedBeta, embeddedMrlIntent } = QueryKeys.root
const START_KEYS: string[] = [embeddedClientInfo, interopType, showClosedBeta, embeddedMrlIntent]

/** Removes from the address what the host game put there for the app's start, and all keys without a value. */
export const cleanAddress = (): void => {
  try {
    const query = Object.entries(parseQuery(window.location.search))
      .filter(([key, value]) => value && !START_KEYS.includes(key))
      .map(([key, value]) => `${encodeURIComponent(key)}=${[value].flat().map(encodeURIComponent).join()}`)
      .join('&')
    // If the path began with two slashes, it would name another host as soon as the app changes its address.
    const path = window.location.pathname.replace(/^\/+/, '/')
    window.history.replaceState(window.history.state, '', path + (query && `?${query}`))
  } catch (error) {
    console.error('Error cleaning up url after app init', error)
  }
}
