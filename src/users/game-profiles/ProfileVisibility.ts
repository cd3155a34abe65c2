import type { TextKey } from '@/core/i18n/TextKey'

/** Who can see that somebody plays a game. */
export const ProfileVisibility = {
  EVERYONE: 'EVERYONE',
  FRIENDS: 'FRIENDS',
  PRIVATE: 'PRIVATE',
} as const

export type ProfileVisibility = keyof typeof ProfileVisibility

export const PROFILE_VISIBILITY_LABELS: Record<ProfileVisibility, TextKey> = {
  EVERYONE: 'EVERYONE',
  FRIENDS: 'FRIENDS',
  PRIVATE: 'ONLY_ME',
}
