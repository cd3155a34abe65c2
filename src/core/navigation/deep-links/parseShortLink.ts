import { AppConfig } from '../../config/AppConfig'
import { RouteSegment } from '../routes/RouteSegment'

export const ShortLinkType = {
  /** The link contains the id of its meetup. */
  DETERMINISTIC: 'deterministic',
  /** Only the backend knows where the link leads. */
  DYNAMIC: 'dynamic',
} as const

/** The action under which a failure is reported. */
export const ShortLinkErrorSource = {
  DETERMINISTIC: 'EVENT_LOOKUP_BY_DETERMINISTIC_SHORT_LINK',
  DYNAMIC: 'SHORT_LINK_QUERY',
} as const

export interface ShortLink {
  id: string
  type: (typeof ShortLinkType)[keyof typeof ShortLinkType]
  errorSource: (typeof ShortLinkErrorSource)[keyof typeof ShortLinkErrorSource]
}

const SHORT_LINK_PATH_PATTERN = /^\/e\/([\w-]+)$/

const parseUrl = (address: string): URL | null => {
  try {
    return new URL(address)
  } catch {
    return null
  }
}

const shortLinkOrigin = parseUrl(AppConfig.get('QUILLMAR_APP_SHORT_LINK_URL'))?.origin

const isShortLinkUrl = ({ origin }: URL): boolean =>
  shortLinkOrigin !== undefined && origin === shortLinkOrigin

/** The attribution service resolves its own links, which may have the same host as ours. */
const isAttributionLink = ({ href }: URL): boolean =>
  href.startsWith(AppConfig.get('QUILLMAR_APP_APPSFLYER_DEEPLINK_URL'))

/** The web site may have the same host, too. A short link leads browsers to one of its pages. */
const isWebPage = ({ pathname }: URL): boolean =>
  Object.values(RouteSegment).some((segment) => pathname.startsWith(`/${segment}/`))

/** The id in a short link to a meetup, and how to look it up. Null for any other address. */
export function parseShortLink(address: string): ShortLink | null {
  const url = parseUrl(address)
  if (!url || !isShortLinkUrl(url) || isAttributionLink(url) || isWebPage(url)) return null
  const meetupId = SHORT_LINK_PATH_PATTERN.exec(url.pathname)?.[1]
  if (meetupId) {
    return {
      id: meetupId,
      type: ShortLinkType.DETERMINISTIC,
      errorSource: ShortLinkErrorSource.DETERMINISTIC,
    }
  }
  const id = url.pathname.slice(1)
  return id ? { id, type: ShortLinkType.DYNAMIC, errorSource: ShortLinkErrorSource.DYNAMIC } : null
}
