import { graphql } from 'react-relay'
import type { FindFriendsFetcher_Query } from '@/__generated__/FindFriendsFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import type { UserProfileOptions } from '@/ui/people/UserProfileDialogContext'
import { FindFriendsFragment } from './FindFriendsFragment'

interface Props {
  searchStr: string
  userProfileOptions: UserProfileOptions
}

/** A single search. */
export const FindFriendsFetcher = ({ searchStr, userProfileOptions }: Props) => (
  <QueryView<FindFriendsFetcher_Query>
    query={graphql`
      query FindFriendsFetcher_Query($username: String!) {
        ...FindFriendsFragment_query @arguments(username: $username)
      }
    `}
    variables={{ username: searchStr }}
    loading={<UIDelayedSpinner />}
  >
    {(query) => (
      <FindFriendsFragment query={query} searchStr={searchStr} userProfileOptions={userProfileOptions} />
    )}
  </QueryView>
)
