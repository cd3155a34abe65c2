import type { Environment } from 'relay-runtime'
import { isUserFriend } from '@/users/friends/isUserFriend'
import { CreateDMChannelMutation } from './CreateDMChannelMutation'
import { CreateMessageRequestMutation } from './CreateMessageRequestMutation'

/** Finds or begins the conversation with somebody, for strangers a message request, and returns its channel's id. */
export async function openConversationWithUser(
  environment: Environment,
  userId: string,
  currentUserId: string,
): Promise<string> {
  if (await isUserFriend(environment, userId)) {
    const conversation = await CreateDMChannelMutation.commit(environment, {
      currentUserId,
      userIds: [userId],
    })
    return conversation!.channel!.id
  }
  const request = await CreateMessageRequestMutation.commit(environment, { recipientId: userId })
  return request!.messageRequest!.channel!.id
}
