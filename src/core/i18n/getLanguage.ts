import { Device } from '@capacitor/device'
import { DEFAULT_LANGUAGE } from '@/core/config/build'
import { isStandalone } from '@/core/platform/platform'
import { parseQuery } from '@/core/url/query'

/** The phone's language; elsewhere the one that the page's address asks for. */
export const getLanguage = async (): Promise<string> => {
  if (isStandalone) return (await Device.getLanguageCode()).value
  const { language } = parseQuery(window.location.search)
  return (typeof language === 'string' && language) || DEFAULT_LANGUAGE
}
