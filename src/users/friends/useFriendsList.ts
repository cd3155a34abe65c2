import { graphql } from 'react-relay'
import type { useFriendsList_me$data, useFriendsList_me$key } from '@/__generated__/useFriendsList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

export type Friend = useFriendsList_me$data['friendsList'][number]

/**
 * The person's friends. The entries have no ids, so the Relay store identifies them by their positions in the list.
 * Every query for the list has to ask for the same fields, or an answer could mix up two friends.
 */
export const useFriendsList = (me: useFriendsList_me$key): readonly Friend[] =>
  useFragmentData(
    graphql`
      fragment useFriendsList_me on User {
        friendsList {
          userId
          username
          displayname
          isQuillmar
          hasQuillmarStandaloneAccess
          avatarUrl
          user {
            id
            badges {
              badgeType
              alias
            }
          }
        }
      }
    `,
    me,
  ).friendsList
