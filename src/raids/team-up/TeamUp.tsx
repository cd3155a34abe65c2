import { useState } from 'react'
import { graphql } from 'react-relay'
import type { TeamUpRefetch_Query } from '@/__generated__/TeamUpRefetch_Query.graphql'
import { QueryView } from '@/core/graphql/QueryView'
import { TeamUpContent } from './TeamUpContent'
import { TeamUpFirstUseDialog } from './TeamUpFirstUseDialog'
import { useHostableRaids } from './useHostableRaids'
import { useLastPlace } from './useLastPlace'

interface Props {
  /** The gym on the map whose raid the person wants to host. */
  raidToHostId: string | null
}

/** What the drawer shows: people host a raid or join one, wait for each other, and meet in a chat. */
export default function TeamUp({ raidToHostId }: Props) {
  // Another place would mean another query.
  const [location] = useState(useLastPlace())
  const search = useHostableRaids({ mayAsk: true })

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
            <TeamUpContent
              me={me}
              joinersNearby={mrlTeamUpActivity?.joinersInQueueByRadius}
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
