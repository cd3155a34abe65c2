import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { hasInvitedUser_Query } from '@/__generated__/hasInvitedUser_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/**
 * Asks the backend whether somebody has an invitation from the person to be friends, and has not answered it yet. Then
 * screens show that, or that they are friends by now.
 */
export async function hasInvitedUser(
  environment: Environment,
  userId: string,
  impersonateAppId: boolean | null | undefined,
): Promise<boolean> {
  const { userById } = await fetchData<hasInvitedUser_Query>(
    environment,
    graphql`
      query hasInvitedUser_Query($userId: ID!, $impersonateAppId: Boolean) {
        userById(id: $userId) {
          isMyFriend
          hasPendingFriendInviteFromMe(impersonateAppId: $impersonateAppId)
        }
      }
    `,
    { userId, impersonateAppId },
  )
  if (!userById) throw new Error('The backend does not know this person')
  return userById.hasPendingFriendInviteFromMe
}
