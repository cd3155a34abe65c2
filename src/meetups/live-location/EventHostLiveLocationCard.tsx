import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventHostLiveLocationCard_locationSharingSession$key } from '@/__generated__/EventHostLiveLocationCard_locationSharingSession.graphql'
import type { EventHostLiveLocationCard_Query } from '@/__generated__/EventHostLiveLocationCard_Query.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { fetchData } from '@/core/graphql/fetchData'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useEventRenderer } from '../actions/EventRendererContext'

const LiveLocationCard = lazyPart(() => import('@/location/sharing/LiveLocationCard'))

const REFRESH_MS = 15 * TimeMs.SECOND

interface Props {
  locationSharingSession: EventHostLiveLocationCard_locationSharingSession$key
  /** For CSS; that of the host's role in the group. */
  creatorColor?: string
  /** Of the meetup's group: its badge shows on the host. */
  clubGame?: string | null
  /** The card itself opens the map. */
  onClickViewHostLocation: () => void
}

/** Says that the host can be followed and leads to the map, the host to their own share. It goes when that is over. */
export function EventHostLiveLocationCard({
  creatorColor,
  clubGame,
  onClickViewHostLocation,
  ...props
}: Props) {
  const environment = useRelayEnvironment()
  const { hasFeatureFlag } = useFeatureFlags()
  const { me, open } = useEventRenderer()
  const { id, isStopped, user } = useFragmentData(
    graphql`
      fragment EventHostLiveLocationCard_locationSharingSession on LocationSharingSession {
        id
        isStopped
        user {
          id
          displayName
          avatarUrl
          badges {
            badgeType
            alias
          }
        }
      }
    `,
    props.locationSharingSession,
  )
  const refresh = () =>
    fetchData<EventHostLiveLocationCard_Query>(
      environment,
      graphql`
        query EventHostLiveLocationCard_Query($shareSessionId: ID!) {
          locationSharingSession(id: $shareSessionId) {
            id
            isStopped
          }
        }
      `,
      { shareSessionId: id },
      // The next one comes soon.
    ).catch(() => {})

  const showMap = () => {
    open(user.id === me?.id ? 'shareLocation' : 'viewLocation')
    onClickViewHostLocation()
  }

  if (isStopped) return null
  return (
    <>
      <Poller intervalTimeMs={REFRESH_MS} pollingFn={refresh} />
      <LiveLocationCard
        isLive
        username={user.displayName}
        usernameColor={creatorColor}
        onClickShowLiveLocations={showMap}
        renderUserAvatar={() => (
          <UserAvatar
            size={32}
            name={user.displayName}
            avatarUrl={user.avatarUrl}
            attachedAlias={getCommunityBadgeAlias(hasFeatureFlag, user.badges, clubGame)}
          />
        )}
      />
    </>
  )
}
