import type { Environment } from 'relay-runtime'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { AcceptFriendInviteMutation } from './AcceptFriendInviteMutation'
import { CreateFriendInviteMutation } from './CreateFriendInviteMutation'

/**
 * Invites somebody to be a friend, without asking first. If they have invited the person in the meantime, it accepts
 * that invitation instead. Rejects with the whole error.
 */
export async function inviteOrAccept(
  environment: Environment,
  userId: string,
  impersonateAppId?: boolean,
): Promise<void> {
  try {
    await CreateFriendInviteMutation.commit(environment, { userId, impersonateAppId })
  } catch (error) {
    if (getErrorCode(error) !== GraphQLErrorCode.FRIEND_INVITE_ALREADY_RECEIVED) throw error
    await AcceptFriendInviteMutation.commit(environment, { senderId: userId })
  }
}
