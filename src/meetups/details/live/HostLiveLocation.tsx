import { graphql } from 'react-relay'
import type { HostLiveLocation_event$key } from '@/__generated__/HostLiveLocation_event.graphql'
import { useAnalytics } from '@/core/analytics/AnalyticsContext'
import { FeatureFlag } from '@/core/flags/FeatureFlag'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { toLatLng } from '@/core/geo/LatLng'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { isEmbeddedInMrl } from '@/core/host/hostBridge'
import { useCurrentLocation } from '@/location/position/CurrentLocationContext'
import { useRunningShares } from '@/location/sharing/useRunningShares'
import { getUserCommunityRoles } from '@/ui/badges/communityRoles'
import { useEventRenderer } from '../../actions/EventRendererContext'
import { EventHostLiveLocationCard } from '../../live-location/EventHostLiveLocationCard'
import { isAttending } from '../../model/RsvpStatus'

interface Props {
  event: HostLiveLocation_event$key
  /** The CSS colour of the host's role in the group. */
  creatorColor?: string
}

/** Tells guests that the host is sharing their live location. In Morletta, only for its community's hosts. */
export function HostLiveLocation({ creatorColor, ...props }: Props) {
  const { hostLocationSharingSession, creator, club } = useFragmentData(
    graphql`
      fragment HostLiveLocation_event on Event {
        hostLocationSharingSession {
          expiresAt
          isStopped
          user {
            id
          }
          location {
            latitude
            longitude
          }
          ...EventHostLiveLocationCard_locationSharingSession
        }
        creator {
          id
          badges {
            alias
          }
        }
        club {
          id
          game
        }
      }
    `,
    props.event,
  )
  const [session] = useRunningShares([hostLocationSharingSession])
  const { event, me } = useEventRenderer()
  const { hasFeatureFlag } = useFeatureFlags()
  const { trackClientAction } = useAnalytics()
  const { getCurrentPosition } = useCurrentLocation()

  const { isMrlCA, isMrlCL } = getUserCommunityRoles(hasFeatureFlag, creator.badges)
  const isInvited = creator.id === me?.id || isAttending(event.rsvpStatus)
  const isAllowed =
    hasFeatureFlag(FeatureFlag.EVENT_LOCATION_SHARE) && (!isEmbeddedInMrl || isMrlCA || isMrlCL)
  if (!session || !isInvited || !isAllowed) return null

  const track = async () => {
    const host = toLatLng(session.location)
    if (!host) return
    const position = await getCurrentPosition()
    trackClientAction('ClickViewMeetupHostLocation', {
      eventId: event.id,
      clubId: club?.id ?? '',
      hostId: session.user.id,
      userLat: position?.coords.latitude ?? 0,
      userLng: position?.coords.longitude ?? 0,
      hostLat: host.lat,
      hostLng: host.lng,
    })
  }
  return (
    <EventHostLiveLocationCard
      locationSharingSession={session}
      creatorColor={creatorColor}
      clubGame={club?.game}
      onClickViewHostLocation={track}
    />
  )
}
