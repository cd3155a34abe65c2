import type { PickerUser } from '@/clubs/members/PickerUser'

/** Those whom a meetup of a group already has. */
export interface MeetupGuests {
  eventId: string
  currentUserId: string
  goingMembers: readonly PickerUser[]
  /** Nobody takes them out any more. */
  alreadyInvitedUserIds: readonly string[]
  /** The whole group was invited, which stays. */
  wasAllInvited: boolean
}
