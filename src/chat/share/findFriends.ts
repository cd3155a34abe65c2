import { ChannelType } from '../conversation/ChannelType'
import type { Conversation } from '../conversation/describeConversation'

/** Friends whose name contains the text, but for those whose conversation the list shows already. */
export function findFriends(
  friends: readonly Conversation[],
  text: string,
  conversations: readonly Conversation[],
): Conversation[] {
  const wanted = text.trim().toLowerCase()
  const isThere = (id: string) =>
    conversations.some(({ type, members }) => type === ChannelType.DM_ONE_ONE && members[0]?.id === id)
  return friends.filter(
    ({ id, name, members }) =>
      [name, members[0]?.username].some((word) => word?.toLowerCase().includes(wanted)) && !isThere(id),
  )
}
