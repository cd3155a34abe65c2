import { useCallback } from 'react'
import { ReportedEntityKind, useReportedEntities } from '@/support/reported/ReportedEntityContext'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'

interface MapObject {
  readonly id: string
  readonly post?: { readonly author?: { readonly id: string } | null } | null
}

/**
 * Hides posts that the person has reported, and all posts by people they have blocked. Posts also tell where their
 * authors are, so people whom an author has blocked don't see them either.
 */
export function useIsPostShown(): (mapObject: MapObject) => boolean {
  const { isEntityReported } = useReportedEntities()
  const { isUserBlocked, hasUserBlockedMe } = useBlockedUsers()
  return useCallback(
    ({ id, post }) => {
      const authorId = post?.author?.id
      const isBlocked = authorId !== undefined && (isUserBlocked(authorId) || hasUserBlockedMe(authorId))
      return !isBlocked && !isEntityReported(ReportedEntityKind.POST, id)
    },
    [isEntityReported, isUserBlocked, hasUserBlockedMe],
  )
}
