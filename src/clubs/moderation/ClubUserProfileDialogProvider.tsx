import { type PropsWithChildren, useMemo } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { ReportContext } from '@/ui/people/ReportContext'
import {
  type UserProfileDialog,
  UserProfileDialogContext,
  useUserProfileDialog,
} from '@/ui/people/UserProfileDialogContext'

const ClubUserProfileFetcher = lazyPart(() => import('./ClubUserProfileFetcher'))

interface Props extends PropsWithChildren {
  clubId: string | null | undefined
}

/** Profiles that are opened inside it also offer what the current user can do with somebody as a member of the club. */
export function ClubUserProfileDialogProvider({ clubId, children }: Props) {
  const { viewUser, parentOptions } = useUserProfileDialog()
  usePreload(ClubUserProfileFetcher)
  const opener = useMemo<UserProfileDialog>(
    () => ({
      viewUser: (userId, reportContext = ReportContext.CLUB_MEMBERS, options) =>
        viewUser(userId, reportContext, {
          renderEnd: () => clubId && <ClubUserProfileFetcher userId={userId} clubId={clubId} />,
          // A provider inside this one may already have set this for another club.
          ...options,
        }),
      parentOptions,
    }),
    [viewUser, parentOptions, clubId],
  )
  return <UserProfileDialogContext value={opener}>{children}</UserProfileDialogContext>
}
