import { graphql } from 'react-relay'
import type { useFriends_Query } from '@/__generated__/useFriends_Query.graphql'
import { useLazyQuery } from '@/core/graphql/useLazyQuery'
import type { Friend } from '@/users/friends/useFriendsList'

/** Friends who use the app. Undefined while they load. */
export function useFriends(): readonly Friend[] | undefined {
  const { data, isRefused } = useLazyQuery<useFriends_Query>(
    graphql`
      query useFriends_Query {
        me {
          ...useFriendsList_me @relay(mask: false)
        }
      }
    `,
    {},
    true,
  )
  const friends = data?.me?.friendsList.filter(({ isQuillmar }) => isQuillmar)
  return friends ?? (data || isRefused ? [] : undefined)
}
