import { DEFAULT_LANGUAGE } from '../config/build'
import { OUTSIDE_SITES } from './outsideSites'

const { helpCenter, legal, product, morletta, franchise, grimhollow, community, communityPt } = OUTSIDE_SITES

/** Pages outside the app. */
export const EXTERNAL_LINKS = {
  FLARES_HELP_URL: `${helpCenter}/hc/en/34-quillmar/faq/3492-flares`,
  TERMS_OF_SERVICE_URL: `${legal}/terms`,
  TERMS_OF_SERVICE_EMBEDDED_URL: `${legal}/terms-embedded`,
  SUPPORT_URL: `${legal}/support?hl=en`,
  HELP_CENTER_URL: `${helpCenter}/hc/en/34-quillmar`,
  CONTACT_SUPPORT_HELP_URL: `${helpCenter}/hc/en/34-quillmar/faq/3519-how-to-contact-quillmar-support`,
  PRIVACY_POLICY_URL: `${legal}/privacy`,
  PRIVACY_POLICY_EMBEDDED_URL: `${legal}/privacy-embedded`,
  PLAYER_GUIDELINES_URL: `${legal}/guidelines`,
  OTHER_SIGN_IN_WAYS_HELP_URL: `${helpCenter}/hc/en/34-quillmar/faq/3448-other-ways-to-log-in-to-quillmar/`,
  BAN_APPEALS_HELP_URL: `${helpCenter}/hc/faq/3655-ban-appeals/`,
  PROFILE_VISIBILITY_HELP_URL: `${helpCenter}/hc/en/34-quillmar/faq/3487-what-can-others-see-about-me-in-quillmar/?p=web`,
  IP_POLICY_URL: `${legal}/ip-policy`,
  MRL_WEB_SITE_URL: `${morletta}/`,
  /** Only a path: it is added to the game site's address in the reader's language. */
  MRL_COMMUNITY_AMBASSADOR_POST_PATH: '/post/community-ambassador-program-relaunch/',
  COMMUNITY_SITE_URL: `${community}/`,
  COMMUNITY_SITE_PT_URL: `${communityPt}/`,
  QUILLMAR_WEB_SITE_URL: `${product}/`,
  MENTAL_HEALTH_RESOURCES_URL: `${legal}/safety/mental-health-resources/`,
  ORGANIZED_PLAY_URL: `${franchise}/us/play-morlet/about`,
  MRL_COMMUNITY_AMBASSADOR_FAQ_URL: `${morletta}/community-ambassador-faqs`,
  GRH_COMMUNITY_AMBASSADOR_NEWS_URL: `${grimhollow}/news/communityambassador`,
  GRH_COMMUNITY_AMBASSADOR_NEWS_KO_URL: `${grimhollow}/ko/news/communityambassador`,
  GRH_COMMUNITY_AMBASSADOR_NEWS_JA_URL: `${grimhollow}/ja/news/communityambassador`,
  GRH_COMMUNITY_AMBASSADOR_NEWS_ZH_URL: `${grimhollow}/zh/news/communityambassador`,

  getRedeemOfferCodesUrl: (language: string = DEFAULT_LANGUAGE): string => {
    const code = language.startsWith('zh') ? 'zh-hant' : language.split('-')[0]
    return `${helpCenter}/hc/${code}/6-morletta/faq/2394-redeeming-offer-codes/`
  },
}
