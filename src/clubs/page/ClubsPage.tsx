import { graphql } from 'react-relay'
import type { Clubs_page_Query } from '@/__generated__/Clubs_page_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { UITabPane } from '@/ui/pages/UITabPane'
import { ClubPagesNavigator } from './ClubPagesNavigator'

export const ClubsPageView = lazyPart(() => import('./ClubsPageView'), UIDelayedSpinner)

/** Administrators are in many clubs. */
export function ClubsPage({ isSuperAdmin }: { isSuperAdmin: boolean }) {
  const { t } = useTranslation()
  return (
    <ClubPagesNavigator>
      <UITabPane title={t('GROUPS')}>
        <QueryView<Clubs_page_Query>
          query={graphql`
          query Clubs_page_Query($numberOfClubsToFetchInitially: Int!) {
            me {
              ...ClubsPageView_me @arguments(numberOfClubsToFetchInitially: $numberOfClubsToFetchInitially)
            }
          }
        `}
          variables={{ numberOfClubsToFetchInitially: isSuperAdmin ? 100 : 50 }}
          fetchPolicy="store-and-network"
          failure={(retry) => (
            <ErrorPanel errorMessage={t('SORRY_WERE_HAVING_TROUBLE_LOADING_YOUR_GROUPS')} reload={retry} />
          )}
        >
          {({ me }) => me && <ClubsPageView me={me} />}
        </QueryView>
      </UITabPane>
    </ClubPagesNavigator>
  )
}
