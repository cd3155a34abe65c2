import { Navigate, Route } from 'react-router'
import { lazyPart } from '@/core/loading/lazyPart'
import { RootRoutes } from '@/core/navigation/RootRoutes'
import { getPublicPath } from '@/core/navigation/routes/publicPaths'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { PublicGroupPage } from './group/PublicGroupPage'
import { PublicMeetupPage } from './meetup/PublicMeetupPage'
import { PublicMeetupWithoutLocationPage } from './meetup/PublicMeetupWithoutLocationPage'

const NotFoundPage = lazyPart(() => import('@/ui/pages/NotFoundPage'), UIDelayedSpinner)
const OAuthSuccessPage = lazyPart(() => import('./sign-in/OAuthSuccessPage'))
const CommunityAmbassadorMapQR = lazyPart(
  () => import('./community-map/CommunityAmbassadorMapQR'),
  UIDelayedSpinner,
)

export const PublicRouter = () => (
  <RootRoutes>
    <Route path={getPublicPath('communityMap')} element={<CommunityAmbassadorMapQR />} />
    <Route
      path={getPublicPath('discovery')}
      element={<Navigate to={`${getPublicPath('discovery')}/collection`} replace />}
    />
    <Route path={`${getPublicPath('meetup')}/:meetupId`} element={<PublicMeetupPage />} />
    <Route
      path={`${getPublicPath('meetupWithoutLocation')}/:meetupId`}
      element={<PublicMeetupWithoutLocationPage />}
    />
    <Route path={`${getPublicPath('group')}/:groupId`} element={<PublicGroupPage />} />
    <Route path={getPublicPath('signedIn')} element={<OAuthSuccessPage />} />
    {/* People without an account have no first page that it could lead to. */}
    <Route path={getPublicPath('notFound')} element={<NotFoundPage>{null}</NotFoundPage>} />
    <Route path="*" element={<Navigate to={getPublicPath('notFound')} replace />} />
  </RootRoutes>
)
