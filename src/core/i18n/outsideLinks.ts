import { DEFAULT_LANGUAGE } from '../config/build'
import { LocaleStore } from '../storage/LocaleStore'
import { EXTERNAL_LINKS } from '../tables/externalLinks'
import { OUTSIDE_SITES } from '../tables/outsideSites'
import {
  HELP_CENTER_LANGUAGE_CODES,
  HELP_CENTER_PATH_LANGUAGES,
  MRL_SITE_LANGUAGES,
  MRL_WEB_STORE_LOCALES,
} from './siteLanguages'

const deviceLanguage = (): string => LocaleStore.getDeviceLanguageCode() ?? DEFAULT_LANGUAGE

/** The address of a legal page in the device's language. */
export const withHelpCenterLanguage = (url: string): string => {
  const language = HELP_CENTER_LANGUAGE_CODES.get(deviceLanguage())
  return language ? `${url}?hl=${language}` : url
}

/** The address of a help page in the language of the app's texts. */
export const localizeHelpCenterPath = (url: string, uiLanguage: string): string => {
  const [code = ''] = uiLanguage.split('-')
  const language = HELP_CENTER_PATH_LANGUAGES.get(uiLanguage) ?? HELP_CENTER_PATH_LANGUAGES.get(code)
  return language ? url.replace('/hc/en/', `/hc/${language}/`) : url
}

export const getMrlCommunityAmbassadorPostUrl = (): string => {
  const language = MRL_SITE_LANGUAGES.get(deviceLanguage()) ?? DEFAULT_LANGUAGE
  return EXTERNAL_LINKS.MRL_WEB_SITE_URL + language + EXTERNAL_LINKS.MRL_COMMUNITY_AMBASSADOR_POST_PATH
}

export const getCommunitySiteUrl = (): string =>
  deviceLanguage() === 'pt' ? EXTERNAL_LINKS.COMMUNITY_SITE_PT_URL : EXTERNAL_LINKS.COMMUNITY_SITE_URL

export const getGrhCommunityAmbassadorNewsUrl = (): string => {
  switch (deviceLanguage()) {
    case 'ko':
      return EXTERNAL_LINKS.GRH_COMMUNITY_AMBASSADOR_NEWS_KO_URL
    case 'ja':
      return EXTERNAL_LINKS.GRH_COMMUNITY_AMBASSADOR_NEWS_JA_URL
    case 'zh':
    case 'zh-TW':
      return EXTERNAL_LINKS.GRH_COMMUNITY_AMBASSADOR_NEWS_ZH_URL
    default:
      return EXTERNAL_LINKS.GRH_COMMUNITY_AMBASSADOR_NEWS_URL
  }
}

/** Morletta's store. The caller can add to the query, for instance a campaign. */
export const getMrlWebStoreUrl = (extraQuery?: string): string => {
  const locale = MRL_WEB_STORE_LOCALES.get(deviceLanguage())
  const query = [locale && `lang=${locale}`, extraQuery].filter(Boolean).join('&')
  return OUTSIDE_SITES.morlettaStore + (query && `/?${query}`)
}
