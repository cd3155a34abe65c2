import { graphql } from 'react-relay'
import type { UserProfileFetcher_Query } from '@/__generated__/UserProfileFetcher_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { useUserProfileDialog } from '@/ui/people/UserProfileDialogContext'
import { UserProfile } from './UserProfile'
import type { ViewedUser } from './UserProfileDialogProvider'

/** Loads a profile. Whatever the Relay store already has of it is shown at once. */
export function UserProfileFetcher({ userId, ...opening }: ViewedUser) {
  const { t } = useTranslation()
  const { parentOptions } = useUserProfileDialog()
  return (
    <QueryView<UserProfileFetcher_Query>
      query={graphql`
        query UserProfileFetcher_Query($userId: ID!, $impersonateAppId: Boolean) {
          me {
            id
          }
          userById(id: $userId) {
            id
            ...UserProfile_user @arguments(impersonateAppId: $impersonateAppId)
          }
          # The slide with the person's groups then opens at once.
          ...InviteToMyClubs_query @arguments(userId: $userId)
        }
      `}
      variables={{ userId, impersonateAppId: parentOptions?.impersonateAppIdOnFriendInvite }}
      fetchPolicy="store-and-network"
      force
      failure={() => <ErrorPanel errorMessage={t('SORRY_COULD_NOT_LOAD_USER_PROFILE')} />}
    >
      {({ me, userById }) =>
        me && userById ? (
          <UserProfile {...opening} user={userById} myUserId={me.id} />
        ) : (
          <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG')} />
        )
      }
    </QueryView>
  )
}
