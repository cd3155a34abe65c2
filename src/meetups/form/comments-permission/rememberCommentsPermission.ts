import { CommentsPermission } from './CommentsPermission'
import { MeetupFormStore } from './MeetupFormStore'

const isKnown = (value: string): value is CommentsPermission =>
  Object.values<string>(CommentsPermission).includes(value)

/** Makes this the default for the next meetup. */
export function rememberCommentsPermission(permission: string): void {
  if (isKnown(permission)) MeetupFormStore.set('meetupCommentsPermissons', permission)
}

export const getRememberedCommentsPermission = (): CommentsPermission =>
  MeetupFormStore.get('meetupCommentsPermissons') ?? CommentsPermission.ORGANIZERS_ONLY
