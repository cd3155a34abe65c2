import { useTranslation } from 'react-i18next'
import { graphql } from 'react-relay'
import type { UserPage_Query } from '@/__generated__/UserPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { lazyView } from '@/core/loading/lazyView'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { TabPage } from './TabPage'

const UserPageMainContent = lazyView(() => import('@/users/profile/UserPageMainContent'))

const ProfileFailure = ({ retry }: { retry: () => void }) => (
  <ErrorPanel errorMessage={useTranslation().t('SORRY_WE_HAD_TROUBLE_LOADING_PROFILE')} reload={retry} />
)

export const UserPage = () => (
  <TabPage content={UserPageMainContent}>
    <QueryView<UserPage_Query>
      query={graphql`
        query UserPage_Query {
          me {
            ...UserPageMainContent_me
          }
        }
      `}
      variables={{}}
      failure={(retry) => <ProfileFailure retry={retry} />}
    >
      {({ me }) => me && <UserPageMainContent me={me} />}
    </QueryView>
  </TabPage>
)
