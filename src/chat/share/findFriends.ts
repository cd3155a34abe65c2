import { matchesSearch } from '@/core/text/matchesSearch'
import type { Friend } from '@/users/friends/useFriendsList'
import { ChannelType } from '../conversation/ChannelType'
import type { ListedConversation } from '../list/DmConnectionLoader'

/** The id of the other person, or of the group. A friend keeps it when their conversation begins. */
export const getRecipientId = ({ id, type, members }: Pick<ListedConversation, 'id' | 'type' | 'members'>) =>
  (type === ChannelType.DM_ONE_ONE && members[0]?.id) || id

/** Friends whose name contains the text, except those whose conversation is already among the recipients. */
export function findFriends(
  friends: readonly Friend[],
  text: string,
  recipientIds: readonly string[],
): Friend[] {
  const wanted = text.trim()
  const listedIds = new Set(recipientIds)
  return friends.filter(
    ({ userId, displayname, username }) =>
      matchesSearch(wanted, [displayname, username]) && !listedIds.has(userId),
  )
}
