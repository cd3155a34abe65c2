import { GameCode } from '../../src/core/tables/GameCode'
import type { UpdateUserNotificationSettingsInput } from '../__generated__/arguments'
import { Refusal } from '../graphql/Refusal'

/** What somebody is notified of. Check it before notifying them. */
export const createNotificationSettings = () => ({
  groupInvitationEnabled: true,
  groupNewMemberEnabled: true,
  groupMemberLocationShareEnabled: true,
  eventReminderEnabled: true,
  friendRequestEnabled: true,
  notificationDestinationSettings: 'LAST_ACTIVE_GAME',
  beaconSameLitScope: 'friends',
  beaconNearMeScope: 'anyone',
  postLikedScope: 'anyone',
  postFriendCreatedScope: 'anyone',
  postCreatedNearMeScope: 'friends',
  eventInviteScope: 'anyone',
  outgoingFlareScope: 'friends',
  marketingScope: 'none',
  meetupCheckInScope: 'anyone',
  meetupCommentHostCommentScope: 'anyone',
  meetupCommentNewCommentAsHostScope: 'anyone',
  meetupCommentNewReplyScope: 'anyone',
  meetupCommentNewCommentAsAttendeeScope: 'none',
})

export type NotificationSettings = ReturnType<typeof createNotificationSettings>

const SCOPES = ['none', 'friends', 'anyone']
const DESTINATIONS = ['LAST_ACTIVE_GAME', ...Object.keys(GameCode)]

/** Settings that are left out, or null, stay as they are. */
export function changeNotificationSettings(
  settings: NotificationSettings,
  input: UpdateUserNotificationSettingsInput,
): void {
  const changes = Object.entries(input).filter(([, value]) => value !== null && value !== undefined)
  for (const [name, value] of changes) {
    if (name.endsWith('Scope') && !SCOPES.includes(value as string))
      throw new Refusal('There is no such circle of people')
    if (name === 'notificationDestinationSettings' && !DESTINATIONS.includes(value as string))
      throw new Refusal('There is no such app')
  }
  Object.assign(settings, Object.fromEntries(changes))
}
