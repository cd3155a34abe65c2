import { CommentsPermission } from './CommentsPermission'
import { MeetupFormStore } from './MeetupFormStore'

const isKnown = (value: string): value is CommentsPermission =>
  Object.values<string>(CommentsPermission).includes(value)

/** The next meetup begins with it. */
export function rememberCommentsPermission(permission: string): void {
  if (isKnown(permission)) MeetupFormStore.set('meetupCommentsPermissons', permission)
}

export const getRememberedCommentsPermission = (): CommentsPermission =>
  MeetupFormStore.get('meetupCommentsPermissons') ?? CommentsPermission.ORGANIZERS_ONLY
