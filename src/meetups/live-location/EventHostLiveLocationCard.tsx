import { graphql } from 'react-relay'
import type { EventHostLiveLocationCard_locationSharingSession$key } from '@/__generated__/EventHostLiveLocationCard_locationSharingSession.graphql'
import { useFragmentData } from '@/core/graphql/useFragmentData'

interface Props {
  locationSharingSession: EventHostLiveLocationCard_locationSharingSession$key
  /** For CSS; that of the host's role in the group. */
  creatorColor?: string
  /** Of the meetup's group: its badge shows on the host. */
  clubGame?: string | null
  onClickViewHostLocation: () => void
}

/** Says that the host can be followed. */
export function EventHostLiveLocationCard(props: Props) {
  const { user } = useFragmentData(
    graphql`
      fragment EventHostLiveLocationCard_locationSharingSession on LocationSharingSession {
        id
        user {
          displayName
        }
      }
    `,
    props.locationSharingSession,
  )
  return user.displayName
}
