import { graphql } from 'react-relay'
import type { Environment } from 'relay-runtime'
import type { isUserFriend_Query } from '@/__generated__/isUserFriend_Query.graphql'
import { fetchData } from '@/core/graphql/fetchData'

/** Asks the backend whether somebody is a friend right now. */
export async function isUserFriend(environment: Environment, userId: string): Promise<boolean> {
  const { userById } = await fetchData<isUserFriend_Query>(
    environment,
    graphql`
      query isUserFriend_Query($userId: ID!) {
        userById(id: $userId) {
          isMyFriend
        }
      }
    `,
    { userId },
  )
  return userById?.isMyFriend ?? false
}
