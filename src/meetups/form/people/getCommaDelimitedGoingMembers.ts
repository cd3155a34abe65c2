import { sortBy } from 'es-toolkit'
import type { PickerUser } from '@/clubs/members/PickerUser'

/** "You, alice, Bob": the current user comes first, under the name `you`. */
export function getCommaDelimitedGoingMembers(
  members: readonly PickerUser[],
  currentUserId: string,
  you: string,
): string {
  const isMe = ({ id }: PickerUser) => id === currentUserId
  const others = sortBy(
    members.filter((member) => !isMe(member)),
    [({ name }) => name.toLowerCase()],
  )
  return [...(members.some(isMe) ? [you] : []), ...others.map(({ name }) => name)].join(', ')
}
