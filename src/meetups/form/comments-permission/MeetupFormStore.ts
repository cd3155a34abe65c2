import { BasePreferencesStorage } from '@/core/storage/BasePreferencesStorage'
import type { CommentsPermission } from './CommentsPermission'

/** What the meetup form remembers. It shares the onboarding record; the key is spelled as devices hold it. */
export const MeetupFormStore = new BasePreferencesStorage<{ meetupCommentsPermissons: CommentsPermission }>(
  'OnboardingStore',
)
