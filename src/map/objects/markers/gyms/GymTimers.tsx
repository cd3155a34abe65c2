import { useMemo } from 'react'
import { graphql } from 'react-relay'
import type { GymFlareTimer_me$key } from '@/__generated__/GymFlareTimer_me.graphql'
import type { GymTimers_mapObjects$key } from '@/__generated__/GymTimers_mapObjects.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { GymFlareTimer } from './GymFlareTimer'
import { GymRaidTimer } from './GymRaidTimer'

interface Props {
  mapObjects: GymTimers_mapObjects$key
  me: GymFlareTimer_me$key
}

/** Updates gyms that have no marker. Markers do this themselves. */
export function GymTimers({ me, ...props }: Props) {
  const mapObjects = useFragmentData(
    graphql`
      fragment GymTimers_mapObjects on MapObject @relay(plural: true) {
        id
        mrlGym {
          raid {
            startTime
            hatchTime
            endTime
          }
          beacons {
            id
            dropId
            expiresAt
          }
        }
      }
    `,
    props.mapObjects,
  )
  const gyms = useMemo(() => mapObjects.map(({ id, mrlGym }) => ({ id, raid: mrlGym?.raid })), [mapObjects])
  const flares = mapObjects.flatMap(({ mrlGym }) => mrlGym?.beacons ?? [])
  return (
    <>
      <GymRaidTimer gyms={gyms} />
      <GymFlareTimer flares={flares} me={me} />
    </>
  )
}
