import type { Environment } from 'relay-runtime'
import { CreateDMChannelMutation } from './CreateDMChannelMutation'
import { CreateMessageRequestMutation } from './CreateMessageRequestMutation'

interface Between {
  userId: string
  currentUserId: string
  isFriend: boolean
}

/**
 * Finds or begins the conversation with somebody and returns its channel's id. Friends have one at once, strangers are
 * asked first. Rejects with the whole error, for its code.
 */
export async function openConversationWithUser(
  environment: Environment,
  { userId, currentUserId, isFriend }: Between,
): Promise<string> {
  const channel = isFriend
    ? (await CreateDMChannelMutation.commit(environment, { currentUserId, userIds: [userId] }))?.channel
    : (await CreateMessageRequestMutation.commit(environment, { recipientId: userId }))?.messageRequest
        ?.channel
  if (!channel) throw new Error('There is no conversation')
  return channel.id
}
