import { startTransition, useEffect, useEffectEvent, useState } from 'react'
import { graphql } from 'react-relay'
import type {
  TeamUpRefetch_Query,
  TeamUpRefetch_Query$data,
} from '@/__generated__/TeamUpRefetch_Query.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { toLatLng } from '@/core/geo/LatLng'
import { MAP_DEFAULT_CENTER } from '@/core/geo/mapDefaults'
import { QueryView } from '@/core/graphql/QueryView'
import { LocationStore } from '@/core/storage/LocationStore'
import { QUILLMAR_LOGO_IMAGE } from '@/core/tables/logoImages'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { UIImage } from '@/ui/images/UIImage'
import { chooseTeamUpView } from './chooseTeamUpView'
import { EnterRaidChat } from './EnterRaidChat'
import { HostExperience } from './host/HostExperience'
import { useJoinersInQueue } from './JoinersInQueueContext'
import { JoinerExperience } from './join/JoinerExperience'
import { useTeamUpStatus } from './status/TeamUpFragment'
import styles from './TeamUp.module.css'
import { useTeamUpDrawer } from './TeamUpContext'
import { TeamUpFirstUseDialog } from './TeamUpFirstUseDialog'
import { TeamUpFlowProvider } from './TeamUpFlowProvider'
import { TeamUpStart } from './TeamUpStart'
import { useHostableRaids } from './useHostableRaids'

const LOGO = { ...QUILLMAR_LOGO_IMAGE, width: 56, height: 56 }

/** By then, the start has given the person's way through team-up a new id. */
const OPENING_DELAY_MS = 500

interface Props {
  /** The gym on the map whose raid the person wants to host. */
  raidToHostId: string | null
}

/** What the drawer shows: people host a raid or join one, wait for each other, and meet in a chat. */
export default function TeamUp({ raidToHostId }: Props) {
  const { trackClientTeamUpAction } = useAnalytics()
  const { getKnownPosition } = useCurrentLocation()
  // Only for the number of people who wait nearby. Another place would be another query.
  const [location] = useState(
    () => toLatLng((getKnownPosition() ?? LocationStore.getLocation())?.coords) ?? MAP_DEFAULT_CENTER,
  )
  const search = useHostableRaids()

  // Also counts for those who close the drawer at once.
  const trackOpening = useEffectEvent(
    () => void setTimeout(() => trackClientTeamUpAction('TeamUpV2OpenDrawer'), OPENING_DELAY_MS),
  )
  useEffect(() => trackOpening(), [])

  return (
    <>
      <TeamUpFirstUseDialog />
      <QueryView<TeamUpRefetch_Query>
        query={graphql`
          query TeamUpRefetch_Query($location: LatLng!) {
            me {
              id
              currentEphemeralChat {
                id
              }
              mrlRaidLobbyStatus {
                ...TeamUpFragment_MrlRaidLobbyStatus
              }
            }
            mrlTeamUpActivity {
              joinersInQueueByRadius(location: $location)
            }
          }
        `}
        variables={{ location }}
        force
      >
        {({ me, mrlTeamUpActivity }, isAsking) =>
          me && (
            <Views
              me={me}
              joinersNearby={mrlTeamUpActivity.joinersInQueueByRadius}
              isAsking={isAsking}
              search={search}
              raidToHostId={raidToHostId}
            />
          )
        }
      </QueryView>
    </>
  )
}

interface ViewsProps extends Props {
  me: NonNullable<TeamUpRefetch_Query$data['me']>
  joinersNearby: number
  isAsking: boolean
  search: ReturnType<typeof useHostableRaids>
}

function Views({ me, joinersNearby, isAsking, search, raidToHostId }: ViewsProps) {
  const { trackClientTeamUpAction } = useAnalytics()
  const { hideTeamUp } = useTeamUpDrawer()
  const { updateJoinersInQueueByRadius } = useJoinersInQueue()
  const [isChoosingARaid, setIsChoosingARaid] = useState(false)
  const status = useTeamUpStatus(me.mrlRaidLobbyStatus)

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
        // The new status is drawn in a transition, too. Otherwise the start would show in between.
        onStarted={() => startTransition(() => setIsChoosingARaid(false))}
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
