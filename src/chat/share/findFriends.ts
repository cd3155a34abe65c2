import type { Friend } from '@/users/friends/useFriendsList'
import { ChannelType } from '../conversation/ChannelType'
import type { ListedConversation } from '../list/DmConnectionLoader'

/** Friends whose name contains the text, but for those whose conversation the list shows already. */
export function findFriends(
  friends: readonly Friend[],
  text: string,
  conversations: readonly Pick<ListedConversation, 'type' | 'members'>[],
): Friend[] {
  const wanted = text.trim().toLowerCase()
  const isThere = (id: string) =>
    conversations.some(({ type, members }) => type === ChannelType.DM_ONE_ONE && members[0]?.id === id)
  return friends.filter(
    ({ userId, displayname, username }) =>
      [displayname, username].some((word) => word.toLowerCase().includes(wanted)) && !isThere(userId),
  )
}
