import { type PropsWithChildren, useMemo } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { useDialog } from '@/ui/dialogs/useDialog'
import { ReportContext } from '@/ui/people/ReportContext'
import {
  type UserProfileDialog as Opener,
  UserProfileDialogContext,
  type UserProfileDialogOptions,
  type UserProfileOptions,
  useUserProfileDialog,
} from '@/ui/people/UserProfileDialogContext'

const UserProfileDialog = lazyPart(() => import('./UserProfileDialog'))

/** Whose profile is opened, and from where. */
export interface ViewedUser {
  userId: string
  reportContext: ReportContext
  options?: UserProfileOptions
}

/** Lets every screen inside it open people's profiles. Options that it doesn't set come from the provider around it. */
export function UserProfileDialogProvider({ children, ...own }: PropsWithChildren<UserProfileDialogOptions>) {
  const { parentOptions } = useUserProfileDialog()
  const disableDms = own.disableDms ?? parentOptions?.disableDms
  const disableInviteToClubs = own.disableInviteToClubs ?? parentOptions?.disableInviteToClubs
  const impersonateAppIdOnFriendInvite =
    own.impersonateAppIdOnFriendInvite ?? parentOptions?.impersonateAppIdOnFriendInvite
  usePreload(UserProfileDialog)

  const { open, close, dialog } = useDialog((viewed: ViewedUser, controls) => (
    <UserProfileDialog {...viewed} {...controls} />
  ))
  const opener = useMemo<Opener>(
    () => ({
      viewUser(userId, reportContext = ReportContext.UNKNOWN, options) {
        close()
        open({ userId, reportContext, options })
      },
      parentOptions: { disableDms, disableInviteToClubs, impersonateAppIdOnFriendInvite },
    }),
    [open, close, disableDms, disableInviteToClubs, impersonateAppIdOnFriendInvite],
  )
  return (
    <UserProfileDialogContext value={opener}>
      {children}
      {dialog}
    </UserProfileDialogContext>
  )
}
