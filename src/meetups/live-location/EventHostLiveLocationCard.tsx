import { graphql, useRelayEnvironment } from 'react-relay'
import type { EventHostLiveLocationCard_locationSharingSession$key } from '@/__generated__/EventHostLiveLocationCard_locationSharingSession.graphql'
import type { EventHostLiveLocationCard_Query } from '@/__generated__/EventHostLiveLocationCard_Query.graphql'
import { useFeatureFlags } from '@/core/flags/FeatureFlagContext'
import { fetchData } from '@/core/graphql/fetchData'
import { useFragmentData } from '@/core/graphql/useFragmentData'
import { lazyPart } from '@/core/loading/lazyPart'
import { Poller } from '@/core/time/Poller'
import { TimeMs } from '@/core/time/TimeMs'
import { useClock } from '@/core/time/useClock'
import { getCommunityBadgeAlias } from '@/ui/badges/communityRoles'
import { UserAvatar } from '@/ui/people/UserAvatar'
import { useBlockedUsers } from '@/users/blocked/BlockedUserContext'
import { useEventRenderer } from '../actions/EventRendererContext'
import { isHostHidden } from '../model/meetupTimes'

const LiveLocationCard = lazyPart(() => import('@/location/sharing/LiveLocationCard'))

const REFRESH_MS = 15 * TimeMs.SECOND

interface Props {
  locationSharingSession: EventHostLiveLocationCard_locationSharingSession$key
  /** The CSS colour of the host's role in the group. */
  creatorColor?: string
  /** The code of the group's game, for the host's community badge. */
  clubGame?: string | null
  /** Called after a tap. The card opens the map itself. */
  onClickViewHostLocation: () => void
}

/** Says that the host is sharing their live location. A tap opens the map or, for the host, the pane to stop it. */
export function EventHostLiveLocationCard({
  creatorColor,
  clubGame,
  onClickViewHostLocation,
  ...props
}: Props) {
  const environment = useRelayEnvironment()
  const { hasFeatureFlag } = useFeatureFlags()
  const { me, event, open } = useEventRenderer()
  const isHidden = useClock((now) => isHostHidden(event, now))
  const { hasUserBlockedMe } = useBlockedUsers()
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
      // A failure doesn't matter, as the next request follows soon.
    ).catch(() => {})

  const isOwn = user.id === me?.id
  const showMap = () => {
    open(isOwn ? 'shareLocation' : 'viewLocation')
    onClickViewHostLocation()
  }

  if (isStopped || hasUserBlockedMe(user.id) || (isHidden && !isOwn)) return null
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
