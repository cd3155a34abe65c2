import { useEffect, useEffectEvent, useState } from 'react'
import type { TeamUpRefetch_Query$data } from '@/__generated__/TeamUpRefetch_Query.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { UIImage } from '@/ui/images/UIImage'
import { chooseTeamUpView } from './chooseTeamUpView'
import { EnterRaidChat } from './EnterRaidChat'
import { HostExperience } from './host/HostExperience'
import { useJoinersInQueue } from './JoinersInQueueContext'
import { JoinerExperience } from './join/JoinerExperience'
import { useTeamUpStatus } from './status/TeamUpFragment'
import styles from './TeamUpContent.module.css'
import { useTeamUpDrawer } from './TeamUpContext'
import { TeamUpFlowProvider } from './TeamUpFlowProvider'
import { TeamUpStart } from './TeamUpStart'
import type { HostableRaidSearch } from './useHostableRaids'

const LOGO = { ...QUILLMAR_LOGO_IMAGE, width: 56, height: 56 }

/** By then, the start has given this visit to team-up a new id. */
const OPENING_DELAY_MS = 500

interface Props {
  me: NonNullable<TeamUpRefetch_Query$data['me']>
  joinersNearby: number | null | undefined
  isAsking: boolean
  search: HostableRaidSearch
  /** The gym on the map whose raid the person wants to host. */
  raidToHostId: string | null
}

/** The part of team-up that the person has reached. */
export function TeamUpContent({ me, joinersNearby, isAsking, search, raidToHostId }: Props) {
  const { trackClientTeamUpAction } = useAnalytics()
  const { hideTeamUp } = useTeamUpDrawer()
  const { updateJoinersInQueueByRadius } = useJoinersInQueue()
  const [isChoosingARaid, setIsChoosingARaid] = useState(false)
  const status = useTeamUpStatus(me.mrlRaidLobbyStatus)
  // Only once the new status is drawn. Otherwise the start would show in between.
  if (isChoosingARaid && (status.queueing || status.lobby)) setIsChoosingARaid(false)

  // Also counts people who close the drawer at once.
  const trackOpening = useEffectEvent(
    () => void setTimeout(() => trackClientTeamUpAction('TeamUpV2OpenDrawer'), OPENING_DELAY_MS),
  )
  useEffect(() => trackOpening(), [])

  useEffect(() => {
    if (joinersNearby) updateJoinersInQueueByRadius(joinersNearby)
  }, [joinersNearby, updateJoinersInQueueByRadius])

  const cancelHosting = (leavingSource: string) => {
    void trackClientTeamUpAction('TeamUpV2LeaveFunnel', { leavingSource, timeQueueing: 0 })
    setIsChoosingARaid(false)
    if (raidToHostId) hideTeamUp()
  }
  const views = {
    start: () => <TeamUpStart search={search} chooseRaid={() => setIsChoosingARaid(true)} />,
    host: () => (
      <HostExperience
        key={raidToHostId}
        search={search}
        initialRaidToHostMapObjectId={raidToHostId}
        cancelHosting={cancelHosting}
      />
    ),
    join: () => <JoinerExperience />,
    chat: () => <EnterRaidChat lobbyId={status.lobby!.id} currentChatId={me.currentEphemeralChat?.id} />,
  }
  const view = chooseTeamUpView(status, me.id, isChoosingARaid || raidToHostId !== null)
  return (
    <TeamUpFlowProvider userId={me.id} status={status} isAsking={isAsking}>
      <div className={styles.view}>
        {status.lobby?.lobbyStatus !== 'PENDING' && <UIImage src={LOGO} className={styles.logo} />}
        {views[view]()}
      </div>
    </TeamUpFlowProvider>
  )
}
