import type { PickerUser } from '@/clubs/members/PickerUser'
import { compareNames } from '@/core/i18n/compareNames'
import { joinList } from '@/core/i18n/joinTexts'

/** "You, alice, Bob": the current user comes first, under the name `you`. */
export function getCommaDelimitedGoingMembers(
  members: readonly PickerUser[],
  currentUserId: string,
  you: string,
): string {
  const isMe = ({ id }: PickerUser) => id === currentUserId
  const others = members
    .filter((member) => !isMe(member))
    .sort((first, second) => compareNames(first.name, second.name))
  return joinList([...(members.some(isMe) ? [you] : []), ...others.map(({ name }) => name)])
}
