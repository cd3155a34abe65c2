import { BasePreferencesStorage } from '@/core/storage/BasePreferencesStorage'
import type { CommentsPermission } from './CommentsPermission'

/** What the meetup form remembers, in the onboarding's stored record. Devices have stored the key with this typo. */
export const MeetupFormStore = new BasePreferencesStorage<{ meetupCommentsPermissons: CommentsPermission }>(
  'OnboardingStore',
)
