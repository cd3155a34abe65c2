import { graphql, useRelayEnvironment } from 'react-relay'
import type { InviteToMyClubs_query$key } from '@/__generated__/InviteToMyClubs_query.graphql'
import type { InviteToMyClubsQuery } from '@/__generated__/InviteToMyClubsQuery.graphql'
import { EntryPoint } from '@/core/analytics/EntryPoint'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { GraphQLErrorCode } from '@/core/graphql/GraphQLErrorCode'
import { getErrorCode } from '@/core/graphql/getErrorCode'
import { QueryView } from '@/core/graphql/QueryView'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { useTranslation } from '@/core/i18n/useTranslation'
import { CommunityHostBadgeIcon } from '@/ui/badges/CommunityHostBadgeIcon'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { ListNote } from '@/ui/lists/ListNote'
import { usePageTitle } from '@/ui/pages/PageTitleContext'
import { UserList } from '@/ui/people/UserList'
import { usePersonName } from '@/ui/people/usePersonName'
import { useToast } from '@/ui/toasts/ToastContext'
import { useReportFailure } from '@/ui/toasts/useReportFailure'
import { InviteToClubMutation } from '../membership/InviteToClubMutation'
import { MyClubsConnectionLoader } from './MyClubsConnectionLoader'

interface Props {
  userId: string
}

/** The person's own groups. They can invite somebody to each of them. */
export default function InviteToMyClubs({ userId }: Props) {
  return (
    <QueryView<InviteToMyClubsQuery>
      query={graphql`
        query InviteToMyClubsQuery($userId: ID!) {
          ...InviteToMyClubs_query @arguments(userId: $userId)
        }
      `}
      variables={{ userId }}
      fetchPolicy="store-and-network"
    >
      {(query) => <MyClubs userId={userId} query={query} />}
    </QueryView>
  )
}

function MyClubs({ userId, ...props }: Props & { query: InviteToMyClubs_query$key }) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const getName = usePersonName()
  const { showSuccessToast } = useToast()
  const reportFailure = useReportFailure('UserProfileFragment')
  const { userById, outgoingPendingClubInvites } = useFragmentData(
    graphql`
      fragment InviteToMyClubs_query on Query @argumentDefinitions(userId: { type: "ID!" }) {
        userById(id: $userId) {
          username
          displayName
          memberOf {
            edges {
              node {
                id
              }
            }
          }
        }
        outgoingPendingClubInvites {
          recipientId
          clubId
        }
      }
    `,
    props.query,
  )
  usePageTitle(t('INVITE_USERNAME', { username: getName(userById ?? {}) }))

  const invite = async (clubId: string) => {
    try {
      await InviteToClubMutation.commit(environment, clubId, userId)
    } catch (error) {
      const isBanned = getErrorCode(error) === GraphQLErrorCode.USER_BANNED_FROM_CLUB
      const text = t(isBanned ? 'USER_IS_BANNED_FROM_GROUP' : 'FAILED_INVITE_USER')
      return reportFailure('InviteToClubMutation.commit', 'inviteUserToGroup', error, text)
    }
    entryPointTracker.addEntryPoint(EntryPoint.USER_PROFILE)
    showSuccessToast(t('INVITED_EXCLAMATION'))
  }
  const joinedIds = userById?.memberOf?.edges.map(({ node }) => node.id) ?? []
  const invitedIds = outgoingPendingClubInvites
    .filter(({ recipientId }) => recipientId === userId)
    .map(({ clubId }) => clubId)
  const getState = (clubId: string) => {
    if (joinedIds.includes(clubId)) return 'MEMBER'
    return invitedIds.includes(clubId) ? 'PENDING' : 'INVITE'
  }
  const renderButton = ({ id }: { id: string }) => {
    const state = getState(id)
    return (
      <UIAsyncButton
        size="small"
        fill="outline"
        color="dark"
        disabled={state !== 'INVITE'}
        onClick={() => invite(id)}
      >
        {t(state)}
      </UIAsyncButton>
    )
  }
  return (
    <MyClubsConnectionLoader>
      {({ connectionItems, renderListViewport }) =>
        renderListViewport(
          connectionItems.length > 0 ? (
            <UserList
              users={connectionItems}
              avatarSize={56}
              avatarStyle="square"
              renderAvatarAdornment={({ badgeGrants }) => (
                <CommunityHostBadgeIcon
                  entityType="group"
                  badgeGrants={badgeGrants}
                  variant="stroke"
                  size="large"
                  overflow="top-left-square-56"
                />
              )}
              renderEndAdornment={renderButton}
            />
          ) : (
            <ListNote>{t('NO_GROUPS_TO_INVITE_TO')}</ListNote>
          ),
        )
      }
    </MyClubsConnectionLoader>
  )
}
