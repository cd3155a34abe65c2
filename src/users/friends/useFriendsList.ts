import { graphql } from 'react-relay'
import type { useFriendsList_me$data, useFriendsList_me$key } from '@/__generated__/useFriendsList_me.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

export type Friend = useFriendsList_me$data['friendsList'][number]

/**
 * The person's friends. Their entries have no ids, so the record store knows them by their places in the list. All who
 * ask for the list ask for the same fields, or an answer could mix two friends.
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
