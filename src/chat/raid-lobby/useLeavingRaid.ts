import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { toLatLng } from '@/core/geo/LatLng'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useJoinersInQueue } from '@/raids/team-up/JoinersInQueueContext'
import { JoinRaidQueueMutation } from '@/raids/team-up/status/JoinRaidQueueMutation'
import { LeaveRaidLobbyMutation } from '@/raids/team-up/status/LeaveRaidLobbyMutation'
import { useTeamUpDrawer } from '@/raids/team-up/TeamUpContext'
import { useToast } from '@/ui/toasts/ToastContext'
import { usePoiChat } from '../places/PoiChatContext'

interface Raid {
  lobbyId: string
  /** The chat in which the person is. */
  currentChatId: string
  onLeave: () => void
}

/** The ways out of a raid group. They tell the person what fails, and never reject. */
export function useLeavingRaid({ lobbyId, currentChatId, onLeave }: Raid) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showFeedbackToast } = useToast()
  const { leavePoiChat } = usePoiChat()!
  const { getKnownPosition } = useCurrentLocation()
  const { updateJoinersInQueueByRadius } = useJoinersInQueue()
  const { showTeamUp } = useTeamUpDrawer()
  const isLeaving = useRef(false)

  const attempt = async (name: string, deed: () => Promise<unknown>): Promise<boolean> => {
    try {
      await deed()
      return true
    } catch (error) {
      logError(`${name}.commit`, 'attempt', 'RaidLobbyChatFragment', error)
      showFeedbackToast(t('SORRY_SOMETHING_WENT_WRONG_PLEASE_TRY_AGAIN'), 'none', false, true)
      return false
    }
  }

  const leave = async (): Promise<boolean> => {
    onLeave()
    isLeaving.current = true
    const hasLeft = await attempt('LeaveRaidLobbyMutation', () =>
      LeaveRaidLobbyMutation.commit(environment, lobbyId),
    )
    if (hasLeft) await leavePoiChat(currentChatId)
    isLeaving.current = false
    return hasLeft
  }

  const findAnotherRaid = async () => {
    const hasLeft = await leave()
    const location = toLatLng(getKnownPosition()?.coords)
    if (!location) return showFeedbackToast(t('SORRY_WE_CANT_FIND_YOUR_LOCATION'), 'none')
    const isWaiting = await attempt('JoinRaidQueueMutation', async () => {
      const joined = await JoinRaidQueueMutation.commit(environment, location)
      if (joined) updateJoinersInQueueByRadius(joined.mrlTeamUpActivity.joinersInQueueByRadius)
    })
    // For somebody who is still in this raid, team-up would lead back here.
    if (hasLeft && isWaiting) showTeamUp()
  }

  return { leave, findAnotherRaid, isLeaving }
}
