import { DEFAULT_LANGUAGE } from '../config/build'
import { embeddedClientInfo } from '../host/hostBridge'
import { webStorage } from '../storage/webStorage'
import { parseQuery } from '../url/query'

/** `index.html` reads this as well. */
const KEY = 'QUILLMAR_WEB_LANGUAGE'

/**
 * The language that the address asks for, or asked for earlier in this tab, since the app's own links don't repeat it.
 * Otherwise that of the host game.
 */
export function getAddressLanguage(): string {
  const stored = webStorage('session')
  const { language } = parseQuery(window.location.search)
  if (typeof language !== 'string' || !language) {
    return stored.get(KEY) ?? embeddedClientInfo.Language ?? DEFAULT_LANGUAGE
  }
  stored.set(KEY, language)
  return language
}
