import { graphql } from 'react-relay'
import type { Clubs_page_Query } from '@/__generated__/Clubs_page_Query.graphql'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { ClubRoutes } from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PAGE_NAV_SPRING_CONFIG } from '@/ui/motion/springs'
import { UITabPane } from '@/ui/pages/UITabPane'
import { pageSlide } from '@/ui/slides/PageSlide'
import { PageSlides } from '@/ui/slides/PageSlides'
import { ClubUserProfileDialogProvider } from '../moderation/ClubUserProfileDialogProvider'

const ClubsPageSkeleton = lazyPart(() => import('./ClubsPageSkeleton'))
export const ClubsPageView = lazyPart(() => import('./ClubsPageView'), ClubsPageSkeleton)

const SLIDES = [
  pageSlide({
    id: 'feed',
    path: '/:clubId/feed',
    title: 'MEETUPS',
    isList: true,
    Content: lazyPart(() => import('../feed/ClubActivityFeedPage'), UIDelayedSpinner),
  }),
  pageSlide({
    id: 'channel',
    path: '/:clubId/:channelId',
    isList: true,
    Content: lazyPart(() => import('../channels/chat/ClubChannelPage'), UIDelayedSpinner),
  }),
]

/** Administrators are in many clubs, so their query asks for more. */
export function ClubsPage({ isSuperAdmin }: { isSuperAdmin: boolean }) {
  const { t } = useTranslation()
  const { hasFeatureFlag } = useFeatureFlags()
  const { params } = useRouter()
  return (
    <ClubUserProfileDialogProvider clubId={params.clubId}>
      <PageSlides
        root={ClubRoutes.clubs}
        slides={SLIDES}
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs.root}
        animationSpringConfig={PAGE_NAV_SPRING_CONFIG}
      >
        <UITabPane title={t('GROUPS')} scrollable={false}>
          <QueryView<Clubs_page_Query>
            query={graphql`
            query Clubs_page_Query(
              $numberOfClubsToFetchInitially: Int!
              $hasEnabledReorderClubsFeatureFlag: Boolean!
            ) {
              me {
                ...ClubsPageView_me
                @arguments(
                  numberOfClubsToFetchInitially: $numberOfClubsToFetchInitially
                  hasEnabledReorderClubsFeatureFlag: $hasEnabledReorderClubsFeatureFlag
                )
              }
              orderedMemberOf @include(if: $hasEnabledReorderClubsFeatureFlag) {
                ...useMyClubs_orderedMemberOf
              }
            }
          `}
            variables={{
              numberOfClubsToFetchInitially: isSuperAdmin ? 100 : 50,
              hasEnabledReorderClubsFeatureFlag: hasFeatureFlag(FeatureFlag.REORDER_CLUBS),
            }}
            fetchPolicy="store-and-network"
            loading={<ClubsPageSkeleton />}
            failure={(retry) => (
              <ErrorPanel errorMessage={t('SORRY_WERE_HAVING_TROUBLE_LOADING_YOUR_GROUPS')} reload={retry} />
            )}
          >
            {({ me, orderedMemberOf }) => me && <ClubsPageView me={me} orderedMemberOf={orderedMemberOf} />}
          </QueryView>
        </UITabPane>
      </PageSlides>
    </ClubUserProfileDialogProvider>
  )
}
