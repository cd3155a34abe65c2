import chevronBack from 'ionicons/svg/chevron-back.svg?raw'
import close from 'ionicons/svg/close.svg?raw'
import { useMemo } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { type ClubsPageState, ClubsPageStateContext } from '@/clubs/current/ClubsPageStateContext'
import { removeFromMyClubs } from '@/clubs/current/removeFromMyClubs'
import { ClubQR } from '@/clubs/group/ClubQR'
import { ClubSlides } from '@/clubs/page/ClubSlides'
import { useTranslation } from '@/core/i18n/useTranslation'
import { NavigationBlocker } from '@/core/navigation/NavigationBlocker'
import { RouteMatchedPage } from '@/core/navigation/page/RouteMatchedPage'
import { ClubsPageBaseRouteContext } from '@/core/navigation/routes/ClubsPageBaseRouteContext'
import {
  ActivityCenterRoutes,
  EXPERIENCE_CLUBS,
  ExperienceClubRoutes,
} from '@/core/navigation/routes/routePatterns'
import { useRouter } from '@/core/navigation/useRouter'
import { UIIconButton } from '@/ui/actions/UIIconButton'
import { UITabPane } from '@/ui/pages/UITabPane'
import { UserProfileDialogProvider } from '@/users/profile/UserProfileDialogProvider'
import styles from './ExperienceClubPage.module.css'
import { useExitClubView } from './useExitClubView'

const isElsewhere = (pathname: string) =>
  ![EXPERIENCE_CLUBS, ActivityCenterRoutes.activityCenter].some((root) => pathname.startsWith(root))

const nothing = () => {}

/** A single group, as a game opens it. The player stays there until they close it. */
export default function ExperienceClubPage() {
  return (
    <RouteMatchedPage paths={ExperienceClubRoutes} contentClassname={styles.page}>
      <ClubAlone />
    </RouteMatchedPage>
  )
}

function ClubAlone() {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { clubId = '' } = useRouter().params
  const { isFromList, exitClubView } = useExitClubView()
  const state = useMemo(
    (): ClubsPageState => ({
      clubIds: [],
      currentClubId: clubId,
      isAddressed: true,
      changeCurrentClub: nothing,
      clearCurrentClub: exitClubView,
      removeClub(lostId) {
        removeFromMyClubs(environment, lostId)
        if (lostId === clubId) exitClubView()
      },
      showCreateClub: nothing,
    }),
    [clubId, environment, exitClubView],
  )
  return (
    <NavigationBlocker shouldBlock={isElsewhere}>
      <ClubsPageBaseRouteContext value={EXPERIENCE_CLUBS}>
        <ClubsPageStateContext value={state}>
          <UserProfileDialogProvider disableDms disableInviteToClubs>
            <ClubSlides>
              <UITabPane
                title={t('GROUP')}
                scrollable={false}
                renderHeaderStart={() => (
                  <UIIconButton
                    icon={isFromList ? chevronBack : close}
                    size={26}
                    color="dark"
                    aria-label={t('BACK')}
                    onClick={exitClubView}
                  />
                )}
              >
                <ClubQR key={clubId} clubId={clubId} />
              </UITabPane>
            </ClubSlides>
          </UserProfileDialogProvider>
        </ClubsPageStateContext>
      </ClubsPageBaseRouteContext>
    </NavigationBlocker>
  )
}
