import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { fetchRelation_Query } from '@/__generated__/fetchRelation_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks the backend whether somebody is a friend, invited or blocked, which also updates the screens that show it. */
export async function fetchRelation(
  environment: Environment,
  userId: string,
  impersonateAppId?: boolean | null,
) {
  const { userById } = await fetchData<fetchRelation_Query>(
    environment,
    graphql`
      query fetchRelation_Query($userId: ID!, $impersonateAppId: Boolean) {
        me {
          ...BlockedUserList_me
          ...useFriendsList_me
        }
        userById(id: $userId) {
          isBlocked
          isMyFriend
          hasFriendRequestedMe
          hasPendingFriendInviteFromMe(impersonateAppId: $impersonateAppId)
        }
      }
    `,
    { userId, impersonateAppId },
  )
  if (!userById) throw new Error('The backend does not know this person')
  return userById
}
