import { createContext, type ReactNode, useContext } from 'react'
import type { ReportContext } from './ReportContext'

/** Options for opening a profile once. */
export interface UserProfileOptions {
  /** Called when the person goes from the profile to a conversation. */
  onClickMessage?: () => void
  renderAvatarAdornment?: () => ReactNode
  /** Shown below everything else. */
  renderEnd?: () => ReactNode
}

/** What profiles offer in one part of the app. Parts inside it inherit this, unless they say otherwise. */
export interface UserProfileDialogOptions {
  disableDms?: boolean
  disableInviteToClubs?: boolean
  /** Sends friend invitations as the game's own, without asking first. */
  impersonateAppIdOnFriendInvite?: boolean
}

export interface UserProfileDialog {
  /** Opens somebody's profile. */
  viewUser(userId: string, reportContext?: ReportContext, options?: UserProfileOptions): void
  parentOptions?: UserProfileDialogOptions
}

export const UserProfileDialogContext = createContext<UserProfileDialog>({ viewUser: () => {} })

export const useUserProfileDialog = (): UserProfileDialog => useContext(UserProfileDialogContext)
