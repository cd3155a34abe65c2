import { useEffect, useEffectEvent } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TeamUpStore } from '@/core/storage/TeamUpStore'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import { DialogTitle } from '@/ui/dialogs/DialogTitle'
import { UIText } from '@/ui/text/UIText'
import { useToast } from '@/ui/toasts/ToastContext'
import { useTeamUpEligibility } from './eligibility/useTeamUpEligibility'
import { useJoinersInQueue } from './JoinersInQueueContext'
import { JoinRaidQueueMutation } from './status/JoinRaidQueueMutation'
import { useTeamUpFlow } from './TeamUpFlowContext'
import type { useHostableRaids } from './useHostableRaids'

interface Props {
  search: ReturnType<typeof useHostableRaids>
  chooseRaid: () => void
}

/** The two ways into team-up. */
export function TeamUpStart({ search, chooseRaid }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientTeamUpAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  const { getKnownPosition } = useCurrentLocation()
  const { updateJoinersInQueueByRadius } = useJoinersInQueue()
  const { attempt } = useTeamUpFlow()
  const isEligible = useTeamUpEligibility()

  const begin = useEffectEvent(() => {
    TeamUpStore.refreshFunnelId()
    void trackClientTeamUpAction('TeamUpV2StartFunnel')
  })
  useEffect(() => begin(), [])

  const host = async () => {
    if (await isEligible('canLocallyHostTeamUp')) chooseRaid()
  }
  const join = async () => {
    if (!(await isEligible('canJoinTeamUp'))) return
    const location = toLatLng(getKnownPosition()?.coords)
    if (!location) return showFeedbackToast(t('SORRY_WE_CANT_FIND_YOUR_LOCATION'), 'none')
    await attempt('JoinRaidQueueMutation.commit', async () => {
      const joined = await JoinRaidQueueMutation.commit(environment, location)
      if (joined) updateJoinersInQueueByRadius(joined.mrlTeamUpActivity.joinersInQueueByRadius)
    })
  }
  return (
    <div>
      <DialogTitle>{t('TEAM_UP')}</DialogTitle>
      <UIText>{t('TEAM_UP_START_DESCRIPTION')}</UIText>
      <UIAsyncButton isBusy={search.isSearching} disabled={!search.raids.length} onClick={host}>
        {t('HOST_A_RAID')}
      </UIAsyncButton>
      <UIAsyncButton onClick={join}>{t('JOIN_A_RAID')}</UIAsyncButton>
    </div>
  )
}
