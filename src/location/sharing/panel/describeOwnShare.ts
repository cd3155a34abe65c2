import { toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'

interface Person {
  readonly id: string
  readonly displayName?: string | null
  readonly avatarUrl?: string | null
  readonly location?: string | null
}

/** What `LiveLocationSharePanel` shows about the person, and about their own share if one is running. */
export const describeOwnShare = (
  { id, displayName, avatarUrl, location }: Person,
  share: { readonly id: string; readonly expiresAt: string } | undefined,
) => ({
  isSharing: share !== undefined,
  shareSessionId: share?.id,
  expiresAt: share?.expiresAt,
  initialLocationLatLng: toLatLng(parseLocationString(location ?? '')),
  currentUser: { id, username: displayName, avatarUrl },
})
