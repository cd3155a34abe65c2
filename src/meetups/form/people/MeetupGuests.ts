import type { PickerUser } from '@/clubs/members/PickerUser'

/** The people whom an existing meetup of a group already has. */
export interface MeetupGuests {
  eventId: string
  currentUserId: string
  goingMembers: readonly PickerUser[]
  /** They can't be deselected any more. */
  alreadyInvitedUserIds: readonly string[]
  /** The whole group was invited, which can't be undone. */
  wasAllInvited: boolean
}
