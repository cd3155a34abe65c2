import { useEffect, useEffectEvent, useState } from 'react'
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
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { chooseTeamUpView } from './chooseTeamUpView'
import { EnterRaidChat } from './EnterRaidChat'
import { HostExperience } from './host/HostExperience'
import { useJoinersInQueue } from './JoinersInQueueContext'
import { JoinerExperience } from './join/JoinerExperience'
import { useTeamUpStatus } from './status/TeamUpFragment'
import { useTeamUpDrawer } from './TeamUpContext'
import { TeamUpFlowProvider } from './TeamUpFlowProvider'
import { TeamUpStart } from './TeamUpStart'
import { useHostableRaids } from './useHostableRaids'

/** What the drawer shows: people host a raid or join one, wait for each other, and meet in a chat. */
export default function TeamUp() {
  const { getKnownPosition } = useCurrentLocation()
  // Only for the number of people who wait nearby. Another place would be another query.
  const [location] = useState(
    () => toLatLng((getKnownPosition() ?? LocationStore.getLocation())?.coords) ?? MAP_DEFAULT_CENTER,
  )
  return (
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
      {({ me, mrlTeamUpActivity }) =>
        me && <Views me={me} joinersNearby={mrlTeamUpActivity.joinersInQueueByRadius} />
      }
    </QueryView>
  )
}

interface Props {
  me: NonNullable<TeamUpRefetch_Query$data['me']>
  joinersNearby: number
}

function Views({ me, joinersNearby }: Props) {
  const { trackClientTeamUpAction } = useAnalytics()
  const { initialRaidToHostMapObjectId, hideTeamUp } = useTeamUpDrawer()
  const { updateJoinersInQueueByRadius } = useJoinersInQueue()
  const [isChoosingARaid, setIsChoosingARaid] = useState(false)
  const search = useHostableRaids()
  const status = useTeamUpStatus(me.mrlRaidLobbyStatus)

  const trackOpening = useEffectEvent(() => void trackClientTeamUpAction('TeamUpV2OpenDrawer'))
  useEffect(() => trackOpening(), [])
  useEffect(() => {
    if (joinersNearby) updateJoinersInQueueByRadius(joinersNearby)
  }, [joinersNearby, updateJoinersInQueueByRadius])

  const cancelHosting = (leavingSource: string) => {
    void trackClientTeamUpAction('TeamUpV2LeaveFunnel', { leavingSource, timeQueueing: 0 })
    setIsChoosingARaid(false)
    if (initialRaidToHostMapObjectId) hideTeamUp()
  }
  const views = {
    start: () => <TeamUpStart search={search} chooseRaid={() => setIsChoosingARaid(true)} />,
    host: () => (
      <HostExperience
        raids={search.raids}
        initialRaidToHostMapObjectId={initialRaidToHostMapObjectId}
        onStarted={() => setIsChoosingARaid(false)}
        cancelHosting={cancelHosting}
      />
    ),
    join: () => <JoinerExperience />,
    chat: () => <EnterRaidChat lobbyId={status.lobby!.id} currentChatId={me.currentEphemeralChat?.id} />,
  }
  const view = chooseTeamUpView(status, me.id, isChoosingARaid || initialRaidToHostMapObjectId !== null)
  return (
    <TeamUpFlowProvider userId={me.id} status={status}>
      {views[view]()}
    </TeamUpFlowProvider>
  )
}
