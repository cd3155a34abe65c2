import { graphql } from 'react-relay'
import type { UserPage_Query } from '@/__generated__/UserPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UITabPane } from '@/ui/pages/UITabPane'
import { UserPagesNavigator } from './UserPagesNavigator'

export const UserPageMainContent = lazyPart(() => import('./UserPageMainContent'), UIDelayedSpinner)

export function UserPage() {
  const { t } = useTranslation()
  return (
    <UserPagesNavigator>
      <UITabPane title={t('PROFILE')}>
        <QueryView<UserPage_Query>
          query={graphql`
          query UserPage_Query {
            me {
              ...UserPageMainContent_me
            }
          }
        `}
          variables={{}}
          failure={(retry) => (
            <ErrorPanel errorMessage={t('SORRY_WE_HAD_TROUBLE_LOADING_PROFILE')} reload={retry} />
          )}
        >
          {({ me }) => me && <UserPageMainContent me={me} />}
        </QueryView>
      </UITabPane>
    </UserPagesNavigator>
  )
}
