import type { PropsWithChildren } from 'react'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { useClubsPageBaseRoute } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import { getClubsRootPath } from '@/core/navigation/routes/clubPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PAGE_NAV_SPRING_CONFIG } from '@/ui/motion/springs'
import { pageSlide } from '@/ui/slides/PageSlide'
import { PageSlides } from '@/ui/slides/PageSlides'
import { ClubUserProfileDialogProvider } from '../moderation/ClubUserProfileDialogProvider'

export const ClubChannelPage = lazyPart(() => import('../channels/chat/ClubChannelPage'), UIDelayedSpinner)

const SLIDES = [
  pageSlide({
    id: 'channel',
    path: '/:clubId/:channelId',
    isList: true,
    Content: ClubChannelPage,
  }),
  pageSlide({
    id: 'feed',
    path: '/:clubId/feed',
    title: 'MEETUPS',
    isList: true,
    Content: lazyPart(() => import('../feed/ClubActivityFeedPage'), UIDelayedSpinner),
  }),
]

/** A page that shows a group. The group's meetups and channels open over it. */
export function ClubSlides({ children }: PropsWithChildren) {
  const { clubId } = useRouter().params
  const baseRoute = useClubsPageBaseRoute()
  return (
    <ClubUserProfileDialogProvider clubId={clubId}>
      <PageSlides
        root={baseRoute}
        pagePath={getClubsRootPath(clubId, baseRoute)}
        slides={SLIDES}
        hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.clubs.root}
        animationSpringConfig={PAGE_NAV_SPRING_CONFIG}
      >
        {children}
      </PageSlides>
    </ClubUserProfileDialogProvider>
  )
}
