import { useCallback } from 'react'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'

interface MapObject {
  readonly id: string
  readonly post?: { readonly author?: { readonly id: string } | null } | null
}

/** Hides posts that the person has reported, and all posts by people they have blocked. */
export function useIsPostShown(): (mapObject: MapObject) => boolean {
  const { isEntityReported } = useReportedEntities()
  const { isUserBlocked } = useBlockedUsers()
  return useCallback(
    ({ id, post }) =>
      !isEntityReported(ReportedEntityKind.POST, id) && !(post?.author && isUserBlocked(post.author.id)),
    [isEntityReported, isUserBlocked],
  )
}
