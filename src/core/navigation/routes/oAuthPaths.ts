import { RouteSegment } from './RouteSegment'

/** The pages to which outside services send people back, under "/oauth". */
export const OAuthPageSegment = {
  discord: 'discord',
  notAvailable: '404',
  error: 'error',
} as const

export const getOAuthPath = (page: keyof typeof OAuthPageSegment): string =>
  `/${RouteSegment.oauth}/${OAuthPageSegment[page]}`
