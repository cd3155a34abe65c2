import { graphql } from 'react-relay'
import type { LiveLocationsMap_locationSharingSessions$key } from '@/__generated__/LiveLocationsMap_locationSharingSessions.graphql'
import type { LiveLocationsMap_userById$key } from '@/__generated__/LiveLocationsMap_userById.graphql'
import type { MapBounds } from '@/core/geo/bounds'
import { toLatLng } from '@/core/geo/LatLng'
import { parseLocationString } from '@/core/geo/locationText'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { usePersonName } from '@/ui/people/usePersonName'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { LatePeopleMap } from '../LatePeopleMap'

interface Props {
  /** The person who looks at the map. They see themselves as the device's own marker. */
  userId: string | undefined
  /**
   * The map opens at this person's place or, if the backend doesn't know it, at that of the first person on the map.
   */
  userById: LiveLocationsMap_userById$key
  locationSharingSessions: LiveLocationsMap_locationSharingSessions$key
  /** Called each time the map comes to rest. */
  onMapIdle: (bounds: MapBounds) => void
}

/** Shows where the people are who are sharing their location, except those who have blocked the person. */
export function LiveLocationsMap({ userId, onMapIdle, ...props }: Props) {
  const { location } = useFragmentData(
    graphql`
      fragment LiveLocationsMap_userById on User {
        location
      }
    `,
    props.userById,
  )
  const sessions = useFragmentData(
    graphql`
      fragment LiveLocationsMap_locationSharingSessions on LocationSharingSession @relay(plural: true) {
        id
        user {
          ...personFields @relay(mask: false)
        }
        location {
          latitude
          longitude
        }
      }
    `,
    props.locationSharingSessions,
  )
  const getName = usePersonName()
  const { hasUserBlockedMe } = useBlockedUsers()
  const people = sessions.flatMap(({ id, user, location }) => {
    const place = toLatLng(location)
    const isShown = user.id !== userId && !hasUserBlockedMe(user.id)
    return place && isShown ? { id, name: getName(user), avatarUrl: user.avatarUrl, place } : []
  })
  return (
    <LatePeopleMap
      isSelectable
      showCurrentDeviceLocation
      center={toLatLng(parseLocationString(location ?? '')) ?? people[0]?.place}
      zoom={16}
      people={people}
      onIdle={({ bounds }) => onMapIdle(bounds)}
    />
  )
}
