import { useEffect } from 'react'
import { graphql } from 'react-relay'
import type { UserPage_Query } from '@/__generated__/UserPage_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { HARDWARE_BACK_PRIORITIES } from '@/core/navigation/back/HARDWARE_BACK_PRIORITIES'
import { GO_BACK_ON_CLOSE } from '@/core/navigation/GO_BACK_ON_CLOSE'
import { UserRoutes } from '@/core/navigation/routes/routePatterns'
import { useNavigate } from '@/core/navigation/useNavigate'
import { useRouter } from '@/core/navigation/useRouter'
import { ErrorPanel } from '@/ui/errors/ErrorPanel'
import { UIDelayedSpinner } from '@/ui/errors/UIDelayedSpinner'
import { SettingsButton } from '@/ui/pages/SettingsButton'
import { UITabPane } from '@/ui/pages/UITabPane'
import { pageSlide } from '@/ui/slides/PageSlide'
import { PageSlides } from '@/ui/slides/PageSlides'
import { useUINav } from '@/ui/slides/UINavContext'
import { TestIds } from '@/ui/test-ids'
import { SETTINGS_SLIDES } from '../settings/SETTINGS_SLIDES'
import { UserPageSlideId } from './UserPageSlideId'

export const UserPageMainContent = lazyPart(() => import('./UserPageMainContent'), UIDelayedSpinner)

const SLIDES = [
  ...SETTINGS_SLIDES,
  pageSlide({
    id: UserPageSlideId.FRIENDS,
    title: 'FRIENDS',
    Content: lazyPart(() => import('../friends/UserManageFriendsPage'), UIDelayedSpinner),
  }),
  pageSlide({
    id: UserPageSlideId.ADD_FRIENDS,
    title: 'ADD_FRIENDS',
    Content: lazyPart(() => import('../friends/AddFriendsPage'), UIDelayedSpinner),
  }),
]

/** Closes the search for friends when somebody goes to the page's own address. The list of friends stays open. */
function FriendSearchCloser() {
  const { location } = useRouter()
  const { hideSlide } = useUINav()
  useEffect(() => {
    if (location.pathname === UserRoutes.profile) hideSlide(UserPageSlideId.ADD_FRIENDS)
  }, [location, hideSlide])
  return null
}

export function UserPage() {
  const { t } = useTranslation()
  const navigate = useNavigate()
  return (
    <PageSlides
      root={UserRoutes.profile}
      slides={SLIDES}
      hardwareBackPriority={HARDWARE_BACK_PRIORITIES.appRoot.pages.user.root}
    >
      <FriendSearchCloser />
      <UITabPane title={t('PROFILE')}>
        {/* Also leads to help and to logging out, which must not depend on the profile. */}
        <SettingsButton
          aria-label={t('SETTINGS')}
          size={22}
          dataTestId={TestIds.ProfileSettingsBtnId}
          onClick={() => navigate(UserRoutes.settings, { state: GO_BACK_ON_CLOSE })}
        />
        <QueryView<UserPage_Query>
          query={graphql`
          query UserPage_Query {
            me {
              ...UserPageMainContent_me
              # Loaded ahead, so that the menu is complete as soon as it opens.
              ...SettingsMenu_me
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
    </PageSlides>
  )
}
