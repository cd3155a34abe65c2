import personAdd from 'ionicons/svg/person-add-outline.svg?raw'
import { useState } from 'react'
import { graphql } from 'react-relay'
import type { FindFriendsFragment_query$key } from '@/__generated__/FindFriendsFragment_query.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { buildAppOpenDeepLink } from '@/core/navigation/deep-links/buildAppOpenDeepLink'
import { CopyOrShareLinkButton } from '@/ui/actions/CopyOrShareLinkButton'
import { UserCommunityBadge } from '@/ui/badges/UserCommunityBadge'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { ReportContext } from '@/ui/people/ReportContext'
import { UserList } from '@/ui/people/UserList'
import { type UserProfileOptions, useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { usePersonName } from '@/ui/people/usePersonName'
import { UIText } from '@/ui/text/UIText'
import styles from './FindFriendsFragment.module.css'
import { toFindFriendsResults } from './toFindFriendsResults'
import { useAddFriend } from './useAddFriend'
import { useFriendUpdates } from './useFriendUpdates'

interface Props {
  query: FindFriendsFragment_query$key
  searchStr: string
  userProfileOptions: UserProfileOptions
}

/** The people whom a search has found, with a button to invite each. */
export function FindFriendsFragment({ query, searchStr, userProfileOptions }: Props) {
  const { t } = useTranslation()
  const getName = usePersonName()
  const { viewUser } = useUserProfileDialog()
  const { addFriend, dialog } = useAddFriend()
  useFriendUpdates()
  const { me, users } = useFragmentData(
    graphql`
      fragment FindFriendsFragment_query on Query @argumentDefinitions(username: { type: "String!" }) {
        me {
          id
        }
        users(username: $username) {
          id
          username
          displayName
          avatarUrl
          badges {
            badgeType
            alias
          }
          isMyFriend
          hasPendingFriendInviteFromMe
        }
      }
    `,
    query,
  )
  // Whoever becomes a friend while the results are open stays in the list.
  const [friendIds] = useState(() => users.flatMap(({ id, isMyFriend }) => (isMyFriend ? id : [])))
  const results = toFindFriendsResults(users, { hiddenIds: [me?.id, ...friendIds], searchStr, getName })
  const emptyText = friendIds.length
    ? 'FIND_FRIENDS_ONLY_FRIENDS_FOUND'
    : 'FIND_FRIENDS_EMPTY_STATE_WITH_INVITE'

  return (
    <>
      <div role="status">
        {results.length === 0 && (
          <div className={styles.empty}>
            <UIText color="medium">
              {t(searchStr ? emptyText : 'FIND_FRIENDS_PLACEHOLDER_WITH_INVITE')}
            </UIText>
            <CopyOrShareLinkButton
              link={buildAppOpenDeepLink()}
              btnText={t('INVITE_TO_ORVENDA_SOCIAL')}
              btnIcon={personAdd}
            />
          </div>
        )}
      </div>
      <UserList
        users={results}
        renderAvatarAdornment={({ badges }) => (
          <UserCommunityBadge badges={badges} overflow="top-left-user-56" />
        )}
        renderEndAdornment={({ id, name, isMyFriend, hasPendingFriendInviteFromMe: isPending }) => {
          const isSettled = isMyFriend || isPending
          const label = t(isMyFriend ? 'FRIEND' : isPending ? 'PENDING' : 'ADD')
          return (
            <UIAsyncButton
              fill="outline"
              color="dark"
              size="small"
              // With `disabled`, the button could not get the focus back when the question closes.
              aria-disabled={isSettled}
              aria-label={`${label}, ${name}`}
              onClick={(event) => {
                event.stopPropagation()
                return isSettled || addFriend({ id, name })
              }}
            >
              {label}
            </UIAsyncButton>
          )
        }}
        onClickUser={({ id }) => viewUser(id, ReportContext.FIND_FRIENDS, userProfileOptions)}
      />
      {dialog}
    </>
  )
}
