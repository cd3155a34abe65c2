import { SPOTLIGHT_ID_ATTRIBUTE } from '@/accounts/onboarding/SPOTLIGHT_ID_ATTRIBUTE'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { AnalyticsSurface } from '@/core/analytics/AnalyticsSurface'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { logFailure } from '@/core/graphql/logFailure'
import { useTranslation } from '@/core/i18n/useTranslation'
import { useStillOnPageCheck } from '@/core/navigation/useStillOnPageCheck'
import { TeamUpStore } from '@/core/storage/TeamUpStore'
import { useTeamUpEligibility } from '@/raids/team-up/eligibility/useTeamUpEligibility'
import { useTeamUpDrawer } from '@/raids/team-up/TeamUpContext'
import { useHostableRaids } from '@/raids/team-up/useHostableRaids'
import { ActivitySectionHeader } from '../frame/ActivitySectionHeader'
import { ActivitySectionRoot } from '../frame/ActivitySectionRoot'
import { CardRow } from '../meetup-lists/CardRow'
import { RaidOption, TeamUpIcon } from './lazyCards'

const CARDS = 4

interface Props {
  /** Returns false for people who don't play Morletta, and tells them why. */
  mayPlay: () => boolean
}

/** Leads to team-up, and shows the nearest raids that the person can host there. */
export function MRLHostRaidSection({ mayPlay }: Props) {
  const { t } = useTranslation()
  const { trackClientTeamUpAction } = useAnalytics()
  const { showTeamUp, showTeamUpWithIntentToHostRaid } = useTeamUpDrawer()
  const isEligible = useTeamUpEligibility()
  const watchPage = useStillOnPageCheck()
  const { raids } = useHostableRaids()

  const open = () => {
    if (!mayPlay()) return
    entryPointTracker.addTeamUpEntryPoint(AnalyticsSurface.ACTIVITY_CENTER)
    showTeamUp()
  }
  const host = async (mapObjectId: string) => {
    const isStillHere = watchPage()
    const mayHost = await isEligible('canLocallyHostTeamUp').catch((failure: Error) =>
      logFailure('useTeamUpEligibility_Query', failure),
    )
    if (!mayHost || !isStillHere()) return
    TeamUpStore.refreshFunnelId()
    void trackClientTeamUpAction('TeamUpV2StartFunnel')
    if (!mayPlay()) return
    entryPointTracker.addTeamUpEntryPoint(AnalyticsSurface.ACTIVITY_CENTER_HOST)
    showTeamUpWithIntentToHostRaid(mapObjectId)
  }
  return (
    <ActivitySectionRoot hasHorizontalScroll>
      <ActivitySectionHeader
        title={t('HOST_A_RAID')}
        end={
          <div {...{ [SPOTLIGHT_ID_ATTRIBUTE]: 'spotlight-teamup' }}>
            <TeamUpIcon onClick={open} />
          </div>
        }
      />
      {raids.length > 0 && (
        <CardRow label={t('HOST_A_RAID')}>
          {raids.slice(0, CARDS).map((raid) => (
            <li key={raid.id}>
              <RaidOption mapObj={raid} handleMorletClick={host} />
            </li>
          ))}
        </CardRow>
      )}
    </ActivitySectionRoot>
  )
}
