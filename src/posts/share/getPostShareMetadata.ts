import type { Location } from '@/core/geo/LatLng'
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

/** The title and the link for sharing a post outside the app. The link shows it on the map. */
export function getPostShareMetadata(
  { body, photoUrls, author, location, game }: SharedPost,
  mapObjectId: string,
) {
  const title = body ?? ''
  const description = author?.displayName || author?.username || ''
  const url = buildMapObjectDeepLink(
    { mapObjectId, location, game: game ?? '' },
    { title, description, image: photoUrls[0] },
  )
  return { title, url }
}
