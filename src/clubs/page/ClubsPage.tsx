import { graphql } from 'react-relay'
import type { Clubs_page_Query } from '@/__generated__/Clubs_page_Query.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UITabPane } from '@/ui/pages/UITabPane'
import { ClubSlides } from './ClubSlides'

const ClubsPageSkeleton = lazyPart(() => import('./ClubsPageSkeleton'))
export const ClubsPageView = lazyPart(() => {
  // Loading the page ahead also needs what is shown until its data has come.
  ClubsPageSkeleton.preload().catch(() => {})
  return import('./ClubsPageView')
}, ClubsPageSkeleton)

/** Administrators are in many clubs, so their query asks for more. */
export function ClubsPage({ isSuperAdmin }: { isSuperAdmin: boolean }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const pageLength = isSuperAdmin ? 100 : 50
  return (
    <ClubSlides>
      <UITabPane title={t('GROUPS')} scrollable={false}>
        <QueryView<Clubs_page_Query>
          query={graphql`
            query Clubs_page_Query(
              $numberOfClubsToFetchInitially: Int!
              $after: String
              $hasEnabledReorderClubsFeatureFlag: Boolean!
            ) {
              me {
                id
                memberOf(first: $numberOfClubsToFetchInitially, after: $after)
                @skip(if: $hasEnabledReorderClubsFeatureFlag)
                @connection(key: "ClubListForLayoutV2_memberOf") {
                  edges {
                    node {
                      id
                      amIMember
                      ...ClubListForLayoutV2_clubs
                    }
                  }
                  pageInfo {
                    endCursor
                    hasNextPage
                  }
                }
              }
              orderedMemberOf @include(if: $hasEnabledReorderClubsFeatureFlag) {
                ... on ClubOrder {
                  club {
                    id
                    name
                    amIMember
                    ...ClubListItem_club
                  }
                }
              }
            }
          `}
          variables={{
            numberOfClubsToFetchInitially: pageLength,
            hasEnabledReorderClubsFeatureFlag: hasFeatureFlag(FeatureFlag.REORDER_CLUBS),
          }}
          fetchPolicy="store-and-network"
          loading={<ClubsPageSkeleton />}
          failure={(retry) => (
            <ErrorPanel errorMessage={t('SORRY_WERE_HAVING_TROUBLE_LOADING_YOUR_GROUPS')} reload={retry} />
          )}
        >
          {({ me, orderedMemberOf }) =>
            me && <ClubsPageView me={me} orderedMemberOf={orderedMemberOf} pageLength={pageLength} />
          }
        </QueryView>
      </UITabPane>
    </ClubSlides>
  )
}
