import { useRef } from 'react'
import { useRelayEnvironment } from 'react-relay'
import { useTranslation } from '@/core/i18n/useTranslation'
import { logError } from '@/core/reporting/logError'
import { LeaveRaidLobbyMutation } from '@/raids/team-up/status/LeaveRaidLobbyMutation'
import { useTeamUpDrawer } from '@/raids/team-up/TeamUpContext'
import { useRaidQueue } from '@/raids/team-up/useRaidQueue'
import { useRequiredPlace } from '@/raids/team-up/useRequiredPlace'
import { useToast } from '@/ui/toasts/ToastContext'
import { usePoiChat } from '../places/PoiChatContext'

interface Raid {
  lobbyId: string
  /** The chat that the person is in. */
  currentChatId: string
  onLeave: () => void
}

/** The ways out of a raid group. They tell the person if something fails, and never reject. */
export function useLeavingRaid({ lobbyId, currentChatId, onLeave }: Raid) {
  const { t } = useTranslation()
  const environment = useRelayEnvironment()
  const { showFeedbackToast } = useToast()
  const { leavePoiChat } = usePoiChat()!
  const findPlace = useRequiredPlace()
  const queue = useRaidQueue()
  const { showTeamUp } = useTeamUpDrawer()
  const isLeaving = useRef(false)

  const attempt = async (name: string, action: () => Promise<unknown>): Promise<boolean> => {
    try {
      await action()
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
    const place = await findPlace()
    if (!place) return
    const isWaiting = await attempt('JoinRaidQueueMutation', () => queue.join(place))
    // For somebody who is still in this raid, team-up would lead back here.
    if (hasLeft && isWaiting) showTeamUp()
  }

  return { leave, findAnotherRaid, isLeaving }
}
