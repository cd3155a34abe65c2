import type { Location } from '@/core/geo/LatLng'
import type { Translate } from '@/core/i18n/useTranslation'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { buildMapObjectDeepLink } from '@/core/navigation/deep-links/buildMapObjectDeepLink'

export interface SharedPost {
  readonly body: string | null | undefined
  readonly photoUrls: readonly string[]
  readonly author:
    | { readonly displayName: string | null | undefined; readonly username: string | null | undefined }
    | null
    | undefined
  readonly location: Location | null | undefined
  readonly game: string | null | undefined
}

/** The title and the link with which a post is shared out of the app. The link shows it on the map. */
export function getPostShareMetadata(t: Translate, post: SharedPost, mapObjectId: string | null | undefined) {
  if (!mapObjectId) return { title: t('JOIN_ORVENDA_CHAT'), url: buildAppOpenDeepLink() }
  const { body, photoUrls, author, location, game } = post
  const title = body ?? ''
  const description = author?.displayName || author?.username || ''
  const url = buildMapObjectDeepLink(
    { mapObjectId, location, game: game ?? '' },
    { title, description, image: photoUrls[0] },
  )
  return { title, url }
}
