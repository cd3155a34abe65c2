import type { ReactNode } from 'react'
import { graphql } from 'react-relay'
import type { UserManageFriendsPage_Query } from '@/__generated__/UserManageFriendsPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { isEmbedded } from '@/core/host/hostBridge'
import { useTranslation } from '@/core/i18n/useTranslation'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UINavPane } from '@/ui/slides/UINavPane'
import { FriendsPane } from './FriendsPane'

/** The person's friends, as a slide. Its title counts them, so until they are known another one stands there. */
export default function UserManageFriendsPage({ close }: { close: () => void }) {
  const { t } = useTranslation()
  const renderPane = (content: ReactNode) => (
    <UINavPane title={t('FRIENDS')} onClickBack={close} respectSafeArea={!isEmbedded}>
      {content}
    </UINavPane>
  )
  return (
    <QueryView<UserManageFriendsPage_Query>
      query={graphql`
        query UserManageFriendsPage_Query {
          me {
            ...useFriendsList_me
          }
        }
      `}
      variables={{}}
      fetchPolicy="store-and-network"
      loading={renderPane(<UIDelayedSpinner />)}
      failure={(retry) =>
        renderPane(
          <ErrorPanel errorMessage={t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN')} reload={retry} />,
        )
      }
    >
      {({ me }) => me && <FriendsPane me={me} close={close} />}
    </QueryView>
  )
}
