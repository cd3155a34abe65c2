import { createContext, type ReactNode, useContext } from 'react'

/** Options for opening a profile once. */
export interface UserProfileOptions {
  /** Called when the person goes from the profile to a conversation. */
  onClickMessage?: () => void
  renderAvatarAdornment?: () => ReactNode
}

export interface UserProfileDialog {
  /** Opens somebody's profile. `reportContext` tells moderation where the person was met. */
  viewUser(userId: string, reportContext?: string, options?: UserProfileOptions): void
}

export const UserProfileDialogContext = createContext<UserProfileDialog>({ viewUser: () => {} })

export const useUserProfileDialog = (): UserProfileDialog => useContext(UserProfileDialogContext)
