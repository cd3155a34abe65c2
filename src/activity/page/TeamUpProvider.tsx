import type { PropsWithChildren } from 'react'
import { AnalyticsProvider } from '@/core/analytics/AnalyticsProvider'
import { useTranslation } from '@/core/i18n/useTranslation'
import { lazyPart } from '@/core/loading/lazyPart'
import { usePreload } from '@/core/loading/usePreload'
import { isMapPath } from '@/core/navigation/routes/activityCenterPaths'
import { useRouter } from '@/core/navigation/useRouter'
import { TimeMs } from '@/core/time/TimeMs'
import { useDelayedOff } from '@/core/time/useDelayedOff'
import { TeamUpContext } from '@/raids/team-up/TeamUpContext'
import { useIsTeamUpEnabled } from '@/raids/team-up/useIsTeamUpEnabled'
import { useTeamUpState } from '@/raids/team-up/useTeamUpState'
import { UIErrorBoundarySilent } from '@/ui/errors/UIErrorBoundarySilent'
import { useToast } from '@/ui/toasts/ToastContext'
import { PoiChatProvider } from './PoiChatProvider'

const TeamUpDrawer = lazyPart(() => import('@/raids/team-up/TeamUpDrawer'))

/** Lets everything on the map and in the list open team-up, which leads on to the chat of a raid. */
export function TeamUpProvider({ children }: PropsWithChildren) {
  const { t } = useTranslation()
  const { showErrorToast } = useToast()
  const isMap = isMapPath(useRouter().location.pathname)
  const isEnabled = useIsTeamUpEnabled()
  const teamUp = useTeamUpState()
  const isShown = useDelayedOff(teamUp.isTeamUpOpen, TimeMs.SECOND)
  usePreload(TeamUpDrawer)
  const fail = () => {
    teamUp.hideTeamUp()
    showErrorToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'))
  }
  return (
    <AnalyticsProvider contextArgs={{ view: isMap ? 'map' : 'activity_center' }}>
      <TeamUpContext value={teamUp}>
        <PoiChatProvider>
          {children}
          {isShown && isEnabled && (
            <UIErrorBoundarySilent onError={fail}>
              <TeamUpDrawer />
            </UIErrorBoundarySilent>
          )}
        </PoiChatProvider>
      </TeamUpContext>
    </AnalyticsProvider>
  )
}
