import { graphql } from 'react-relay'
import type { UserFriendListFragment_me$key } from '@/__generated__/UserFriendListFragment_me.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { PeoplePicker } from '@/ui/pickers/PeoplePicker'
import { toPerson } from '@/users/friends/toPerson'
import { useFriendsList } from '@/users/friends/useFriendsList'
import { MAX_DM_RECIPIENTS } from './MAX_DM_RECIPIENTS'

interface Props {
  me: UserFriendListFragment_me$key
  hiddenUserIds?: readonly string[]
  updateSelectedUserIds: (userIds: string[]) => void
}

/** The friends who use the app, and for some people also those who have not answered their invitation yet. */
export function UserFriendListFragment({ hiddenUserIds, updateSelectedUserIds, ...props }: Props) {
  const { hasFeatureFlag } = useFeatureFlags()
  const me = useFragmentData(
    graphql`
      fragment UserFriendListFragment_me on User {
        ...useFriendsList_me
        pendingFriendList {
          userId
          username
          displayname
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
    props.me,
  )
  const friends = useFriendsList(me).filter(({ isQuillmar }) => isQuillmar)
  const pending = hasFeatureFlag(FeatureFlag.DM_PENDING_FRIENDS) ? me.pendingFriendList : []
  return (
    <PeoplePicker
      users={[...friends, ...pending].map(toPerson)}
      hiddenUserIds={hiddenUserIds}
      maximumSelectionAmount={MAX_DM_RECIPIENTS}
      onUsersUpdated={updateSelectedUserIds}
    />
  )
}
