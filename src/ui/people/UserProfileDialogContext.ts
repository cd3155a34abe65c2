import { createContext, type ReactNode, useContext } from 'react'

/** For one look at a profile. */
export interface UserProfileOptions {
  /** The person has gone from the profile to a conversation. */
  onClickMessage?: () => void
  renderAvatarAdornment?: () => ReactNode
}

export interface UserProfileDialog {
  /** Opens somebody's profile. `reportContext` tells moderation where the person was met. */
  viewUser(userId: string, reportContext?: string, options?: UserProfileOptions): void
}

export const UserProfileDialogContext = createContext<UserProfileDialog>({ viewUser: () => {} })

export const useUserProfileDialog = (): UserProfileDialog => useContext(UserProfileDialogContext)
