/** Who can see that somebody plays a game. */
export const ProfileVisibility = {
  EVERYONE: 'EVERYONE',
  FRIENDS: 'FRIENDS',
  PRIVATE: 'PRIVATE',
} as const

export type ProfileVisibility = keyof typeof ProfileVisibility

/** Keys of their texts. */
export const PROFILE_VISIBILITY_LABELS: Record<ProfileVisibility, string> = {
  EVERYONE: 'EVERYONE',
  FRIENDS: 'FRIENDS',
  PRIVATE: 'ONLY_ME',
}
