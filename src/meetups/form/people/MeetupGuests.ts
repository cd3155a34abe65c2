import type { PickerUser } from '@/clubs/members/PickerUser'

/** The people who already belong to an existing meetup of a group. */
export interface MeetupGuests {
  eventId: string
  currentUserId: string
  goingMembers: readonly PickerUser[]
  /** They can't be deselected any more. */
  alreadyInvitedUserIds: readonly string[]
  /** Whether the whole group was invited, which can't be undone. */
  wasAllInvited: boolean
}
