import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { hasBlockedUser_Query } from '@/__generated__/hasBlockedUser_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks the backend whether the person has blocked somebody. Then screens show what that has brought, or its end. */
export async function hasBlockedUser(environment: Environment, userId: string): Promise<boolean> {
  const { userById } = await fetchData<hasBlockedUser_Query>(
    environment,
    graphql`
      query hasBlockedUser_Query($userId: ID!) {
        me {
          ...BlockedUserList_me
        }
        userById(id: $userId) {
          isBlocked
          isMyFriend
        }
      }
    `,
    { userId },
  )
  if (!userById) throw new Error('The backend does not know this person')
  return userById.isBlocked
}
