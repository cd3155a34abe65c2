import type { MouseEvent } from 'react'
import { graphql, useRelayEnvironment } from 'react-relay'
import type { HostRaidButton_mapObject$key } from '@/__generated__/HostRaidButton_mapObject.graphql'
import type { HostRaidButton_me$key } from '@/__generated__/HostRaidButton_me.graphql'
import { useSelectedRealityChannel } from '@/activity/channels/SelectedRealityChannelContext'
import { usePoiChat } from '@/chat/places/PoiChatContext'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { AnalyticsSurface } from '@/core/analytics/AnalyticsSurface'
import { entryPointTracker } from '@/core/analytics/entryPointTracker'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import type { TextKey } from '@/core/i18n/TextKey'
import { useTranslation } from '@/core/i18n/useTranslation'
import { TeamUpStore } from '@/core/storage/TeamUpStore'
import { GameCode } from '@/core/tables/GameCode'
import { UIAsyncButton } from '@/ui/buttons/UIAsyncButton'
import type { UIButtonProps } from '@/ui/buttons/UIButton'
import { useStillOpenCheck } from '@/ui/dialogs/useStillOpenCheck'
import { CrownIcon } from '@/ui/icons/CrownIcon'
import { useIsLayerOpen } from '@/ui/layers/IsLayerOpenContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { useTeamUpEligibility } from '../team-up/eligibility/useTeamUpEligibility'
import { fetchLobbyStatus } from '../team-up/status/fetchLobbyStatus'
import { useTeamUpDrawer } from '../team-up/TeamUpContext'
import styles from './HostRaidButton.module.css'
import { useCanHostRaid } from './useCanHostRaid'

interface Props extends Pick<UIButtonProps, 'color' | 'fill' | 'size'> {
  me: HostRaidButton_me$key
  /** The gym. */
  mapObject: HostRaidButton_mapObject$key
}

/** Leads from a gym to team-up, to invite others to its raid. Renders nothing if that is not possible. */
export default function HostRaidButton({ me, mapObject, ...look }: Props) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { trackClientTeamUpAction } = useAnalytics()
  const { showFeedbackToast } = useToast()
  const { selectedRealityChannelMetadata } = useSelectedRealityChannel()
  const { showTeamUpWithIntentToHostRaid } = useTeamUpDrawer()
  const poiChat = usePoiChat()
  const isEligible = useTeamUpEligibility()
  const watchPlace = useStillOpenCheck(useIsLayerOpen())
  const { mrlRaidLobbyStatus } = useFragmentData(
    graphql`
      fragment HostRaidButton_me on User {
        mrlRaidLobbyStatus {
          queueing
          lobby {
            id
          }
        }
      }
    `,
    me,
  )
  const { id, mrlGym } = useFragmentData(
    graphql`
      fragment HostRaidButton_mapObject on MapObject {
        id
        mrlGym {
          ...useCanHostRaid_mrlGym @relay(mask: false)
        }
      }
    `,
    mapObject,
  )
  if (!useCanHostRaid(mrlGym)) return null

  const isInGameChannel = selectedRealityChannelMetadata?.metadata?.game === GameCode.MRL
  const isBusyElsewhere = Boolean(mrlRaidLobbyStatus?.queueing || mrlRaidLobbyStatus?.lobby)
  /** Their wait or their raid may have ended since this page was loaded. */
  const isStillBusy = async () => {
    const { queueing, lobby } = await fetchLobbyStatus(environment)
    return queueing || Boolean(lobby)
  }
  const refuse = (text: TextKey) => showFeedbackToast(t(text), 'none', true)
  const host = async (event: MouseEvent) => {
    event.stopPropagation()
    const isStillThere = watchPlace()
    if (!isInGameChannel) return refuse('MUST_BE_IN_MRL_CHANNEL_TO_JOIN_TEAM_UP')
    if (isBusyElsewhere && (await isStillBusy().catch(() => true)))
      return refuse('UNABLE_TO_HOST_YOURE_ALREADY_IN_QUEUE')
    if (!(await isEligible('canLocallyHostTeamUp')) || !isStillThere()) return
    TeamUpStore.refreshFunnelId()
    entryPointTracker.addTeamUpEntryPoint(AnalyticsSurface.POI_CARD)
    void trackClientTeamUpAction('TeamUpV2StartFunnel')
    poiChat?.hidePoiChat()
    showTeamUpWithIntentToHostRaid(id)
  }
  return (
    <UIAsyncButton
      {...look}
      aria-disabled={!isInGameChannel || isBusyElsewhere}
      className={styles.button}
      btnContentClassName={styles.content}
      onClick={host}
    >
      <CrownIcon width={18} height={18} />
      {t('HOST_RAID')}
    </UIAsyncButton>
  )
}
