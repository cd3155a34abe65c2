import { DEFAULT_LANGUAGE } from '../config/build'
import { parseQuery } from '../url/query'

/** The language that the page's address asks for. */
export const getAddressLanguage = (): string => {
  const { language } = parseQuery(window.location.search)
  return (typeof language === 'string' && language) || DEFAULT_LANGUAGE
}
